import * as THREE from 'three';
import type { Light } from './lights';
import { renderImage } from './renderImage';
import { pieces, type Piece } from '../pieces';
import { shadowMaterial } from './shadowMaterial';
import { getCachedScene } from './cachedScene';

export type CameraAngle = 'front' | 'angle' | 'side' | 'close';

const softbox: Light = {
  lamp: { from: [-2.2, 3.6, 3], colour: '#fff4e8', strength: 1.75, spread: 0.34 },
  sky: { colour: '#f7f8ff', strength: 1.35 },
  bounce: 0.42,
};

/** How far the camera walks around the piece; nobody gets behind a wall. */
const steps: Record<'free' | 'wall', Record<CameraAngle, number>> = {
  free: { front: 0, angle: 0.6, side: 1.15, close: 0.42 },
  wall: { front: 0, angle: 0.45, side: -0.75, close: 0.3 },
};

interface Shot {
  kind: string;
  finish: string;
  side: number;
  layers: number;
}

export function photographProduct({ view, ...shot }: Shot & { view: CameraAngle }) {
  const { piece, things } = setUp(shot);
  const turn = steps[piece.on === 'wall' ? 'wall' : 'free'][view];
  const rise = (piece.rise ?? 0.16) + (view === 'angle' ? 0.07 : 0);
  const camera =
    view === 'close'
      ? framed(detailOf(things, piece), turn, rise, 1)
      : framed(pointsOf(things), turn, rise, 0.8);
  return shoot(shot, camera, turn);
}

/** One picture of many while the piece turns once; `share` is how far it has come. */
export function photographTurning({ share, ...shot }: Shot & { share: number }) {
  const { piece, things } = setUp(shot);
  const turn = (0.08 + share) * Math.PI * 2;
  return shoot(shot, around(pointsOf(things), turn, (piece.rise ?? 0.16) + 0.05), turn);
}

function setUp({ kind, finish }: Shot) {
  const piece = pieces[kind]!;
  return { piece, things: getCachedScene(`${kind} ${finish}`, () => piece.make(finish)) };
}

function shoot(shot: Shot, camera: THREE.PerspectiveCamera, turn: number) {
  const { piece, things } = setUp(shot);
  const scene = new THREE.Scene().add(things);
  if (piece.on !== 'air') scene.add(backdrop(piece.on, things));
  return renderImage({
    scene,
    camera,
    light: piece.on === 'wall' ? softbox : carried(softbox, turn),
    reach: new THREE.Box3().setFromObject(things).getBoundingSphere(new THREE.Sphere()),
    size: [shot.side, shot.side],
    layers: shot.layers,
  });
}

/** Floor or wall, seen only where the piece keeps the light off it. */
function backdrop(on: Piece['on'], things: THREE.Group) {
  const plane = new THREE.Mesh(new THREE.PlaneGeometry(60, 60), shadowMaterial);
  plane.receiveShadow = true;
  if (on === 'wall') plane.position.z = new THREE.Box3().setFromObject(things).min.z;
  else plane.rotation.x = -Math.PI / 2;
  return plane;
}

/** The lamp stays at the photographer's left. */
function carried(light: Light, turn: number): Light {
  const up = new THREE.Vector3(0, 1, 0);
  const from = new THREE.Vector3(...light.lamp.from).applyAxisAngle(up, turn).toArray();
  return { ...light, lamp: { ...light.lamp, from } };
}

const towards = (turn: number, rise: number) =>
  new THREE.Vector3(
    Math.sin(turn) * Math.cos(rise),
    Math.sin(rise),
    Math.cos(turn) * Math.cos(rise),
  );

/** A camera that looks from there and holds all the points in `fill` of its square. */
function framed(points: THREE.Vector3[], turn: number, rise: number, fill: number) {
  const camera = new THREE.PerspectiveCamera(20, 1, 0.01, 100);
  const target = new THREE.Box3().setFromPoints(points).getCenter(new THREE.Vector3());
  const [right, up, seen] = [new THREE.Vector3(), new THREE.Vector3(), new THREE.Vector3()];
  let distance = 6;
  for (let step = 0; step < 8; step++) {
    camera.position.copy(target).addScaledVector(towards(turn, rise), distance);
    camera.lookAt(target);
    camera.updateMatrixWorld(true);
    const frame = new THREE.Box3();
    for (const point of points) frame.expandByPoint(seen.copy(point).project(camera));
    const half = distance * Math.tan((camera.fov * Math.PI) / 360);
    camera.matrixWorld.extractBasis(right, up, new THREE.Vector3());
    const middle = frame.getCenter(seen);
    target.addScaledVector(right, middle.x * half).addScaledVector(up, middle.y * half);
    const size = frame.getSize(seen);
    distance *= Math.max(size.x, size.y) / 2 / fill;
  }
  return camera;
}

/** A camera on a circle, far enough to hold the piece from every side. */
function around(points: THREE.Vector3[], turn: number, rise: number) {
  const camera = new THREE.PerspectiveCamera(20, 1, 0.01, 100);
  const middle = new THREE.Box3().setFromPoints(points).getCenter(new THREE.Vector3());
  const widest = Math.max(...points.map(({ x, z }) => Math.hypot(x - middle.x, z - middle.z)));
  const tallest = Math.max(...points.map(({ y }) => y)) - middle.y;
  const distance = Math.max(widest, tallest) / 0.82 / Math.tan((camera.fov * Math.PI) / 360);
  camera.position.copy(middle).addScaledVector(towards(turn, rise), distance + widest * 0.6);
  camera.lookAt(middle);
  return camera;
}

function pointsOf(things: THREE.Group) {
  return things.children.flatMap((part) => {
    if (!(part instanceof THREE.Mesh)) return [];
    const corners = part.geometry.getAttribute('position');
    const step = Math.max(1, Math.floor(corners.count / 3000));
    return Array.from({ length: Math.floor(corners.count / step) }, (_, index) =>
      new THREE.Vector3().fromBufferAttribute(corners, index * step),
    );
  });
}

function detailOf(things: THREE.Group, { detail = [0.65, 0.65, 0.9], part = 0.5 }: Piece) {
  const whole = new THREE.Box3().setFromObject(things);
  const size = whole.getSize(new THREE.Vector3());
  const centre = size
    .clone()
    .multiply(new THREE.Vector3(...detail))
    .add(whole.min);
  const reach = (Math.max(...size.toArray()) * part) / 2;
  return [-reach, reach].flatMap((out) => [
    centre.clone().add(new THREE.Vector3(out, 0, 0)),
    centre.clone().add(new THREE.Vector3(0, out, 0)),
  ]);
}
