/*
 * Bends the grid of a unit cube into a box of the requested size with rounded edges. The vertices
 * are first merged and spread along each axis, then pushed out from an inner box, which also
 * yields their normals. The result is indexed, so callers can deform it without opening seams.
 */
import * as THREE from 'three';
import { mergeVertices } from 'three/examples/jsm/utils/BufferGeometryUtils.js';
import type { Point } from './arrange';

/** A box with rounded edges and enough vertices to deform it. */
export function roundedBox(
  [width, height, depth]: Point,
  round: number,
  bevelSegments: number,
  flatSegments: number,
) {
  // Never more than half the shortest side, and never 0, since the normals come from the distance
  // between surface and inner box.
  const radius = Math.max(0.0005, Math.min(round, width / 2, height / 2, depth / 2));
  const steps = 2 * bevelSegments + flatSegments;
  const geometry = new THREE.BoxGeometry(1, 1, 1, steps, steps, steps);
  // Otherwise vertices at the cube's edges would differ in these attributes and not merge.
  geometry.deleteAttribute('normal');
  geometry.deleteAttribute('uv');
  const shape = mergeVertices(geometry);
  const points = shape.getAttribute('position');
  const along = (value: number, size: number) => {
    // Recovers the whole grid step from a rounded coordinate.
    const step = Math.round((value + 0.5) * steps);
    const inner = size / 2 - radius;
    // With size 0.6, radius 0.08 and four bevel segments, step 0 lands on -0.3, step 2 on -0.26
    // and step 4 on -0.22.
    if (step <= bevelSegments) return -inner - radius * (1 - step / bevelSegments);
    if (step >= steps - bevelSegments) return inner + radius * (1 - (steps - step) / bevelSegments);
    return -inner + (2 * inner * (step - bevelSegments)) / flatSegments;
  };
  const [point, core] = [new THREE.Vector3(), new THREE.Vector3()];
  const inner = new THREE.Vector3(width / 2, height / 2, depth / 2).subScalar(radius);
  const normals = new Float32Array(points.count * 3);
  for (let index = 0; index < points.count; index++) {
    point.set(
      along(points.getX(index), width),
      along(points.getY(index), height),
      along(points.getZ(index), depth),
    );
    core.copy(point).clamp(inner.clone().negate(), inner);
    point.sub(core).normalize();
    point.toArray(normals, index * 3);
    points.setXYZ(index, ...core.addScaledVector(point, radius).toArray());
  }
  shape.setAttribute('normal', new THREE.BufferAttribute(normals, 3));
  return shape;
}
