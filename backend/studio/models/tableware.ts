/*
 * Builds pots, pans, plates and mugs from the shared shape helpers. Vessels are outlines of
 * [distance from axis, height] points that lathe spins round, and handles are tubes or rods whose
 * ends sink into the wall. Each piece is made around its own centre with its base at height 0, and
 * the exported functions then arrange the pieces into one group, passing the finish name on as
 * materials.
 */
import * as THREE from 'three';
import { lacquer, metal, stoneware, wood } from '../materials';
import {
  ball,
  mirrored,
  cylinder,
  group,
  place,
  repeat,
  rod,
  tube,
  lathe,
  type Point,
} from '../shapes';
import { bowl } from './props';

export function cookware(finish: string) {
  // One pair of materials serves all three pieces, and every finish but black gets brass.
  const [body, handle] = [lacquer(finish), finish === 'black' ? metal('steel') : metal('brass')];
  return group(
    place(pot(0.13, 0.15, body, handle), [-0.14, 0, -0.08]),
    place(pot(0.1, 0.11, body, handle), [0.13, 0, -0.11]),
    place(pan(0.125, body, handle), [0.06, 0, 0.17]),
  );
}

/**
 * The first outline climbs the outside and returns down the inside, which gives the wall its
 * thickness: at radius 0.13 the rim runs from 0.13 in to 0.1261. The lid is a second outline
 * starting at `height`, slightly wider than the pot so that it covers the rim.
 */
function pot(radius: number, height: number, body: THREE.Material, handle: THREE.Material) {
  return group(
    lathe(
      [
        [0, 0],
        [radius * 0.9, 0],
        [radius * 0.98, height * 0.08],
        [radius, height * 0.3],
        [radius, height],
        [radius * 0.97, height],
        [radius * 0.96, height * 0.5],
        [0, height * 0.1],
      ],
      body,
      [0, 0, 0],
      { sides: 72 },
    ),
    lathe(
      [
        [radius * 1.02, 0],
        [radius * 1.02, 0.006],
        [radius * 0.7, radius * 0.17],
        [radius * 0.3, radius * 0.24],
        [0, radius * 0.25],
      ],
      body,
      [0, height, 0],
      { sides: 72 },
    ),
    cylinder(0.007, 0.02, handle, [0, height + radius * 0.24, 0]),
    ball(0.019, handle, [0, height + radius * 0.25 + 0.024, 0], [1, 0.6, 1]),
    mirrored((side) => {
      // Measures from the outer wall, so the handles fit any radius. The end points use -0.004 to
      // start just inside the wall and leave no gap.
      const at = (out: number, across: number): Point => [
        side * (radius + out),
        height * 0.78,
        across,
      ];
      return tube(
        [at(-0.004, -0.036), at(0.026, -0.034), at(0.033, 0), at(0.026, 0.034), at(-0.004, 0.036)],
        0.0065,
        body,
      );
    }),
  );
}

/**
 * The handle leaves along positive x, starting within the wall at 0.95 of the radius. It is oak
 * for every finish; `handle` only colours the thicker sleeve over the joint.
 */
const pan = (radius: number, body: THREE.Material, handle: THREE.Material) =>
  group(
    lathe(
      [
        [0, 0],
        [radius * 0.78, 0],
        [radius * 0.9, 0.014],
        [radius, 0.045],
        [radius * 0.975, 0.046],
        [radius * 0.87, 0.018],
        [radius * 0.74, 0.007],
        [0, 0.006],
      ],
      body,
      [0, 0, 0],
      { sides: 72 },
    ),
    tube(
      [
        [radius * 0.95, 0.035, 0],
        [radius + 0.06, 0.052, 0.008],
        [radius + 0.17, 0.062, 0.02],
      ],
      0.0085,
      wood('oak'),
    ),
    rod([radius * 0.94, 0.034, 0], [radius + 0.035, 0.046, 0.004], 0.0105, handle),
  );

/**
 * Runs along the underside to the rim and back over the top. Widths scale with the radius but
 * heights do not, so large and small plates are equally thick and stack at similar steps.
 */
const plateProfile = (radius: number): [number, number][] => [
  [0, 0.002],
  [radius * 0.6, 0],
  [radius * 0.7, 0.006],
  [radius * 0.94, 0.017],
  [radius, 0.022],
  [radius * 0.99, 0.024],
  [radius * 0.72, 0.013],
  [radius * 0.62, 0.008],
  [0, 0.007],
];

const plate = (at: Point, radius: number, finish: string) =>
  lathe(plateProfile(radius), stoneware(finish), at, { sides: 72 });

function mug(at: Point, finish: string) {
  return place(
    group(
      lathe(
        [
          [0, 0],
          [0.034, 0],
          [0.041, 0.01],
          [0.042, 0.05],
          [0.042, 0.088],
          [0.039, 0.088],
          [0.038, 0.04],
          [0, 0.012],
        ],
        stoneware(finish),
      ),
      tube(
        [
          [0.04, 0.072, 0],
          [0.065, 0.07, 0],
          [0.068, 0.04, 0],
          [0.04, 0.024, 0],
        ],
        0.005,
        stoneware(finish),
      ),
    ),
    at,
  );
}

/**
 * Steps are smaller than a plate's 0.024 height, so plates nest. Four large ones take 4 * 0.0125 =
 * 0.05, which is where the small ones begin. The upper mug sits at 0.09, just clear of the 0.088
 * rim below. The last two mugs are made at the origin so that they turn about their own axis.
 */
export function dinnerSet(finish: string) {
  return group(
    repeat(4, (index) => plate([-0.1, index * 0.0125, -0.05], 0.135, finish)),
    repeat(4, (index) => plate([-0.1, 0.05 + index * 0.0115, -0.05], 0.1, finish)),
    repeat(3, (index) => bowl([-0.1, 0.1 + index * 0.02, -0.05], finish, 0.075)),
    bowl([0.13, 0, 0.09], finish, 0.075),
    mug([0.14, 0, -0.08], finish),
    mug([0.14, 0.09, -0.08], finish),
    place(mug([0, 0, 0], finish), [0.25, 0, -0.04], [0, 0.6, 0]),
    place(mug([0, 0, 0], finish), [0.25, 0, 0.08], [0, -0.5, 0]),
  );
}
