/*
 * Builds beds and bedding from boxes, cushions and computed surfaces, measured in metres with y
 * pointing up. Frames are assembled from simple parts, while drape and quilt work out their cloth
 * point by point from u and v between 0 and 1. The full-size beds have their head at negative z
 * and share the duvet and pillow helpers, which expect the mattress top at y = 0 and are lifted
 * into place by the caller. The bunk bed lies along x instead.
 */
import * as THREE from 'three';
import { cotton, fabric, lacquer, linen, surface, wood } from '../materials';
import { noise } from '../noise';
import {
  mirrored,
  box,
  corners,
  cushion,
  cylinder,
  group,
  piping,
  place,
  repeat,
  rod,
  parametricSurface,
  type Point,
} from '../shapes';

const upright = Math.PI / 2;

export function bed(finish: string) {
  // These two finishes get a slatted head and a hard body, wood for walnut and lacquer for white.
  // Others are upholstered.
  const isWooden = finish === 'walnut' || finish === 'white';
  const body = isWooden ? surface(finish) : fabric(finish);
  return group(
    isWooden ? woodenHead(body) : paddedHead(body),
    mirrored((side) => box([0.06, 0.24, 2.06], body, [side * 0.83, 0.1, 0.03], { round: 0.02 })),
    box([1.72, 0.24, 0.06], body, [0, 0.1, 1.06], { round: 0.02 }),
    corners((x, z) =>
      cylinder(0.022, 0.12, wood('oak'), [x * 0.78, 0, z * 0.98 + 0.03], { top: 0.03 }),
    ),
    box([1.6, 0.24, 2], cotton('white'), [0, 0.28, 0.03], { round: 0.06 }),
    place(duvetAndPillows('#f3efe7', finish === 'graphite' ? '#a9acb0' : '#cdbb9f'), [0, 0.52, 0]),
  );
}

/**
 * Subtracting 2.5 centres the six panels, from x = -0.7125 to 0.7125. They are 0.29 wide but 0.285
 * apart, so neighbours overlap by 5 mm. The quarter turn stands the flat cushions upright.
 */
const paddedHead = (cloth: THREE.Material) =>
  group(
    box([1.74, 1.0, 0.08], cloth, [0, 0.1, -1.06], { round: 0.03 }),
    repeat(6, (index) =>
      cushion([0.29, 0.1, 0.72], cloth, [(index - 2.5) * 0.285, 0.68, -1.0], {
        edge: 0.66,
        round: 0.045,
        turn: [upright, 0, 0],
      }),
    ),
  );

/**
 * The slats begin at heights 0.5, 0.685 and 0.87. Being 0.17 high, they leave gaps of 15 mm.
 */
const woodenHead = (body: THREE.Material) =>
  group(
    mirrored((side) => box([0.07, 1.05, 0.05], body, [side * 0.82, 0, -1.04], { round: 0.01 })),
    repeat(3, (index) =>
      box([1.6, 0.17, 0.028], body, [0, 0.5 + index * 0.185, -1.04], { round: 0.008 }),
    ),
  );

/** A duvet, two rows of pillows and a folded throw on a mattress of 160 × 200 cm. */
function duvetAndPillows(white: string, accent: string) {
  // The accent pillows stand steeper at the back, with the white ones lying flatter in front. The
  // throw is raised by 0.032, and is wider than the duvet, so that it rests on top of it instead
  // of cutting through.
  return group(
    drape(cotton(white), { width: 1.6, from: -0.38, to: 0.99, hang: 0.17 }),
    foldedDuvetEnd(cotton(white), 1.66),
    mirrored((side) => restingPillow(cotton(accent), [side * 0.39, 0.28, -0.83], 0.42)),
    mirrored((side) => restingPillow(cotton(white), [side * 0.39, 0.22, -0.66], 0.72)),
    place(
      drape(linen(accent), { width: 1.64, from: 0.42, to: 0.86, hang: 0.24, thick: 0.012 }),
      [0, 0.032, 0],
    ),
  );
}

/** The end of the duvet, folded back below the pillows. */
const foldedDuvetEnd = (cloth: THREE.Material, width: number) =>
  cushion([width, 0.075, 0.34], cloth, [0, 0.015, -0.36], {
    edge: 0.8,
    round: 0.035,
    crease: 0.016,
  });

/**
 * The lean counts from upright: 0 leaves the pillow standing, while the 1.22 used by bedding
 * leaves it about 20 degrees from flat.
 */
const restingPillow = (cloth: THREE.Material, at: Point, lean: number) =>
  cushion([0.7, 0.19, 0.48], cloth, at, {
    edge: 0.2,
    crease: 0.022,
    turn: [upright - lean, 0, 0],
  });

interface Cover {
  width: number;
  /** Start and end along the bed. */
  from: number;
  to: number;
  /**
   * Extra cloth beyond each long side, measured before it bends down.
   */
  hang: number;
  /** Overhang at the foot end. */
  foot?: number;
  thick?: number;
}

/** Cloth on a bed that drapes over its edges. */
function drape(cloth: THREE.Material, { width, from, to, hang, foot = 0, thick = 0.035 }: Cover) {
  const half = width / 2;
  const bend = 0.05;
  return parametricSurface(
    (u, v) => {
      // Position on the cloth as if it lay flat. A width of 1.6 with a hang of 0.17 gives x from
      // -0.97 to 0.97.
      const x = (u - 0.5) * (width + 2 * hang);
      const z = from + v * (to + foot - from);
      // How far the point lies past the start of the bend, which is 0.05 inside the side edges but
      // exactly at the end of the bed.
      const [overX, overZ] = [Math.max(0, Math.abs(x) - half + bend), Math.max(0, z - to)];
      const over = Math.hypot(overX, overZ);
      // Unit direction in which the cloth leaves the bed, diagonal at a corner. On top of the bed
      // it is zero, which avoids a division by zero.
      const [outX, outZ] = over > 0 ? [(Math.sign(x) * overX) / over, overZ / over] : [0, 0];
      // The cloth follows a quarter circle of radius bend and then hangs straight. For over =
      // 0.22, the arc uses up 0.0785, and the drop is 0.05 + 0.1415 = 0.1915.
      const turn = Math.min(over / bend, Math.PI / 2);
      const drop = bend * (1 - Math.cos(turn)) + Math.max(0, over - (bend * Math.PI) / 2);
      // Runs along the edge, using z at the sides and x at the foot, so the folds point downwards.
      // They scale with the drop and therefore vanish on top and widen towards the hem.
      const around = Math.abs(outX) * z + outZ * x;
      const fold = drop * (0.13 * Math.sin(around * 23) + 0.4 * (noise(around * 5 + 40, 3) - 0.3));
      const out = bend * Math.sin(turn) + 0.35 * fold + 0.02 * turn;
      // The thickness grows from zero over the first ninth of the length and shrinks likewise over
      // the last, unless the cloth hangs over the foot.
      const edgeHeight = Math.min(1, 9 * Math.min(v, foot > 0 ? 1 : 1 - v));
      const wrinkle =
        0.022 * (noise(x * 3.4 + 30, z * 4.6 + 30) - 0.4) + 0.008 * noise(x * 11 + 60, z * 8 + 60);
      // Past the bend's start, x and z stay clamped there and the outward offset takes over, so
      // flat and hanging cloth join without a jump.
      return [
        Math.sign(x) * Math.min(Math.abs(x), half - bend) + outX * out,
        thick * Math.sqrt(edgeHeight) + wrinkle * (over > 0 ? 0.3 : 1) - drop,
        Math.min(z, to) + outZ * out,
      ];
    },
    cloth,
    [84, 60],
  );
}

export function bunkBed(finish: string) {
  const frame = finish === 'oak' ? wood('oak') : lacquer(finish);
  // The height is the underside of the mattress; rails, blanket and pillow are placed relative to
  // it.
  const level = (height: number, cover: string) =>
    group(
      mirrored((side) =>
        box([2.0, 0.12, 0.03], frame, [0, height - 0.04, side * 0.46], { round: 0.006 }),
      ),
      box([1.94, 0.14, 0.86], cotton('white'), [0, height, 0], { round: 0.05 }),
      cushion([1.3, 0.09, 0.93], cotton(cover), [0.33, height + 0.1, 0.0], {
        edge: 0.7,
        crease: 0.02,
      }),
      cushion([0.4, 0.13, 0.62], cotton('white'), [-0.72, height + 0.13, 0], { edge: 0.3 }),
    );
  // The end bars sit at 0.5, 0.65 and 1.42, as the third skips the upper mattress. The front rails
  // end at x = 0.5, which leaves the way in free for the ladder.
  return group(
    corners((x, z) => box([0.06, 1.65, 0.06], frame, [x * 1.0, 0, z * 0.46], { round: 0.012 })),
    level(0.32, 'mustard'),
    level(1.16, 'sage'),
    mirrored((side) =>
      repeat(3, (index) =>
        box(
          [0.025, 0.08, 0.88],
          frame,
          [side * 1.0, 0.5 + index * 0.15 + (index > 1 ? 0.62 : 0), 0],
          {
            round: 0.005,
          },
        ),
      ),
    ),
    mirrored((side) => box([0.03, 0.09, 0.88], frame, [side * 1.0, 1.54, 0], { round: 0.006 })),
    box([2.0, 0.09, 0.025], frame, [0, 1.52, -0.46], { round: 0.006 }),
    box([2.0, 0.07, 0.025], frame, [0, 1.38, -0.46], { round: 0.006 }),
    box([1.5, 0.09, 0.025], frame, [-0.25, 1.52, 0.46], { round: 0.006 }),
    box([1.5, 0.07, 0.025], frame, [-0.25, 1.38, 0.46], { round: 0.006 }),
    box([0.04, 0.4, 0.03], frame, [0.48, 1.2, 0.46], { round: 0.006 }),
    ladder(frame),
  );
}

const ladder = (frame: THREE.Material) =>
  group(
    mirrored((side) =>
      rod([0.74 + side * 0.18, 0, 0.68], [0.74 + side * 0.18, 1.62, 0.5], 0.019, frame),
    ),
    repeat(5, (index) => {
      const height = 0.26 + index * 0.26;
      // The rods lean back 0.18 over a height of 1.62, a slope of 0.111. Using it here keeps the
      // steps between the rods: at height 0.78, z is about 0.593.
      const step = box([0.36, 0.028, 0.07], frame, [0.74, height, 0.68 - height * 0.111], {
        round: 0.006,
      });
      return step;
    }),
  );

export function mattress(finish: string) {
  const [top, side] = [
    cotton(finish === 'white' ? '#f4f2ed' : '#c3c6ca'),
    fabric(finish === 'white' ? '#d9d8d4' : '#7d8187'),
  ];
  // The upper piping lies at 0.215, where the rim of the quilt begins, and so follows that seam.
  return group(
    box([1.6, 0.2, 2.0], side, [0, 0.035, 0], { round: 0.05 }),
    quilt(top),
    box([1.59, 0.05, 1.99], top, [0, 0, 0], { round: 0.024 }),
    piping([1.605, 2.005], 0.07, top, [0, 0.215, 0]),
    piping([1.605, 2.005], 0.07, top, [0, 0.045, 0]),
  );
}

/** A knitted cover, quilted in diamonds. */
const quilt = (cloth: THREE.Material) =>
  parametricSurface(
    (u, v) => {
      const [x, z] = [(u - 0.5) * 1.6, (v - 0.5) * 2.0];
      // Diagonal coordinates: stitching lies where either is a whole number, so seams cross every
      // 0.227 along x and the cloth bulges between them.
      const [a, b] = [(x + z) * 4.4, (x - z) * 4.4];
      const pillow = Math.sqrt(Math.abs(Math.sin(a * Math.PI) * Math.sin(b * Math.PI)));
      const rim = Math.min(1, 14 * Math.min(u, 1 - u, v, 1 - v));
      // The high power limits the rounding to the very corners: the factor is 0.97 at u = v = 1,
      // but still about 0.9999 at 0.9.
      const corner = 1 - 0.03 * Math.abs((2 * u - 1) * (2 * v - 1)) ** 12;
      return [x * corner, 0.215 + 0.042 * Math.sqrt(rim) + 0.014 * pillow * rim, z * corner];
    },
    cloth,
    [96, 120],
  );

export function pillow(finish: string) {
  const cloth = cotton(finish === 'white' ? '#f1efe9' : '#b4b7bb');
  // Two nested placements keep the turns apart: the cushion first leans back by 0.24, then the
  // leaning pillow swivels about the vertical axis.
  const standing = (at: Point, turn: number) => {
    const leaning = { edge: 0.16, crease: 0.014, turn: [upright - 0.24, 0, 0] as Point };
    return place(group(cushion([0.62, 0.17, 0.42], cloth, [0, -0.085, 0], leaning)), at, [
      0,
      turn,
      0,
    ]);
  };
  return group(standing([-0.03, 0.2, 0.05], 0.08), standing([0.07, 0.205, -0.11], -0.06));
}

/** A duvet cover and two pillowcases, on a low bed. */
export function bedding(finish: string) {
  const cloth = cotton(finish === 'white' ? '#f3f1eb' : finish);
  // Here the duvet also hangs 0.2 over the foot end. The 0.37 is the top of the mattress, 0.17 +
  // 0.2.
  return group(
    box([1.72, 0.14, 2.1], wood('oak'), [0, 0.05, 0], { round: 0.015 }),
    box([1.6, 0.2, 2], cotton('#efece5'), [0, 0.17, 0], { round: 0.06 }),
    place(
      group(
        drape(cloth, { width: 1.62, from: -0.42, to: 0.98, hang: 0.22, foot: 0.2 }),
        foldedDuvetEnd(cotton(finish === 'white' ? '#e7dfd0' : '#f1eee6'), 1.68),
        mirrored((side) => restingPillow(cloth, [side * 0.39, 0.13, -0.76], 1.22)),
      ),
      [0, 0.37, 0],
    ),
  );
}
