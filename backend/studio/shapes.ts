/*
 * Builds the meshes of a scene from sizes in metres. Helpers such as `box`, `turned` and `board`
 * make a geometry and pass it to `solid`, which gives it metric texture coordinates, turns shadows
 * on and puts it in place. `print` skips that route to keep its picture whole. `group`, `place`
 * and `repeat` then arrange the finished parts. The module counter `parts` is shared by everything
 * that goes through `solid`, so the order in which parts are created decides where each one starts
 * in its texture.
 */
import * as THREE from 'three';
import { mergeVertices } from 'three/examples/jsm/utils/BufferGeometryUtils.js';
import { noise } from './noise';

/** Metres: to the right, up, towards the viewer. */
export type Point = [x: number, y: number, z: number];
type Material = THREE.Material;
interface Turned {
  /** Turns about the three axes, in radians. */
  turn?: Point;
}

/**
 * An object has one parent at a time: adding it to a second group takes it out of the first.
 */
export function group(...parts: THREE.Object3D[]) {
  return new THREE.Group().add(...parts);
}

/**
 * Overwrites position and rotation and leaves scale alone, so a second call replaces the first
 * instead of adding to it. Returns the part it was given, not a copy.
 */
export function place<Part extends THREE.Object3D>(part: Part, at: Point, turn: Point = [0, 0, 0]) {
  part.position.set(...at);
  part.rotation.set(...turn);
  return part;
}

/** The same part, `size` times as large. */
export function sized<Part extends THREE.Object3D>(size: number, at: Point, part: Part) {
  part.scale.setScalar(size);
  return place(part, at);
}

/**
 * Calls `make` with -1 and then 1, meant as a factor on a coordinate. Nested, as in `corners`, it
 * yields (-1, -1), (-1, 1), (1, -1) and (1, 1).
 */
export const both = (make: (side: number) => THREE.Object3D) => group(make(-1), make(1));

export const repeat = (count: number, make: (index: number) => THREE.Object3D) =>
  group(...Array.from({ length: count }, (_, index) => make(index)));

/** Four corners of a rectangle, as signs. */
export const corners = (make: (x: number, z: number) => THREE.Object3D) =>
  both((x) => both((z) => make(x, z)));

/** A block standing on `at`, its edges rounded. */
export function box(
  [width, height, depth]: Point,
  material: Material,
  at: Point = [0, 0, 0],
  { round = 0.003, turn }: Turned & { round?: number } = {},
) {
  // Wider roundings get four steps per edge so they look smooth, small ones two. One span is
  // enough between them because the sides stay flat.
  const shape = padded([width, height, depth], round, round > 0.02 ? 4 : 2, 1);
  return solid(shape, material, [at[0], at[1] + height / 2, at[2]], turn);
}

/** Filled cloth standing on `at`: full in the middle, `edge` of that height at its rim. */
export function cushion(
  [width, height, depth]: Point,
  material: Material,
  at: Point = [0, 0, 0],
  { edge = 0.78, round = height * 0.42, crease = 0.004, turn }: Cushion = {},
) {
  // Ten spans between the rounded edges supply the points that the loop below moves. With a single
  // span the flat sides would have nothing to bulge.
  const shape = padded([width, height, depth], round, 5, 10);
  const points = shape.getAttribute('position');
  for (let index = 0; index < points.count; index++) {
    const [x, y, z] = [points.getX(index), points.getY(index), points.getZ(index)];
    // Scales the position to -1 at one side and 1 at the other, whatever the size of the cushion.
    const [u, v] = [(2 * x) / width, (2 * z) / depth];
    // 1 at the centre and 0 along the whole rim. The lower limit of 0 keeps rounding errors from
    // giving the root of a negative number.
    const fullness = Math.sqrt(Math.max(0, (1 - u * u) * (1 - v * v)));
    // Only thin-edged cushions are drawn in. The middle of a side (u = 1, v = 0) shrinks to 0.945
    // of its distance, while a corner (u = v = 1) stays where it is and so looks pointed.
    const pinch = edge < 0.5 ? 1 - 0.055 * (1 - fullness) * Math.abs(u * u - v * v) : 1;
    const ripple = crease * (noise(x * 9 + 40, z * 9 + y * 14 + 40) - 0.5);
    // Height is scaled about the middle plane. With height 0.2 and edge 0.78, the top stays at 0.1
    // in the centre and drops to 0.078 at the rim, before the ripple is added.
    points.setXYZ(
      index,
      x * pinch,
      y * (edge + (1 - edge) * fullness) + ripple,
      z * pinch + ripple,
    );
  }
  // The normals from `padded` no longer fit the moved points. This must happen before `solid`,
  // which splits shared points: afterwards each triangle would get its own flat normal.
  shape.computeVertexNormals();
  return solid(shape, material, [at[0], at[1] + height / 2, at[2]], turn);
}
interface Cushion extends Turned {
  edge?: number;
  round?: number;
  crease?: number;
}

export function cylinder(
  radius: number,
  height: number,
  material: Material,
  at: Point = [0, 0, 0],
  { top = radius, turn, sides = 40 }: Turned & { top?: number; sides?: number } = {},
) {
  // Limits the bevel to a quarter of the radius and of the height, so that it fits on thin rods
  // and flat discs. A radius of 0.01 gets 0.0025 instead of 0.004.
  const bevel = Math.min(0.004, radius / 4, height / 4);
  // Starts and ends on the axis, which closes the bottom and the top. With `top` at 0 the fifth
  // point has a negative radius, and `turned` raises it to 0.
  const profile: [number, number][] = [
    [0, 0],
    [radius - bevel, 0],
    [radius, bevel],
    [top, height - bevel],
    [top - bevel, height],
    [0, height],
  ];
  return turned(profile, material, at, { turn, sides, isSharp: true });
}

/** A profile of radius and height, turned on the lathe. */
export function turned(
  profile: [radius: number, height: number][],
  material: Material,
  at: Point = [0, 0, 0],
  { turn, sides = 48, isSharp = false }: Turned & { sides?: number; isSharp?: boolean } = {},
) {
  const points = profile.map(([radius, height]) => new THREE.Vector2(radius, height));
  // Sharp profiles keep their straight segments. Others are treated as points on a smooth curve,
  // sampled six times per profile point.
  const line = isSharp
    ? creased(points)
    : new THREE.SplineCurve(points).getPoints(profile.length * 6);
  const shape = new THREE.LatheGeometry(
    line.map((point) => new THREE.Vector2(Math.max(0, point.x), point.y)),
    sides,
  );
  return solid(shape, material, at, turn);
}

/** Repeats each corner a hair further on, so that light breaks there and not across the whole side. */
const creased = (points: THREE.Vector2[]) =>
  points.flatMap((point, index) => {
    const next = points[index + 1];
    if (!next) return [point];
    // The share of the segment that equals 0.4 mm: 0.004 for a segment of 0.1. The cap of 0.4
    // keeps the two added points in order on segments under 1 mm, and the 1e-6 avoids dividing by
    // zero when points coincide.
    const hair = Math.min(0.0004 / Math.max(point.distanceTo(next), 1e-6), 0.4);
    return [point, point.clone().lerp(next, hair), point.clone().lerp(next, 1 - hair)];
  });

/**
 * `at` is the centre here, not the base. The stretch comes after the texture has been laid out, so
 * the texture stretches along with the ball.
 */
export function ball(radius: number, material: Material, at: Point, stretch: Point = [1, 1, 1]) {
  const mesh = solid(new THREE.SphereGeometry(radius, 32, 20), material, at);
  mesh.scale.set(...stretch);
  return mesh;
}

/** A straight bar between two points. */
export function rod(
  from: Point,
  to: Point,
  radius: number,
  material: Material,
  { end = radius, sides = 20 }: { end?: number; sides?: number } = {},
) {
  const [start, finish] = [new THREE.Vector3(...from), new THREE.Vector3(...to)];
  // The first radius belongs to the top of the cylinder, which ends up at `to`. `end` is therefore
  // the radius there and `radius` the one at `from`.
  const shape = new THREE.CylinderGeometry(end, radius, start.distanceTo(finish), sides);
  const mesh = solid(shape, material, [0, 0, 0]);
  // The cylinder is centred on its own origin, so it sits at the midpoint. This has to come before
  // the next line, where `sub` changes `finish`.
  mesh.position.copy(start).add(finish).multiplyScalar(0.5);
  mesh.quaternion.setFromUnitVectors(new THREE.Vector3(0, 1, 0), finish.sub(start).normalize());
  return mesh;
}

/** A bent bar through all the points. */
export function tube(
  points: Point[],
  radius: number,
  material: Material,
  { isClosed = false, tension = 0.5 }: { isClosed?: boolean; tension?: number } = {},
) {
  // The points are already in the coordinates of the surrounding group, so the mesh itself stays
  // at the origin.
  const path = new THREE.CatmullRomCurve3(
    points.map((point) => new THREE.Vector3(...point)),
    isClosed,
    'catmullrom',
    tension,
  );
  const shape = new THREE.TubeGeometry(path, points.length * 10, radius, 12, isClosed);
  return solid(shape, material, [0, 0, 0]);
}

/** The seam that runs around a cushion, lying at the height of `at`. */
export function piping(
  [width, depth]: [number, number],
  round: number,
  material: Material,
  at: Point,
) {
  const [x, z] = [width / 2, depth / 2];
  const arc = (cx: number, cz: number, from: number): Point[] =>
    [0, 0.5, 1].map((part) => {
      // `from` counts quarter turns, so each arc has points at 0, 45 and 90 degrees from its
      // start.
      const angle = ((from + part) * Math.PI) / 2;
      return [cx + round * Math.cos(angle), 0, cz + round * Math.sin(angle)];
    });
  // The arcs follow one another around the rectangle, and the closed curve supplies the straight
  // sides. With width and depth 0.5 and round 0.08, the first arc runs from (0.25, 0.17) to (0.17,
  // 0.25). The low tension keeps the sides from bulging.
  const loop = [
    ...arc(x - round, z - round, 0),
    ...arc(-x + round, z - round, 1),
    ...arc(-x + round, -z + round, 2),
    ...arc(x - round, -z + round, 3),
  ];
  return place(tube(loop, 0.005, material, { isClosed: true, tension: 0.2 }), at);
}

/** An outline in the upright plane, `depth` thick, its back at `at`. */
export function board(
  outline: [x: number, y: number][] | THREE.Shape,
  depth: number,
  material: Material,
  at: Point = [0, 0, 0],
  { turn, bevel = 0.003 }: Turned & { bevel?: number } = {},
) {
  const shape = Array.isArray(outline)
    ? new THREE.Shape(outline.map((point) => new THREE.Vector2(...point)))
    : outline;
  // The bevel adds its thickness at the front and the back. A depth of 0.02 extrudes 0.014 and
  // spans -0.003 to 0.017; the shift below moves that to 0 to 0.02. The outline also grows
  // outwards by `bevel`.
  const geometry = new THREE.ExtrudeGeometry(shape, {
    depth: depth - 2 * bevel,
    bevelSize: bevel,
    bevelThickness: bevel,
    bevelSegments: 3,
    curveSegments: 32,
  });
  return solid(geometry.translate(0, 0, bevel), material, at, turn);
}

/** Cloth or a leaf: every (u, v) of the square is a point in the room. */
export function sheet(
  surface: (u: number, v: number) => Point,
  material: Material,
  [across, along]: [number, number] = [40, 40],
) {
  // The plane runs from -0.5 to 0.5, hence the 0.5 added below. Its grid only supplies the
  // triangles, as every position is replaced.
  const shape = new THREE.PlaneGeometry(1, 1, across, along);
  const points = shape.getAttribute('position');
  for (let index = 0; index < points.count; index++)
    points.setXYZ(index, ...surface(points.getX(index) + 0.5, points.getY(index) + 0.5));
  shape.computeVertexNormals();
  const mesh = solid(shape, material, [0, 0, 0]);
  return mesh;
}

/** Flat, with its own picture laid over it once. */
export function print(width: number, height: number, material: Material, at: Point, turn?: Point) {
  // Bypasses `solid`, whose metric coordinates would replace the 0 to 1 range that fits the
  // picture to the plane once.
  const mesh = new THREE.Mesh(new THREE.PlaneGeometry(width, height), material);
  mesh.castShadow = mesh.receiveShadow = true;
  return place(mesh, at, turn);
}

function solid(shape: THREE.BufferGeometry, material: Material, at: Point, turn?: Point) {
  const mesh = new THREE.Mesh(measured(shape), material);
  mesh.castShadow = mesh.receiveShadow = true;
  return place(mesh, at, turn);
}

/**
 * Counts the shapes measured so far. Building the same parts in another order gives them other
 * texture offsets.
 */
let parts = 0;

/**
 * Lays textures in metres on each side of a shape, the grain along its longest edge. Every part
 * starts elsewhere in the texture, as boards of one tree do.
 */
function measured(shape: THREE.BufferGeometry) {
  // Neighbouring triangles may be projected along different axes, so they can't share points and
  // their coordinates.
  const flat = shape.index ? shape.toNonIndexed() : shape;
  const [points, normals] = [flat.getAttribute('position'), flat.getAttribute('normal')];
  flat.computeBoundingBox();
  const size = flat.boundingBox!.getSize(new THREE.Vector3()).toArray();
  const uv = new Float32Array(points.count * 2);
  // The steps spread the starting points: the first four parts get (0, 0), (0.37, 0.61), (0.74,
  // 0.22) and (0.11, 0.83).
  const [shiftU, shiftV] = [(parts * 0.37) % 1, (parts * 0.61) % 1];
  parts++;
  for (let corner = 0; corner < points.count; corner += 3) {
    const facing = [0, 0, 0];
    for (let index = corner; index < corner + 3; index++) {
      facing[0]! += normals.getX(index);
      facing[1]! += normals.getY(index);
      facing[2]! += normals.getZ(index);
    }
    const [x, y, z] = facing.map(Math.abs) as Point;
    // Projects the triangle along the axis it faces most, using the other two as texture axes.
    // Ties go to y, then x.
    const across = y >= x && y >= z ? [0, 2] : x >= z ? [1, 2] : [0, 1];
    // Gives u to the longer side of the whole shape. On an upright leg of 0.05 by 0.7 by 0.05, the
    // front has axes x and y, and u becomes y.
    const [u, v] = size[across[0]!]! >= size[across[1]!]! ? across : [across[1], across[0]];
    for (let index = corner; index < corner + 3; index++) {
      uv[index * 2] = points.getComponent(index, u!) + shiftU;
      uv[index * 2 + 1] = points.getComponent(index, v!) + shiftV;
    }
  }
  flat.setAttribute('uv', new THREE.BufferAttribute(uv, 2));
  return flat;
}

/** A block with rounded edges and enough points between them to bend it. */
function padded([width, height, depth]: Point, round: number, bends: number, spans: number) {
  // Half the shortest side is the largest radius that fits. The lower limit keeps a small distance
  // between surface and core, without which the normals below would have no direction.
  const radius = Math.max(0.0005, Math.min(round, width / 2, height / 2, depth / 2));
  const steps = 2 * bends + spans;
  const geometry = new THREE.BoxGeometry(1, 1, 1, steps, steps, steps);
  // `mergeVertices` compares all attributes. With normals and uvs still present, the points along
  // the edges of the cube would stay separate and the surface could tear when bent.
  geometry.deleteAttribute('normal');
  geometry.deleteAttribute('uv');
  const shape = mergeVertices(geometry);
  const points = shape.getAttribute('position');
  // Spreads the even grid unevenly: `bends` steps in each rounded edge, `spans` steps between
  // them. With size 14, radius 0.02, two bends and one span, the steps land on -7, -6.99, -6.98,
  // 6.98, 6.99 and 7.
  const along = (value: number, size: number) => {
    const step = Math.round((value + 0.5) * steps);
    const inner = size / 2 - radius;
    if (step <= bends) return -inner - radius * (1 - step / bends);
    if (step >= steps - bends) return inner + radius * (1 - (steps - step) / bends);
    return -inner + (2 * inner * (step - bends)) / spans;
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
    // The nearest point of the inner block. The direction from there to the surface is the normal,
    // and going `radius` along it rounds edges and corners while flat sides stay flat.
    core.copy(point).clamp(inner.clone().negate(), inner);
    point.sub(core).normalize();
    point.toArray(normals, index * 3);
    points.setXYZ(index, ...core.addScaledVector(point, radius).toArray());
  }
  shape.setAttribute('normal', new THREE.BufferAttribute(normals, 3));
  return shape;
}
