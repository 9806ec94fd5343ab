/*
 * Builds a piece of artificial grass: a thin backing, a roll of the same material at its left end,
 * and four meshes of 16,000 blades, each in its own shade. The blades of a mesh share one
 * geometry, filled from a seeded random source, so the carpet comes out the same each time. Both
 * functions rely on the same length, width and pile height, in metres.
 */
import * as THREE from 'three';
import { colourOf } from '../materials';
import { seededRandom } from '../noise';
import { box, cylinder, group, place } from '../shapes';

const [length, width, pile] = [1.25, 1, 0.034];

/** Cut from the roll: a green piece, with the rest still rolled up behind it. */
export function grassCarpet(finish: string) {
  const green = new THREE.Color(colourOf(finish));
  const backing = new THREE.MeshStandardMaterial({ color: '#3a3d35', roughness: 0.95 });
  // Lighter shades also shift slightly in hue: a step of 0.11 adds 0.11 to the lightness and
  // 0.01375 to the hue. The clone keeps `green` itself unchanged.
  const shades = [-0.06, 0, 0.05, 0.11].map((step) => green.clone().offsetHSL(step / 8, 0, step));
  const roll = 0.13;
  return group(
    box([length, 0.008, width], backing, [0, 0, 0]),
    place(
      cylinder(roll, width, backing, [0, 0, 0]),
      [-length / 2, roll, width / 2],
      [-Math.PI / 2, 0, 0],
    ),
    ...shades.map(
      (shade, nth) =>
        new THREE.Mesh(
          blades(16_000, seededRandom(nth + 11)),
          new THREE.MeshStandardMaterial({
            color: shade,
            roughness: 0.75,
            side: THREE.DoubleSide,
          }),
        ),
    ),
  );
}

/** Each is a narrow leaf that bends over near its tip. */
function blades(count: number, roll: () => number) {
  const points: number[] = [];
  const normals: number[] = [];
  const corners: number[] = [];
  for (let blade = 0; blade < count; blade++) {
    // The order of the `roll()` calls is part of the result: one more or one fewer changes all
    // blades after it.
    const [x, z] = [(roll() - 0.5) * length, (roll() - 0.5) * width];
    const turn = roll() * Math.PI * 2;
    const [ahead, aside] = [Math.cos(turn), Math.sin(turn)];
    const height = pile * (0.7 + 0.5 * roll());
    const bend = height * (0.2 + 0.7 * roll());
    const half = 0.0016 + 0.001 * roll();
    // Must be read before this blade's points are added, since its triangles count from here.
    const first = points.length / 3;
    // Root, knee and tip. The root starts at 0.006, just inside the 0.008 backing, so no gap
    // shows. With a height of 0.034 and a bend of 0.017, the knee is 0.0221 up and 0.006 out; the
    // remaining 0.011 falls in the top third.
    const steps: [up: number, out: number, half: number][] = [
      [0.006, 0, half],
      [height * 0.65, bend * 0.35, half * 0.8],
      [height, bend, half * 0.15],
    ];
    for (const [up, out, reach] of steps) {
      for (const side of [-reach, reach]) {
        // The width runs at right angles to the bend: with `turn` 0 the blade bends along x and is
        // wide along z.
        points.push(x + ahead * out - aside * side, up, z + aside * out + ahead * side);
        // Light falls on grass as on a meadow, not on each leaf by itself.
        normals.push(ahead * 0.35, 1, aside * 0.35);
      }
    }
    // Two quads join three rows of two points: for `first` 0 the triangles are 0 1 2, 1 3 2, 2 3 4
    // and 3 5 4.
    for (const row of [first, first + 2])
      corners.push(row, row + 1, row + 2, row + 1, row + 3, row + 2);
  }
  const shape = new THREE.BufferGeometry();
  shape.setAttribute('position', new THREE.Float32BufferAttribute(points, 3));
  shape.setAttribute('normal', new THREE.Float32BufferAttribute(normals, 3));
  shape.setIndex(corners);
  return shape;
}
