import * as THREE from 'three';
import { rooms, type ImageFormat, type CameraView } from '../rooms';
import { corners, lens } from '../rooms/corners';
import { renderImage } from './renderImage';
import { getCachedScene } from './cachedScene';

interface Shot {
  room: string;
  size: [width: number, height: number];
  layers: number;
}

export const photographRoom = ({ cut, ...shot }: Shot & { cut: ImageFormat }) =>
  shoot(shot, rooms[shot.room]!.cameraViews[cut]);

export function photographCorner({ name, ...shot }: Omit<Shot, 'room'> & { name: string }) {
  const [room, from, to] = corners[name]!;
  return shoot({ ...shot, room }, { from, to, lens });
}

/** One picture of many on a slow walk into the room; `share` is how far it has come. */
export function photographWalk({ share, ...shot }: Shot & { share: number }) {
  const { from, to, lens } = rooms[shot.room]!.cameraViews.tall;
  const come = gently(share);
  return shoot(shot, {
    from: [from[0] - 0.9 * (1 - come), from[1] - 0.1 * come, from[2] - 1.3 * come],
    to: [to[0], to[1] - 0.2 * come, to[2]],
    lens,
  });
}

/** The room's wide picture, and then a step nearer: the film can take the picture's place unseen. */
export function photographStep({ share, ...shot }: Shot & { share: number }) {
  const { from, to, lens } = rooms[shot.room]!.cameraViews.wide;
  const come = 0.22 * gently(share);
  const [x, y, z] = from.map((start, axis) => start + (to[axis]! - start) * come);
  return shoot(shot, { from: [x!, y!, z!], to, lens });
}

/** Starts and ends slowly. */
const gently = (share: number) => share * share * (3 - 2 * share);

function shoot({ room, size, layers }: Shot, { from, to, lens }: CameraView) {
  const { things, light, brightness } = rooms[room]!;
  const camera = new THREE.PerspectiveCamera(lens, size[0] / size[1], 0.1, 40);
  camera.position.set(...from);
  camera.lookAt(...to);
  return renderImage({
    scene: new THREE.Scene().add(getCachedScene(room, things)),
    camera,
    light,
    brightness,
    reach: new THREE.Sphere(new THREE.Vector3(0.6, 1.2, 0.4), 5.2),
    size,
    layers,
  });
}
