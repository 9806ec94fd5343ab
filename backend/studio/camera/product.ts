/*
 * Photographs single products, as stills from set angles or as frames of a full turn. A shot first
 * loads its model from the scene cache, then places a camera by the model's points, and finally
 * renders it with a backdrop and the studio light. The framing relies on the cache's merged
 * meshes, whose vertices are already in world space.
 */
import * as THREE from 'three';
import type { Light } from './lights';
import { renderImage } from './renderImage';
import { productModels, type ProductModel } from '../models';
import { shadowMaterial } from './shadowMaterial';
import { getCachedScene } from './cachedScene';

export type CameraAngle = 'front' | 'angle' | 'side' | 'close';

const softbox: Light = {
  lamp: { from: [-2.2, 3.6, 3], colour: '#fff4e8', strength: 1.75, spread: 0.34 },
  sky: { colour: '#f7f8ff', strength: 1.35 },
  bounce: 0.42,
};

/** Camera rotation around the product, in radians. */
const cameraTurns: Record<'free' | 'wall', Record<CameraAngle, number>> = {
  free: { front: 0, angle: 0.6, side: 1.15, close: 0.42 },
  wall: { front: 0, angle: 0.45, side: -0.75, close: 0.3 },
};

interface Shot {
  kind: string;
  finish: string;
  sideLength: number;
  layers: number;
}

export function renderProduct({ view, ...shot }: Shot & { view: CameraAngle }) {
  const { model, object } = loadModel(shot);
  // Wall products turn less, so that the camera stays in front of the wall.
  const turn = cameraTurns[model.mount === 'wall' ? 'wall' : 'free'][view];
  const tilt = (model.cameraTilt ?? 0.16) + (view === 'angle' ? 0.07 : 0);
  // A close view fills the image with the area around the detail. The others fit the whole product
  // into 80% of it.
  const camera =
    view === 'close'
      ? createFramingCamera(detailPointsOf(object, model), turn, tilt, 1)
      : createFramingCamera(pointsOf(object), turn, tilt, 0.8);
  return renderView(shot, camera, turn);
}

/** `progress` runs from 0 to 1 for a full turn. */
export function renderSpinFrame({ progress, ...shot }: Shot & { progress: number }) {
  const { model, object } = loadModel(shot);
  // Starts at 0.08 of a turn, about 29 degrees. Progress 1 shows the same view as 0, so the video
  // can loop.
  const turn = (0.08 + progress) * Math.PI * 2;
  return renderView(
    shot,
    createOrbitCamera(pointsOf(object), turn, (model.cameraTilt ?? 0.16) + 0.05),
    turn,
  );
}

function loadModel({ kind, finish }: Shot) {
  const model = productModels[kind]!;
  return { model, object: getCachedScene(`${kind} ${finish}`, () => model.create(finish)) };
}

function renderView(shot: Shot, camera: THREE.PerspectiveCamera, turn: number) {
  // The same name as in the caller's load, so this returns the cached object that the camera was
  // framed on.
  const { model, object } = loadModel(shot);
  const scene = new THREE.Scene().add(object);
  if (model.mount !== 'air') scene.add(backdrop(model.mount, object));
  // The lamp stays fixed for wall products and otherwise follows the camera. The bounds leave out
  // the backdrop, whose size would make the shadows coarse.
  return renderImage({
    scene,
    camera,
    light: model.mount === 'wall' ? softbox : rotateWithCamera(softbox, turn),
    bounds: new THREE.Box3().setFromObject(object).getBoundingSphere(new THREE.Sphere()),
    size: [shot.sideLength, shot.sideLength],
    layers: shot.layers,
  });
}

/** An invisible floor or wall that only receives the product’s shadow. */
function backdrop(mount: ProductModel['mount'], object: THREE.Group) {
  const plane = new THREE.Mesh(new THREE.PlaneGeometry(60, 60), shadowMaterial);
  plane.receiveShadow = true;
  // The wall touches the back of the product. The floor lies at y = 0, so models have to stand at
  // that height.
  if (mount === 'wall') plane.position.z = new THREE.Box3().setFromObject(object).min.z;
  else plane.rotation.x = -Math.PI / 2;
  return plane;
}

/** Keeps the lamp to the left of the camera. */
function rotateWithCamera(light: Light, turn: number): Light {
  const up = new THREE.Vector3(0, 1, 0);
  const from = new THREE.Vector3(...light.lamp.from).applyAxisAngle(up, turn).toArray();
  return { ...light, lamp: { ...light.lamp, from } };
}

/**
 * A unit vector from the product to the camera. Without turn and tilt it is (0, 0, 1), so products
 * face positive z.
 */
const directionOf = (turn: number, tilt: number) =>
  new THREE.Vector3(
    Math.sin(turn) * Math.cos(tilt),
    Math.sin(tilt),
    Math.cos(turn) * Math.cos(tilt),
  );

/** Fits all points into the given share of the image. */
function createFramingCamera(
  points: THREE.Vector3[],
  turn: number,
  tilt: number,
  coverage: number,
) {
  const camera = new THREE.PerspectiveCamera(20, 1, 0.01, 100);
  const target = new THREE.Box3().setFromPoints(points).getCenter(new THREE.Vector3());
  const [right, up, projected] = [new THREE.Vector3(), new THREE.Vector3(), new THREE.Vector3()];
  let distance = 6;
  // Moving the camera changes the perspective and thus the outline, so the fit is repeated and
  // gets closer with each step.
  for (let step = 0; step < 8; step++) {
    camera.position.copy(target).addScaledVector(directionOf(turn, tilt), distance);
    camera.lookAt(target);
    camera.updateMatrixWorld(true);
    const frame = new THREE.Box3();
    for (const point of points) frame.expandByPoint(projected.copy(point).project(camera));
    // Half the height of the view at the target. It converts projected units, which run from -1 to
    // 1, into scene units: at distance 6 it is about 1.06.
    const half = distance * Math.tan((camera.fov * Math.PI) / 360);
    camera.matrixWorld.extractBasis(right, up, new THREE.Vector3());
    // The centre and the size share one scratch vector, so the centre must be used before the size
    // is read.
    const middle = frame.getCenter(projected);
    target.addScaledVector(right, middle.x * half).addScaledVector(up, middle.y * half);
    const size = frame.getSize(projected);
    // An outline 1.2 wide fills 0.6 of the image. For a coverage of 0.8 the distance shrinks by
    // 0.75, from 6 to 4.5.
    distance *= Math.max(size.x, size.y) / 2 / coverage;
  }
  return camera;
}

/** Keeps the distance constant during a turn, so that the product fits from every side. */
function createOrbitCamera(points: THREE.Vector3[], turn: number, tilt: number) {
  const camera = new THREE.PerspectiveCamera(20, 1, 0.01, 100);
  const middle = new THREE.Box3().setFromPoints(points).getCenter(new THREE.Vector3());
  // The radius around the vertical axis, which is the same for every turn.
  const widest = Math.max(...points.map(({ x, z }) => Math.hypot(x - middle.x, z - middle.z)));
  const tallest = Math.max(...points.map(({ y }) => y)) - middle.y;
  const distance = Math.max(widest, tallest) / 0.82 / Math.tan((camera.fov * Math.PI) / 360);
  // The extra distance makes up for parts that come nearer to the camera during the turn and look
  // larger.
  camera.position.copy(middle).addScaledVector(directionOf(turn, tilt), distance + widest * 0.6);
  camera.lookAt(middle);
  return camera;
}

function pointsOf(object: THREE.Group) {
  return object.children.flatMap((child) => {
    if (!(child instanceof THREE.Mesh)) return [];
    const corners = child.geometry.getAttribute('position');
    // Takes every nth vertex to keep the framing fast: 10000 vertices give a step of 3 and 3333
    // points. A mesh yields fewer than 6000.
    const step = Math.max(1, Math.floor(corners.count / 3000));
    return Array.from({ length: Math.floor(corners.count / step) }, (_, index) =>
      new THREE.Vector3().fromBufferAttribute(corners, index * step),
    );
  });
}

function detailPointsOf(
  object: THREE.Group,
  { detail = [0.65, 0.65, 0.9], detailScale = 0.5 }: ProductModel,
) {
  // The detail is given in fractions of the bounding box, by default to the right, above the
  // middle and near the front.
  const bounds = new THREE.Box3().setFromObject(object);
  const size = bounds.getSize(new THREE.Vector3());
  const centre = size
    .clone()
    .multiply(new THREE.Vector3(...detail))
    .add(bounds.min);
  // For a longest side of 2 and the default scale, the radius is 0.5. The four points form a cross
  // that stands for the area to show.
  const radius = (Math.max(...size.toArray()) * detailScale) / 2;
  return [-radius, radius].flatMap((out) => [
    centre.clone().add(new THREE.Vector3(out, 0, 0)),
    centre.clone().add(new THREE.Vector3(0, out, 0)),
  ]);
}
