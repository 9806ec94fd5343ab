import type * as THREE from 'three';
import { createAccumulator, environmentMap } from './renderer';
import { createLights, samplePoint, type Light } from './lights';

export interface Shot {
  scene: THREE.Scene;
  camera: THREE.PerspectiveCamera;
  light: Light;
  /** What the light has to reach. */
  reach: THREE.Sphere;
  size: [width: number, height: number];
  layers: number;
  /** 1 unless told. */
  brightness?: number;
}

/** The warm off-white under every product. */
const ground = '#f4f2ee';

/**
 * Takes one picture many times, each with the light from a slightly different place, and lays them
 * over each other: that gives the soft shadows and the dark corners of a real room.
 */
export function renderImage({ scene, camera, light, reach, size, layers, brightness = 1 }: Shot) {
  const picture = createAccumulator(...size);
  const lights = createLights(light, reach);
  scene.add(lights.group);
  scene.environment = environmentMap;
  scene.environmentIntensity = light.bounce;

  for (let layer = 0; layer < layers; layer++) {
    lights.aim(layer, layers);
    // A shift by less than a pixel smooths the edges.
    const [right, down] = samplePoint(layer + 1);
    camera.setViewOffset(...size, right - 0.5, down - 0.5, ...size);
    picture.add(scene, camera, 1 / layers);
  }

  scene.remove(lights.group);
  lights.dispose();
  return picture.develop(ground, brightness);
}
