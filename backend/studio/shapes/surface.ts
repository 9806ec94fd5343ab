/*
 * Turns a geometry into a placed mesh whose textures have a real-world scale. `createMesh` passes
 * the position on to `withMetricUvs`, so the same part at the same place gets the same
 * coordinates, whatever was built before it.
 */
import * as THREE from 'three';
import { place, type Point } from './arrange';

export interface Rotatable {
  /** Rotation around the three axes, in radians. */
  turn?: Point;
}

export function createMesh(
  shape: THREE.BufferGeometry,
  material: THREE.Material,
  at: Point = [0, 0, 0],
  turn?: Point,
) {
  return place(new THREE.Mesh(withMetricUvs(shape, at), material), at, turn);
}

/**
 * Generates texture coordinates in metres, with the grain along the longest edge. The offset
 * depends on the position, so that adjacent boards don’t look identical.
 */
function withMetricUvs(shape: THREE.BufferGeometry, [right, up, forward]: Point) {
  // Vertices shared by triangles facing different ways need separate coordinates.
  const flat = shape.index ? shape.toNonIndexed() : shape;
  const [points, normals] = [flat.getAttribute('position'), flat.getAttribute('normal')];
  flat.computeBoundingBox();
  const size = flat.boundingBox!.getSize(new THREE.Vector3()).toArray();
  const uv = new Float32Array(points.count * 2);
  // A part at [0.1, 0, 0] is shifted by 0.23 and 0.09. Parts created at the origin get no shift,
  // even if they are moved later.
  const [shiftU, shiftV] = [right * 2.3 + up * 3.1 + forward, up * 1.7 + right * 0.9];
  for (let corner = 0; corner < points.count; corner += 3) {
    const facing = [0, 0, 0];
    for (let index = corner; index < corner + 3; index++) {
      facing[0]! += normals.getX(index);
      facing[1]! += normals.getY(index);
      facing[2]! += normals.getZ(index);
    }
    const [x, y, z] = facing.map(Math.abs) as Point;
    // The two axes across the direction the triangle faces most.
    const across = y >= x && y >= z ? [0, 2] : x >= z ? [1, 2] : [0, 1];
    // u follows the longer of them, measured on the whole shape and not on the triangle.
    const [u, v] = size[across[0]!]! >= size[across[1]!]! ? across : [across[1], across[0]];
    for (let index = corner; index < corner + 3; index++) {
      uv[index * 2] = points.getComponent(index, u!) + shiftU;
      uv[index * 2 + 1] = points.getComponent(index, v!) + shiftV;
    }
  }
  flat.setAttribute('uv', new THREE.BufferAttribute(uv, 2));
  return flat;
}
