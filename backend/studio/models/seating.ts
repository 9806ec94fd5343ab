/*
 * Builds upholstered seats, from sofas and armchairs to stools and an office chair, each as one
 * group standing on y = 0 with its front towards positive z. Every builder turns the finish into
 * materials first, then places boxes, cushions, rods and tubes at fixed coordinates. Three
 * backrests are too curved for those shapes and are computed as parametric surfaces, where u runs
 * across the back. Neighbouring parts overlap on purpose-sized margins, so changing one height
 * usually means changing those of the parts above it.
 */
import * as THREE from 'three';
import { boucle, fabric, leather, metal, wood } from '../materials';
import {
  mirrored,
  box,
  corners,
  cushion,
  cylinder,
  group,
  place,
  repeat,
  rod,
  parametricSurface,
  tube,
} from '../shapes';
import { legs } from './legs';

/**
 * Turning a cushion by this angle about x stands it up, so its depth becomes its height.
 * Subtracting a little, as in upright - 0.2, makes the top lean back by about 11 degrees.
 */
const upright = Math.PI / 2;

/**
 * The arms are centred on x = 1 and x = -1 and are 0.19 wide, so the sofa is 2.19 wide overall,
 * more than the 1.86 of its base.
 */
export function sofa(finish: string) {
  const cloth = fabric(finish);
  return group(
    box([1.86, 0.17, 0.84], cloth, [0, 0.15, 0], { round: 0.03 }),
    box([1.86, 0.56, 0.16], cloth, [0, 0.2, -0.36], { round: 0.05 }),
    mirrored((side) =>
      cushion([0.92, 0.2, 0.74], cloth, [side * 0.465, 0.31, 0.08], { edge: 0.86 }),
    ),
    mirrored((side) =>
      cushion([0.9, 0.24, 0.44], cloth, [side * 0.46, 0.58, -0.17], {
        turn: [upright - 0.2, 0, 0],
      }),
    ),
    mirrored((side) => box([0.19, 0.48, 0.9], cloth, [side, 0.14, 0], { round: 0.07 })),
    legs(0.95, 0.33, 0.18),
  );
}

/**
 * The long part lies along x at the back, and the chaise comes forward on the right around x =
 * 0.91. Because the shape is not symmetrical, seat and back cushions are spaced by index: the
 * backs stand at -0.84, 0.04 and 0.92. The feet follow the same split, with four under the long
 * part and two under the front of the chaise.
 */
export function cornerSofa(finish: string) {
  const cloth = fabric(finish);
  return group(
    box([2.8, 0.2, 0.94], cloth, [0, 0.1, -0.55], { round: 0.03 }),
    box([0.98, 0.2, 1.1], cloth, [0.91, 0.1, 0.45], { round: 0.03 }),
    repeat(2, (index) =>
      cushion([0.84, 0.2, 0.8], cloth, [-0.82 + index * 0.85, 0.29, -0.45], { edge: 0.86 }),
    ),
    cushion([0.94, 0.2, 1.82], cloth, [0.91, 0.29, 0.06], { edge: 0.88 }),
    box([2.8, 0.62, 0.2], cloth, [0, 0.1, -0.93], { round: 0.06 }),
    repeat(3, (index) =>
      cushion([0.86, 0.24, 0.42], cloth, [-0.84 + index * 0.88, 0.56, -0.72], {
        turn: [upright - 0.2, 0, 0],
      }),
    ),
    box([0.2, 0.46, 0.98], cloth, [-1.34, 0.1, -0.54], { round: 0.07 }),
    box([0.2, 0.46, 0.98], cloth, [1.34, 0.1, -0.54], { round: 0.07 }),
    throwPillow('ivory', [-0.95, 0.64, -0.42], 0.25),
    mirrored((x) =>
      mirrored((z) => cylinder(0.02, 0.1, wood('black'), [x * 1.3, 0, z * 0.4 - 0.55])),
    ),
    mirrored((x) => cylinder(0.02, 0.1, wood('black'), [0.91 + x * 0.42, 0, 0.92])),
  );
}

/**
 * The last turn tips the pillow sideways, so it looks dropped against the back instead of lined up
 * with it.
 */
const throwPillow = (finish: string, at: [number, number, number], lean: number) =>
  cushion([0.46, 0.17, 0.46], boucle(finish), at, { edge: 0.2, turn: [upright - 0.42, 0, lean] });

/** A tub chair, whose back curves around the seat. */
export function armchair(finish: string) {
  const cloth = boucle(finish);
  return group(
    curvedBack(cloth),
    cylinder(0.33, 0.125, cloth, [0, 0.17, 0.02]),
    cushion([0.62, 0.17, 0.62], cloth, [0, 0.3, 0.05], { edge: 0.86, round: 0.08 }),
    legs(0.25, 0.24, 0.22),
  );
}

/**
 * Sweeps a closed, rounded cross-section around the seat: u follows the arc and v goes once around
 * the section.
 */
function curvedBack(cloth: THREE.Material) {
  // The back is 0.65 high in the middle and falls to about 0.44 at the ends. The cosine stays
  // positive because turn / 2 never passes about 60 degrees, which the fractional power depends
  // on.
  const heightAt = (turn: number) => 0.38 + 0.27 * Math.cos(turn / 2) ** 2.2;
  return parametricSurface(
    (u, v) => {
      // The arc covers 1.34 times pi, about 241 degrees, with zero at the middle of the back and
      // the opening towards the front.
      const turn = (u - 0.5) * Math.PI * 1.34;
      const round = v * Math.PI * 2;
      const height = heightAt(turn);
      const [thick, tall] = [0.055 * Math.cos(round), (height / 2) * Math.sin(round)];
      // The small exponent pushes points towards the top and bottom edge, which makes the section
      // boxy instead of oval. Sign and absolute value are split because a negative base with a
      // fractional exponent gives NaN.
      const squared = Math.sign(Math.sin(round)) * (height / 2) * Math.abs(Math.sin(round)) ** 0.35;
      const radius = 0.345 + thick + 0.03 * (tall / height);
      // Stays at 1 for nearly the whole arc and drops to 0.02 at both ends, where it squeezes the
      // thickness towards the middle radius and closes the shape. At u = 0.9 it is still 1. The
      // inner maximum keeps the square root from receiving a negative number.
      const end = Math.min(1, Math.sqrt(Math.max(0, 1 - Math.abs(2 * u - 1) ** 24)) + 0.02);
      const middle = 0.345;
      const across = middle + (radius - middle) * end;
      return [
        across * Math.sin(turn),
        0.17 + height / 2 + squared * (0.92 + 0.08 * end),
        -across * Math.cos(turn) + 0.02,
      ];
    },
    cloth,
    [72, 30],
  );
}

/**
 * The backrest and footrest are modelled straight around their own origins, then tilted and moved
 * as groups, so their parts stay aligned when an angle changes. The back leans away from the
 * sitter by 0.28 radians, and the footrest slopes down to the front by 0.12.
 */
export function recliner(finish: string) {
  const hide = leather(finish);
  return group(
    cylinder(0.3, 0.03, metal('black'), [0, 0, 0]),
    cylinder(0.04, 0.14, metal('black'), [0, 0.02, 0]),
    box([0.62, 0.16, 0.7], hide, [0, 0.15, 0], { round: 0.05 }),
    cushion([0.58, 0.18, 0.64], hide, [0, 0.29, 0.06], { edge: 0.84 }),
    mirrored((side) => box([0.15, 0.4, 0.8], hide, [side * 0.37, 0.16, 0], { round: 0.065 })),
    place(
      group(
        cushion([0.58, 0.18, 0.3], hide, [0, 0, 0], { turn: [upright, 0, 0], edge: 0.8 }),
        cushion([0.58, 0.18, 0.28], hide, [0, 0.27, 0], { turn: [upright, 0, 0], edge: 0.8 }),
        cushion([0.54, 0.2, 0.2], hide, [0, 0.5, 0.02], { turn: [upright, 0, 0], edge: 0.8 }),
        box([0.6, 0.8, 0.1], hide, [0, -0.18, -0.1], { round: 0.05 }),
      ),
      [0, 0.46, -0.32],
      [-0.28, 0, 0],
    ),
    place(
      group(
        cushion([0.56, 0.12, 0.42], hide, [0, 0, 0.2], { edge: 0.84 }),
        mirrored((side) =>
          rod([side * 0.2, 0.02, -0.1], [side * 0.2, 0.04, 0.3], 0.014, metal('steel')),
        ),
      ),
      [0, 0.3, 0.46],
      [0.12, 0, 0],
    ),
  );
}

/**
 * The feet are 0.07 high and the body starts at 0.06, so they reach slightly into it and leave no
 * gap.
 */
export function ottoman(finish: string) {
  const cloth = fabric(finish);
  return group(
    box([0.62, 0.25, 0.62], cloth, [0, 0.06, 0], { round: 0.035 }),
    cushion([0.65, 0.13, 0.65], cloth, [0, 0.305, 0], { edge: 0.84, round: 0.05 }),
    cylinder(0.015, 0.012, cloth, [0, 0.418, 0]),
    corners((x, z) => cylinder(0.02, 0.07, wood('oak'), [x * 0.25, 0, z * 0.25], { top: 0.026 })),
  );
}

export function diningChair(finish: string) {
  const frame = finish === 'black' ? wood('black') : wood('oak');
  // The finish names either the wood or the cloth. 'oak' means an oak frame with an oatmeal seat,
  // 'black' means black wood with black leather, and any other value is a fabric colour on an oak
  // frame.
  const cloth = finish === 'oak' ? linen() : finish === 'black' ? leather('black') : fabric(finish);
  return group(
    mirrored((side) =>
      rod([side * 0.2, 0, 0.2], [side * 0.19, 0.44, 0.18], 0.013, frame, { end: 0.019 }),
    ),
    mirrored((side) =>
      tube(
        [
          [side * 0.19, 0, -0.25],
          [side * 0.19, 0.42, -0.19],
          [side * 0.2, 0.62, -0.2],
          [side * 0.19, 0.8, -0.25],
        ],
        0.016,
        frame,
      ),
    ),
    box([0.42, 0.05, 0.42], frame, [0, 0.4, 0], { round: 0.01 }),
    cushion([0.46, 0.07, 0.45], cloth, [0, 0.44, 0.01], { edge: 0.75, round: 0.03 }),
    bentBack(cloth),
  );
}
/**
 * Local to the dining chair and made from oatmeal fabric, unlike the linen material that other
 * models import.
 */
const linen = () => fabric('oatmeal');

const bentBack = (cloth: THREE.Material) =>
  place(
    group(
      parametricSurface(
        (u, v) => {
          const [x, round] = [(u - 0.5) * 0.46, v * Math.PI * 2];
          // Zero at both ends and 0.055 in the middle, so the backrest curves away from the
          // sitter.
          const bend = 0.055 * (1 - (2 * u - 1) ** 2);
          // Tapers the two ends. The lower limit of 0.03 leaves a thin edge there instead of
          // collapsing the thickness to nothing.
          const end = Math.max(0.03, Math.sqrt(1 - Math.abs(2 * u - 1) ** 10));
          const tall = Math.sign(Math.sin(round)) * Math.abs(Math.sin(round)) ** 0.5;
          return [x, 0.125 * tall * (0.7 + 0.3 * end), 0.022 * Math.cos(round) * end - bend];
        },
        cloth,
        [40, 32],
      ),
    ),
    [0, 0.7, -0.205],
    [-0.13, 0, 0],
  );

/**
 * The foot ring has to follow the slant of the legs. At y = 0.24 a leg has moved in from 0.21 to
 * about 0.188 in x and from 0.2 to about 0.182 in z, which is why the ring's corners use 0.19 and
 * 0.18.
 */
export function barStool(finish: string) {
  const [hide, steel] = [leather(finish), metal('black')];
  return group(
    corners((x, z) => rod([x * 0.21, 0, z * 0.2], [x * 0.15, 0.66, z * 0.15], 0.011, steel)),
    tube(
      [
        [-0.19, 0.24, 0.18],
        [0.19, 0.24, 0.18],
        [0.19, 0.24, -0.18],
        [-0.19, 0.24, -0.18],
      ],
      0.009,
      steel,
      { isClosed: true, tension: 0.05 },
    ),
    cushion([0.42, 0.1, 0.4], hide, [0, 0.65, 0], { edge: 0.72, round: 0.045 }),
    mirrored((side) => rod([side * 0.13, 0.67, -0.16], [side * 0.13, 0.86, -0.23], 0.009, steel)),
    cushion([0.4, 0.07, 0.2], hide, [0, 0.87, -0.22], { edge: 0.72, turn: [upright - 0.2, 0, 0] }),
  );
}

export function officeChair(finish: string) {
  const frame = metal(finish === 'white' ? 'white' : 'black');
  // Black and white are replaced here, by a dark grey and by 'grey', while the frame keeps its own
  // black or white. Other finishes colour the cloth and get a black frame.
  const cloth = fabric(finish === 'black' ? '#2b2b2d' : finish === 'white' ? 'grey' : finish);
  return group(
    repeat(5, (index) => {
      // Five feet stand 72 degrees apart, and the 0.3 turns the whole star a little away from the
      // axes. Each castor has radius 0.028 and its axis at y = 0.028, so it just touches the
      // floor.
      const turn = (index / 5) * Math.PI * 2 + 0.3;
      const [x, z] = [Math.sin(turn), Math.cos(turn)];
      return group(
        rod([0, 0.1, 0], [x * 0.3, 0.07, z * 0.3], 0.024, frame, { end: 0.015 }),
        cylinder(0.028, 0.045, metal('black'), [x * 0.3, 0.028, z * 0.3 - 0.022], {
          turn: [upright, 0, 0],
        }),
      );
    }),
    cylinder(0.026, 0.34, metal('steel'), [0, 0.1, 0]),
    box([0.24, 0.05, 0.26], metal('black'), [0, 0.42, 0], { round: 0.015 }),
    cushion([0.52, 0.09, 0.5], cloth, [0, 0.46, 0.02], { edge: 0.8, round: 0.04 }),
    tube(
      [
        [0, 0.44, -0.1],
        [0, 0.44, -0.3],
        [0, 0.6, -0.37],
        [0, 0.84, -0.35],
      ],
      0.02,
      frame,
    ),
    meshBack(frame, cloth),
    cushion([0.3, 0.07, 0.14], cloth, [0, 1.12, -0.32], { edge: 0.8, turn: [upright, 0, 0] }),
    rod([0, 0.84, -0.365], [0, 1.16, -0.36], 0.012, frame),
    mirrored((side) =>
      group(
        tube(
          [
            [side * 0.14, 0.44, 0],
            [side * 0.3, 0.45, 0],
            [side * 0.31, 0.64, -0.01],
          ],
          0.013,
          frame,
        ),
        box([0.075, 0.025, 0.25], metal('black'), [side * 0.31, 0.64, 0.02], { round: 0.012 }),
      ),
    ),
  );
}

/**
 * The frame and the stretched cloth take their depth from the same curve function, so a change to
 * the bend applies to both.
 */
function meshBack(frame: THREE.Material, cloth: THREE.Material) {
  const edge = (angle: number): [number, number, number] => {
    // Turns the circle into a rounded square by pushing values towards 1 or -1: 0.707 becomes
    // about 0.83. The sign is restored afterwards, since a negative base would give NaN.
    const square = (value: number) => Math.sign(value) * Math.abs(value) ** 0.55;
    const [x, y] = [square(Math.cos(angle)), square(Math.sin(angle))];
    return [x * (0.235 - 0.025 * y), 0.78 + y * 0.255, curve(x, y)];
  };
  // Depth at a point of the back, with x and y from -1 to 1. The centre is at -0.29, the middle of
  // each side comes forward to -0.24, and the middle of the top edge goes back to -0.34.
  const curve = (x: number, y: number) => -0.29 + 0.05 * x * x - 0.035 * y * y - 0.015 * y;
  // This must stay below the definition of curve, which edge calls, or the module's constant would
  // be read before it is set. The index never reaches 28, so the first point isn't repeated and
  // the closed tube joins the ends itself.
  const rim = Array.from({ length: 28 }, (_, index) => edge((index / 28) * Math.PI * 2));
  return group(
    tube(rim, 0.014, frame, { isClosed: true }),
    parametricSurface((u, v) => {
      const [x, y] = [2 * u - 1, 2 * v - 1];
      // Rounds the cloth's corners: the factor is 0.99 along the middle lines and falls to 0.88
      // where x and y are both at their limits.
      const round = 0.99 - 0.11 * (x * y) ** 4;
      return [x * (0.232 - 0.025 * y) * round, 0.78 + y * 0.252 * round, curve(x, y)];
    }, cloth),
  );
}
