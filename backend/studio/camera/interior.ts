/*
 * Photographs the rooms. Each exported function only chooses a camera position, a target and a
 * lens, and renderView builds the scene for them. The room itself comes from the scene cache, so
 * frames of the same room reuse its merged meshes.
 */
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

export const renderRoom = ({ format, ...shot }: Shot & { format: ImageFormat }) =>
  renderView(shot, rooms[shot.room]!.cameraViews[format]);

/**
 * A corner names its room and its own two camera points, while the lens is the same for all
 * corners.
 */
export function renderCorner({ name, ...shot }: Omit<Shot, 'room'> & { name: string }) {
  const [room, from, to] = corners[name]!;
  return renderView({ ...shot, room }, { from, to, lens });
}

/** A slow walk into the room. `progress` runs from 0 to 1. */
export function renderWalkthroughFrame({ progress, ...shot }: Shot & { progress: number }) {
  // The walk starts 0.9 to the side of the tall view and ends in line with it, 1.3 further in and
  // 0.1 lower.
  const { from, to, lens } = rooms[shot.room]!.cameraViews.tall;
  const distance = THREE.MathUtils.smoothstep(progress, 0, 1);
  return renderView(shot, {
    from: [from[0] - 0.9 * (1 - distance), from[1] - 0.1 * distance, from[2] - 1.3 * distance],
    to: [to[0], to[1] - 0.2 * distance, to[2]],
    lens,
  });
}

/**
 * Starts with the same view as the room’s wide image, so that the video can replace it seamlessly.
 */
export function renderZoomFrame({ progress, ...shot }: Shot & { progress: number }) {
  const { from, to, lens } = rooms[shot.room]!.cameraViews.wide;
  // Covers 22% of the way to the target: from 5 towards 0, the camera stops at 3.9.
  const distance = 0.22 * THREE.MathUtils.smoothstep(progress, 0, 1);
  const [x, y, z] = from.map((start, axis) => start + (to[axis]! - start) * distance);
  return renderView(shot, { from: [x!, y!, z!], to, lens });
}

function renderView({ room, size, layers }: Shot, { from, to, lens }: CameraView) {
  const { create, light, brightness } = rooms[room]!;
  const camera = new THREE.PerspectiveCamera(lens, size[0] / size[1], 0.1, 40);
  camera.position.set(...from);
  // Needs the position set above, as it turns the camera from where it stands.
  camera.lookAt(...to);
  return renderImage({
    scene: new THREE.Scene().add(getCachedScene(room, create)),
    camera,
    light,
    brightness,
    bounds: new THREE.Sphere(new THREE.Vector3(0.6, 1.2, 0.4), 5.2),
    size,
    layers,
  });
}
