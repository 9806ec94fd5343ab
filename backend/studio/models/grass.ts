/*
 * Builds a flat piece of artificial grass with a roll along its left edge, made from a thin
 * backing, a cylinder and four layers of blades. The layers share one routine that turns a count
 * and a random source into a single mesh geometry, so a layer of thousands of blades is one object
 * in the scene. The dimensions are shared module values, so backing, roll and blades stay in step.
 */
import * as THREE from 'three';
import { colourOf } from '../materials';
import { seededRandom } from '../noise';
import { box, cylinder, group, place } from '../shapes';

const [length, width, pile] = [1.25, 1, 0.034];

/** A cut piece of artificial grass, with the rest of the roll behind it. */
export function grassCarpet(finish: string) {
  const green = new THREE.Color(colourOf(finish));
  const backing = new THREE.MeshStandardMaterial({ color: '#3a3d35', roughness: 0.95 });
  // The clone is needed because offsetHSL changes the colour it is called on. Hue moves by an
  // eighth of the lightness step, so the lightest layer gets +0.11 lightness and about +0.014 hue.
  const shades = [-0.06, 0, 0.05, 0.11].map((step) => green.clone().offsetHSL(step / 8, 0, step));
  // This number is the radius of the roll. It is also the height of the roll's axis, so the roll
  // touches y = 0.
  const random = 0.13;
  return group(
    box([length, 0.008, width], backing, [0, 0, 0]),
    place(
      cylinder(random, width, backing, [0, 0, 0]),
      [-length / 2, random, width / 2],
      [-Math.PI / 2, 0, 0],
    ),
    ...shades.map(
      (shade, index) =>
        new THREE.Mesh(
          blades(16_000, seededRandom(index + 11)),
          new THREE.MeshStandardMaterial({
            color: shade,
            roughness: 0.75,
            side: THREE.DoubleSide,
          }),
        ),
    ),
  );
}

/** Narrow blades that bend near the tip. */
function blades(count: number, random: () => number) {
  const points: number[] = [];
  const normals: number[] = [];
  const corners: number[] = [];
  for (let blade = 0; blade < count; blade++) {
    // Each blade draws six random numbers in a fixed order, so adding, removing or reordering a
    // call changes every later blade for the same seed.
    const [x, z] = [(random() - 0.5) * length, (random() - 0.5) * width];
    const turn = random() * Math.PI * 2;
    const [ahead, aside] = [Math.cos(turn), Math.sin(turn)];
    const height = pile * (0.7 + 0.5 * random());
    const bend = height * (0.2 + 0.7 * random());
    const half = 0.0016 + 0.001 * random();
    // Taken before the six vertices of this blade are pushed, so it is the index of its first one.
    // The second blade starts at 6.
    const first = points.length / 3;
    const steps: [up: number, out: number, half: number][] = [
      [0.006, 0, half],
      [height * 0.65, bend * 0.35, half * 0.8],
      [height, bend, half * 0.15],
    ];
    for (const [up, out, reach] of steps) {
      for (const side of [-reach, reach]) {
        // The blade leans along (ahead, aside), and its width runs along the perpendicular
        // (-aside, ahead), so the width stays level while the blade bends.
        points.push(x + ahead * out - aside * side, up, z + aside * out + ahead * side);
        // Mostly upward normals light the grass as a surface instead of each blade separately.
        normals.push(ahead * 0.35, 1, aside * 0.35);
      }
    }
    // Three rows of two vertices make two quads of two triangles. For first = 6 the rows are 6 and
    // 8, giving 6-7-8, 7-9-8, 8-9-10 and 9-11-10.
    for (const row of [first, first + 2])
      corners.push(row, row + 1, row + 2, row + 1, row + 3, row + 2);
  }
  const shape = new THREE.BufferGeometry();
  shape.setAttribute('position', new THREE.Float32BufferAttribute(points, 3));
  shape.setAttribute('normal', new THREE.Float32BufferAttribute(normals, 3));
  shape.setIndex(corners);
  return shape;
}
