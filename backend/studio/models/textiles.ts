/*
 * Makes the rug, curtains, cushion and towels. The rug is a flat slab under a picture painted on a
 * canvas, while curtain panels and towels are surfaces computed point by point from u and v, which
 * run from 0 to 1. Irregularities come from sines, fixed lattice noise or a generator with a fixed
 * seed, so the same finish gives the same shape and pattern again.
 */
import * as THREE from 'three';
import { boucle, colourOf, linen, metal, printed, terry } from '../materials';
import { seededRandom, noise } from '../noise';
import {
  mirrored,
  box,
  cushion,
  cylinder,
  group,
  place,
  imagePlane,
  repeat,
  rod,
  parametricSurface,
} from '../shapes';
import { canvasTexture } from '../textures';

/**
 * The printed plane is turned flat, facing up, at 0.013, slightly above the 0.012 thick slab,
 * because coinciding faces would flicker.
 */
export function carpet(finish: string) {
  const [length, width] = [2.3, 1.6];
  return group(
    imagePlane(
      length,
      width,
      printed(rugPattern(finish), 0.98),
      [0, 0.013, 0],
      [-Math.PI / 2, 0, 0],
    ),
    box([length, 0.012, width], linen(finish), [0, 0, 0], { round: 0.005 }),
    mirrored((side) =>
      repeat(76, (index) => {
        // Index 0 to 75 gives z from -0.785 to 0.785, so the fringe stops 0.015 short of each
        // corner.
        const z = (index / 75 - 0.5) * (width - 0.03);
        // The sine of such large steps looks random yet repeats on each run; it moves a thread's
        // tip by at most 0.012.
        const sway = 0.012 * Math.sin(index * 7);
        return rod(
          [side * (length / 2), 0.008, z],
          [side * (length / 2 + 0.07), 0.004, z + sway],
          0.005,
          linen('ivory'),
          { end: 0.002, sides: 5 },
        );
      }),
    ),
  );
}

/** Diamonds and borders, with the uneven rows of a hand-knotted rug. */
function rugPattern(finish: string) {
  const baseColor = colourOf(finish);
  const lineColor = finish === 'ivory' ? '#b08a5e' : '#efe6d4';
  // A finish without an entry uses the line colour, which makes the accent diamonds merge with
  // their neighbours.
  const accent =
    { ivory: '#c98b6a', rust: '#2f3f46', navy: '#c98b3c', sage: '#c9825b' }[finish] ?? lineColor;
  // 1150 by 800 is 500 pixels per unit of the 2.3 by 1.6 rug. Change both together or the pattern
  // stretches.
  return canvasTexture(1150, 800, (context) => {
    context.fillStyle = baseColor;
    context.fillRect(0, 0, 1150, 800);
    // Strokes are centred on their path, so inset 38 with thickness 14 covers 31 to 45 from the
    // edge.
    const frame = (inset: number, thickness: number, colour: string) => {
      context.strokeStyle = colour;
      context.lineWidth = thickness;
      context.strokeRect(inset, inset, 1150 - 2 * inset, 800 - 2 * inset);
    };
    frame(38, 14, lineColor);
    frame(96, 5, lineColor);
    // The small marks run in the band between the two frames, and the second loop does the same
    // along the short sides.
    for (let x = 70; x < 1100; x += 26)
      for (const y of [67, 733]) drawDiamond(context, x, y, 7, accent);
    for (let y = 93; y < 720; y += 26)
      for (const x of [67, 1083]) drawDiamond(context, x, y, 7, accent);
    for (let column = 0; column < 5; column++) {
      for (let row = 0; row < 3; row++) {
        const [x, y] = [575 + (column - 2) * 184, 400 + (row - 1) * 190];
        // Painted from large to small: each one covers the middle of the last and leaves a ring.
        // At 82 each way and 184 between centres, neighbours stay 20 pixels apart.
        drawDiamond(context, x, y, 82, lineColor);
        drawDiamond(context, x, y, 66, baseColor);
        drawDiamond(context, x, y, 46, accent);
        drawDiamond(context, x, y, 26, lineColor);
        drawDiamond(context, x, y, 12, baseColor);
      }
    }
    // Both loops below draw from this one sequence, so an added, removed or moved call changes all
    // the wear that follows.
    const random = seededRandom(3);
    for (let line = 0; line < 800; line += 2) {
      context.fillStyle = `rgba(${random() > 0.5 ? '255,255,255' : '40,25,10'},${0.09 * random()})`;
      context.fillRect(0, line, 1150, 2);
    }
    for (let knot = 0; knot < 26000; knot++) {
      context.fillStyle = `rgba(${random() > 0.5 ? '255,255,255' : '40,25,10'},${0.14 * random()})`;
      context.fillRect(random() * 1150, random() * 800, 5, 2);
    }
  });
}

/** A diamond with stepped edges, as in woven rugs. */
function drawDiamond(
  context: OffscreenCanvasRenderingContext2D,
  x: number,
  y: number,
  size: number,
  colour: string,
) {
  context.fillStyle = colour;
  // Large diamonds use rows 8 high; sizes up to 20 use just two rows of equal width.
  const step = size > 20 ? 8 : size;
  for (let row = -size; row < size; row += step) {
    // The width is taken at the middle of the row: for size 26 the first row has 26 - 22 = 4 to
    // each side, the row at -2 has 24. The extra 0.5 in height overlaps the next row and hides
    // hairlines.
    const half = size - Math.abs(row + step / 2);
    context.fillRect(x - half, y + row, 2 * half, step + 0.5);
  }
}

/** One curtain panel, slightly wider at the hem. */
export const curtainPanel = (finish: string, side: number) =>
  parametricSurface(
    (u, v) => {
      // At u = 0 the edge is straight. At u = 1 it reaches -0.37 at the hem (v = 0) but only
      // -0.296 at the top, so the inner edge slants.
      const x = side * (0.37 - u * 0.74 * (0.9 + 0.1 * (1 - v)));
      // Eight folds across the panel, shifted a little with height so that they do not hang
      // perfectly straight.
      const wave = Math.sin(u * Math.PI * 2 * 8 + 0.5 * Math.sin(v * 3));
      // Folds are 0.03 deep at the top and, depending on the noise, up to 0.052 at the hem.
      const deep = 0.03 + 0.022 * (1 - v) * noise(u * 5 + 11, v * 2 + 3);
      return [x + 0.01 * Math.cos(u * 44), 0.02 + v * 2.36, wave * deep];
    },
    linen(finish),
    [160, 16],
  );

export function curtain(finish: string) {
  return group(
    mirrored((side) => place(curtainPanel(finish, side), [side * 0.61, 0, 0])),
    rod([-1.04, 2.42, 0], [1.04, 2.42, 0], 0.013, metal('brass')),
    mirrored((side) => cylinder(0.024, 0.03, metal('brass'), [side * 1.04, 2.405, 0])),
    mirrored((side) =>
      rod([side * 0.98, 2.42, 0], [side * 0.98, 2.42, -0.12], 0.008, metal('brass')),
    ),
    mirrored((side) =>
      repeat(8, (index) => {
        // A torus lies in the xy plane, so it takes a quarter turn about y for its hole to face
        // along the rod.
        const ring = new THREE.Mesh(new THREE.TorusGeometry(0.022, 0.0028, 8, 24), metal('brass'));
        return place(ring, [side * (0.96 - index * 0.094), 2.408, 0], [0, Math.PI / 2, 0]);
      }),
    ),
  );
}

/**
 * The cushion is made lying flat; a quarter turn less 0.2 radians stands it up with a slight lean.
 */
export const throwCushion = (finish: string) =>
  cushion([0.47, 0.2, 0.47], boucle(finish), [0, 0.13, 0], {
    edge: 0.1,
    crease: 0.012,
    turn: [Math.PI / 2 - 0.2, 0, 0],
  });

/** Two folded bath towels and two rolled hand towels. */
export function towelSet(finish: string) {
  // White is swapped for a softer off-white, and other finishes go through by name. The rolls rest
  // at 0.225: the upper towel ends at 0.087 + 0.085 = 0.172, and the roll's radius adds 0.052.
  const cloth = terry(finish === 'white' ? '#f3f1eb' : finish);
  return group(
    folded(cloth, [0.42, 0.085, 0.32], [0, 0, 0]),
    folded(cloth, [0.42, 0.085, 0.32], [0.006, 0.087, -0.004]),
    place(rolled(cloth, 0.052, 0.3), [-0.075, 0.225, 0]),
    place(rolled(cloth, 0.052, 0.3), [0.04, 0.225, 0.006]),
  );
}

/** A rolled towel with its spiral to the front. */
function rolled(cloth: THREE.Material, radius: number, length: number) {
  // The surface winds outwards from 0.006 to `radius`, so at 0.052 the layers lie about 0.0135
  // apart. The cylinder, narrower and shorter than the roll, fills the space between them.
  const turns = 3.4;
  return group(
    parametricSurface(
      (u, v) => {
        const turn = u * turns * Math.PI * 2;
        const out = 0.006 + (radius - 0.006) * u + 0.002 * Math.sin(v * 9);
        return [out * Math.cos(turn), out * Math.sin(turn), (v - 0.5) * length];
      },
      cloth,
      [150, 12],
    ),
    cylinder(radius * 0.84, length - 0.012, cloth, [0, 0, -length / 2 + 0.004], {
      turn: [Math.PI / 2, 0, 0],
    }),
  );
}

/** Three layers with a rounded fold at the front. */
const folded = (
  cloth: THREE.Material,
  [width, height, depth]: [number, number, number],
  at: [number, number, number],
) =>
  place(
    group(
      parametricSurface(
        (u, v) => {
          const thickness = height / 3;
          // Splits v into a layer and the progress within it: v = 0.5 gives layer 1 at 0.5, the
          // foremost point of the fold.
          const wind = (v * 3) % 1;
          const layer = Math.min(2, Math.floor(v * 3));
          const x = (u - 0.5) * width + 0.002 * Math.sin(v * 40);
          // The straight layers stop half a height early, leaving room for the round fold to end
          // exactly at depth / 2.
          const [front, back] = [depth / 2 - height / 2, -depth / 2];
          if (layer === 0) return [x, thickness * 0.2, back + wind * (front - back)];
          if (layer === 2) return [x, height - thickness * 0.2, front - wind * (front - back)];
          // Runs from -90 to 90 degrees, so the fold starts at the end of the bottom layer and
          // meets the start of the top one.
          const turn = (wind - 0.5) * Math.PI;
          return [
            x,
            height / 2 + (height / 2 - thickness * 0.2) * Math.sin(turn),
            front + (height / 2) * Math.cos(turn),
          ];
        },
        cloth,
        [30, 60],
      ),
      ...[0, 1, 2].map((layer) =>
        box(
          [width - 0.004, height / 3 - 0.002, depth - height / 2],
          cloth,
          [0, (layer * height) / 3 + 0.001, -height / 4],
          {
            round: height / 7,
          },
        ),
      ),
    ),
    at,
  );
