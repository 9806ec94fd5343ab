import type * as THREE from 'three';
import { createAccumulator, environmentMap } from './renderer';
import { createLights, samplePoint, type Light } from './lights';

export interface Shot {
  scene: THREE.Scene;
  camera: THREE.PerspectiveCamera;
  light: Light;
  /** The area that needs light and shadows. */
  bounds: THREE.Sphere;
  size: [width: number, height: number];
  layers: number;
  brightness?: number;
}

/** The background of all product images. */
const backgroundColor = '#f4f2ee';

/**
 * Averages many samples with slightly different light directions, for soft shadows and ambient
 * occlusion.
 */
export function renderImage({ scene, camera, light, bounds, size, layers, brightness = 1 }: Shot) {
  const accumulator = createAccumulator(...size);
  const lights = createLights(light, bounds);
  scene.add(lights.group);
  scene.environment = environmentMap;
  scene.environmentIntensity = light.bounce;

  for (let layer = 0; layer < layers; layer++) {
    lights.aim(layer, layers);
    // Subpixel offsets for anti-aliasing.
    const [right, down] = samplePoint(layer + 1);
    camera.setViewOffset(...size, right - 0.5, down - 0.5, ...size);
    accumulator.add(scene, camera, 1 / layers);
  }

  scene.remove(lights.group);
  lights.dispose();
  return accumulator.develop(backgroundColor, brightness);
}
