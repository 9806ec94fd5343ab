/*
 * Shapes soft and thin things by moving the vertices of a regular grid. `cushion` deforms a
 * rounded box, `parametricSurface` a plane, and both recompute the normals before `createMesh`
 * derives texture coordinates from them. `piping` is a closed tube around a rounded rectangle.
 * Copies of materials that show both faces are cached for the whole module.
 */
import * as THREE from 'three';
import { noise } from '../noise';
import { place, type Point } from './arrange';
import { roundedBox } from './roundedBox';
import { tube } from './solids';
import { createMesh, type Rotatable } from './surface';

type Material = THREE.Material;

interface CushionOptions extends Rotatable {
  edge?: number;
  round?: number;
  crease?: number;
}

/** A cushion whose base is at `at`. Its rim has `edge` times the height of its centre. */
export function cushion(
  [width, height, depth]: Point,
  material: Material,
  at: Point = [0, 0, 0],
  { edge = 0.78, round = height * 0.42, crease = 0.004, turn }: CushionOptions = {},
) {
  // The eight flat segments give the sides vertices to bulge with.
  const shape = roundedBox([width, height, depth], round, 4, 8);
  const points = shape.getAttribute('position');
  for (let index = 0; index < points.count; index++) {
    const [x, y, z] = [points.getX(index), points.getY(index), points.getZ(index)];
    const [u, v] = [(2 * x) / width, (2 * z) / depth];
    // Falls from 1 in the centre to 0 at the rim, which leaves `edge` as the factor on the height
    // there.
    const fullness = Math.sqrt(Math.max(0, (1 - u * u) * (1 - v * v)));
    // Below an edge of 0.5, the middle of each side moves in by 5.5 percent while the corners stay
    // out.
    const pinch = edge < 0.5 ? 1 - 0.055 * (1 - fullness) * Math.abs(u * u - v * v) : 1;
    const ripple = crease * (noise(x * 9 + 40, z * 9 + y * 14 + 40) - 0.5);
    points.setXYZ(
      index,
      x * pinch,
      y * (edge + (1 - edge) * fullness) + ripple,
      z * pinch + ripple,
    );
  }
  // Needs the shared vertices, so it comes before `createMesh` splits them.
  shape.computeVertexNormals();
  return createMesh(shape, material, [at[0], at[1] + height / 2, at[2]], turn);
}

/** Piping around a cushion, at the height of `at`. */
export function piping(
  [width, depth]: [number, number],
  round: number,
  material: Material,
  at: Point,
) {
  const [x, z] = [width / 2, depth / 2];
  const arc = (cx: number, cz: number, from: number): Point[] =>
    [0, 0.5, 1].map((part) => {
      const angle = ((from + part) * Math.PI) / 2;
      return [cx + round * Math.cos(angle), 0, cz + round * Math.sin(angle)];
    });
  // Four quarter arcs in order around the rectangle. `round` should not exceed half of either
  // side, or the arcs would overlap.
  const loop = [
    ...arc(x - round, z - round, 0),
    ...arc(-x + round, z - round, 1),
    ...arc(-x + round, -z + round, 2),
    ...arc(x - round, -z + round, 3),
  ];
  return place(tube(loop, 0.005, material, { isClosed: true, tension: 0.2 }), at);
}

/** A surface defined by a point in space for every (u, v) from 0 to 1. */
export function parametricSurface(
  surface: (u: number, v: number) => Point,
  material: Material,
  [across, along]: [number, number] = [40, 40],
) {
  // Coordinates run from -0.5 to 0.5, so 0.5 is added to get u and v.
  const shape = new THREE.PlaneGeometry(1, 1, across, along);
  const points = shape.getAttribute('position');
  for (let index = 0; index < points.count; index++)
    points.setXYZ(index, ...surface(points.getX(index) + 0.5, points.getY(index) + 0.5));
  shape.computeVertexNormals();
  return createMesh(shape, doubleSided(material));
}

/**
 * Lets surfaces with the same material share one copy. The weak keys don't keep unused materials
 * alive.
 */
const doubleSidedMaterials = new WeakMap<Material, Material>();

/**
 * Works on a clone, so other meshes with the original keep their setting. The clone is made on the
 * first call, and later changes to the original don't reach it.
 */
export function doubleSided(material: Material): Material {
  const copy = doubleSidedMaterials.get(material) ?? material.clone();
  copy.side = THREE.DoubleSide;
  doubleSidedMaterials.set(material, copy);
  return copy;
}

/** A flat rectangle that shows its texture once. */
export const imagePlane = (
  width: number,
  height: number,
  material: Material,
  at: Point,
  turn?: Point,
) => place(new THREE.Mesh(new THREE.PlaneGeometry(width, height), material), at, turn);
