/*
 * Makes solid parts from three.js geometries and hands them to `createMesh` for texture
 * coordinates and placement. `cylinder` is a special case of `lathe`, with a bevelled profile that
 * `creased` keeps crisp. Boxes, cylinders and lathed parts are placed by their base, balls by
 * their centre, while rods and tubes take their place from their points.
 */
import * as THREE from 'three';
import type { Point } from './arrange';
import { roundedBox } from './roundedBox';
import { createMesh, type Rotatable } from './surface';

type Material = THREE.Material;

/** A box with rounded edges whose base is at `at`. */
export function box(
  [width, height, depth]: Point,
  material: Material,
  at: Point = [0, 0, 0],
  { round = 0.003, turn }: Rotatable & { round?: number } = {},
) {
  // Rounding above 0.02 is large enough to show facets, so it gets three bevel segments instead of
  // one.
  const shape = roundedBox([width, height, depth], round, round > 0.02 ? 3 : 1, 1);
  return createMesh(shape, material, [at[0], at[1] + height / 2, at[2]], turn);
}

export function cylinder(
  radius: number,
  height: number,
  material: Material,
  at: Point = [0, 0, 0],
  { top = radius, turn, sides = 40 }: Rotatable & { top?: number; sides?: number } = {},
) {
  // A quarter of the height at most, so that both bevels fit on a thin disc: a height of 0.008
  // gets 0.002.
  const bevel = Math.min(0.004, radius / 4, height / 4);
  // Runs upwards from the axis and back to it, so both ends are closed.
  const profile: [number, number][] = [
    [0, 0],
    [radius - bevel, 0],
    [radius, bevel],
    [top, height - bevel],
    [top - bevel, height],
    [0, height],
  ];
  return lathe(profile, material, at, { turn, sides, isSharp: true });
}

/** Rotates a profile around the vertical axis. */
export function lathe(
  profile: [radius: number, height: number][],
  material: Material,
  at: Point = [0, 0, 0],
  { turn, sides = 48, isSharp = false }: Rotatable & { sides?: number; isSharp?: boolean } = {},
) {
  const points = profile.map(([radius, height]) => new THREE.Vector2(radius, height));
  const line = isSharp
    ? creased(points)
    : new THREE.SplineCurve(points).getPoints(profile.length * 6);
  const shape = new THREE.LatheGeometry(
    line.map((point) => new THREE.Vector2(Math.max(0, point.x), point.y)),
    sides,
  );
  return createMesh(shape, material, at, turn);
}

/** Duplicates points next to each corner, so that smooth shading keeps the edges sharp. */
const creased = (points: THREE.Vector2[]) =>
  points.flatMap((point, index) => {
    const next = points[index + 1];
    if (!next) return [point];
    // Places the extra points 0.4 mm from each end of the segment, but never beyond 40 percent of
    // it, so they can't swap places on very short ones.
    const hair = Math.min(0.0004 / Math.max(point.distanceTo(next), 1e-6), 0.4);
    return [point, point.clone().lerp(next, hair), point.clone().lerp(next, 1 - hair)];
  });

export function ball(radius: number, material: Material, at: Point, stretch: Point = [1, 1, 1]) {
  const mesh = createMesh(new THREE.SphereGeometry(radius, 32, 20), material, at);
  // `place` doesn't touch the scale, so the ball can still be moved afterwards without losing its
  // shape.
  mesh.scale.set(...stretch);
  return mesh;
}

/** A straight rod between two points. */
export function rod(
  from: Point,
  to: Point,
  radius: number,
  material: Material,
  { end = radius, sides = 20 }: { end?: number; sides?: number } = {},
) {
  const [start, finish] = [new THREE.Vector3(...from), new THREE.Vector3(...to)];
  // `end` is the top radius and lands at `to`, because the next steps turn the upward axis towards
  // it.
  const shape = new THREE.CylinderGeometry(end, radius, start.distanceTo(finish), sides);
  const mesh = createMesh(shape, material, [0, 0, 0]);
  mesh.position.copy(start).add(finish).multiplyScalar(0.5);
  // `finish` is changed here, so the midpoint has to be computed first. The rotation replaces the
  // one set by `createMesh`.
  mesh.quaternion.setFromUnitVectors(new THREE.Vector3(0, 1, 0), finish.sub(start).normalize());
  return mesh;
}

/** A tube along a curve through all points. */
export function tube(
  points: Point[],
  radius: number,
  material: Material,
  { isClosed = false, tension = 0.5 }: { isClosed?: boolean; tension?: number } = {},
) {
  const path = new THREE.CatmullRomCurve3(
    points.map((point) => new THREE.Vector3(...point)),
    isClosed,
    'catmullrom',
    tension,
  );
  // Ten segments for each point given, so more points also make a smoother curve.
  const shape = new THREE.TubeGeometry(path, points.length * 10, radius, 12, isClosed);
  return createMesh(shape, material, [0, 0, 0]);
}

/** Extrudes an outline in the vertical plane, with its back at `at`. */
export function board(
  outline: THREE.Shape,
  depth: number,
  material: Material,
  at: Point = [0, 0, 0],
  { turn, bevel = 0.003 }: Rotatable & { bevel?: number } = {},
) {
  // The bevels lie outside the extruded depth. With depth 0.02 and bevel 0.003, the body is 0.014
  // and the total 0.02; the translation puts the back at 0.
  const shape = new THREE.ExtrudeGeometry(outline, {
    depth: depth - 2 * bevel,
    bevelSize: bevel,
    bevelThickness: bevel,
    bevelSegments: 3,
    curveSegments: 32,
  });
  return createMesh(shape.translate(0, 0, bevel), material, at, turn);
}
