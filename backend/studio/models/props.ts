/*
 * Makes small props that other models put on shelves and tabletops: stacked books, bowls, vases
 * and potted plants. Callers pass the point where a prop stands, and most shapes are profiles
 * turned around the vertical axis. Variation comes from the index or from a seeded generator, so
 * the same arguments give the same shape.
 */
import * as THREE from 'three';
import { clay, lacquer, leaf, linen, stoneware } from '../materials';
import { seededRandom } from '../noise';
import { box, group, place, repeat, parametricSurface, scaled, lathe, type Point } from '../shapes';

/** Decoration that shows the size of shelves and tables. */
export const books = ([x, y, z]: Point, count: number) =>
  repeat(count, (index) => {
    const covers = ['#ece4d4', '#b9532f', '#3b4a4c', '#d8b48a', '#a3ae93'];
    // Books get smaller towards the top: the fifth is 0.76 of the first. The factor turns negative
    // at index 17, so a stack can hold at most 17 books.
    const shrink = 1 - index * 0.06;
    return place(
      group(
        box(
          [0.22 * shrink, 0.024, 0.15 * shrink],
          lacquer(covers[index % covers.length]!),
          [0, 0, 0],
          { round: 0.002 },
        ),
        box([0.215 * shrink, 0.018, 0.148 * shrink], linen('#f7f3ea'), [0.004, 0.003, 0.004]),
      ),
      [x, y + index * 0.0245, z],
      [0, 0.12 * ((index * 1.7) % 1) - 0.05, 0],
    );
  });

/**
 * The profile climbs the outside to the rim and returns down the inside, which gives the wall its
 * thickness. With radius 0.1 the rim is 0.077 high and the inner floor 0.01.
 */
export const bowl = (at: Point, finish: string, radius: number) =>
  lathe(
    [
      [0, 0.004],
      [radius * 0.45, 0],
      [radius * 0.8, radius * 0.3],
      [radius, radius * 0.75],
      [radius * 0.96, radius * 0.77],
      [radius * 0.72, radius * 0.34],
      [radius * 0.3, radius * 0.12],
      [0, radius * 0.1],
    ],
    stoneware(finish),
    at,
  );

export function vaseShape(at: Point, finish: string, height: number) {
  // Radii and heights are both fractions of the height, so a taller vase is also wider in
  // proportion.
  const tall = (part: number) => part * height;
  return lathe(
    [
      [0, 0],
      [tall(0.17), 0],
      [tall(0.27), tall(0.16)],
      [tall(0.3), tall(0.36)],
      [tall(0.22), tall(0.62)],
      [tall(0.115), tall(0.8)],
      [tall(0.12), tall(0.92)],
      [tall(0.15), tall(1)],
      [tall(0.135), tall(0.995)],
      [tall(0.095), tall(0.9)],
      [tall(0.09), tall(0.7)],
      [0, tall(0.5)],
    ],
    finish === 'terracotta' ? clay(finish) : stoneware(finish),
    at,
  );
}

/** A leaf along the z-axis, folded along its midrib and drooping at the tip. */
export function blade(length: number, width: number, droop: number, green: THREE.Material) {
  return parametricSurface(
    (u, v) => {
      const side = 2 * u - 1;
      // The power on v moves the widest point towards the stem, to about v = 0.4 instead of 0.5.
      // Keep v within 0 to 1, because a negative sine raised to a fractional power is NaN.
      const wide = width * Math.sin(Math.PI * v ** 0.75) ** 0.9;
      return [
        (side * wide) / 2,
        Math.abs(side) * wide * 0.18 - droop * v * v * length,
        v * length * (1 - droop * 0.3 * v),
      ];
    },
    green,
    [2, 5],
  );
}

export function smallPlant(at: Point, size: number, pot = 'white') {
  // The seed comes from the size, so size 0.3 uses seed 300 and two plants of that size are
  // identical.
  const random = seededRandom(Math.round(size * 1000));
  const greens = ['#4e7a4c', '#5d8a55', '#3f6a45'].map(leaf);
  // Pot and leaves are modelled at unit size and scaled together: the 0.4 high pot becomes 0.12 at
  // size 0.3. Successive leaves turn by 2.4 radians, close to the golden angle, so they don't line
  // up.
  return scaled(
    size,
    at,
    group(
      lathe(
        [
          [0, 0],
          [0.2, 0],
          [0.27, 0.16],
          [0.28, 0.4],
          [0.26, 0.4],
          [0.24, 0.34],
          [0, 0.33],
        ],
        stoneware(pot),
        [0, 0, 0],
        { isSharp: true },
      ),
      repeat(26, (index) =>
        place(
          blade(0.45 + 0.3 * random(), 0.13, 0.55, greens[index % 3]!),
          [0, 0.34 + 0.1 * random(), 0],
          [-0.3 - 0.9 * random(), index * 2.4, 0],
        ),
      ),
    ),
  );
}
