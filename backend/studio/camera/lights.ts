/*
 * Provides the lights for renders that are made of many samples. Each sample aims both lights in a
 * new direction, so their hard shadows average to soft ones. The caller adds the group to the
 * scene, aims before each sample and disposes at the end.
 */
import * as THREE from 'three';

/** An area light. `spread` is its angular radius in radians. */
interface Lamp {
  /**
   * Only the direction counts, as it is normalized. It must not be vertical, or the lamp would
   * lose its spread.
   */
  from: [x: number, y: number, z: number];
  colour: string;
  strength: number;
  spread: number;
}

export interface Light {
  lamp: Lamp;
  /** Ambient light from above. */
  sky: { colour: string; strength: number };
  /** Intensity of the indirect light. */
  bounce: number;
}

/**
 * Simulates an area light and the sky with two directional lights that change direction for every
 * sample.
 */
export function createLights({ lamp, sky }: Light, bounds: THREE.Sphere) {
  const [lampLight, skyLight] = [createLight(lamp, bounds), createLight(sky, bounds)];
  // The targets belong to the group because three.js updates their world positions only as part of
  // the scene.
  return {
    group: new THREE.Group().add(lampLight, lampLight.target, skyLight, skyLight.target),
    aim(layer: number, layers: number) {
      const [a, b] = samplePoint(layer);
      aim(lampLight, directionInLamp(lamp, a, b), bounds);
      // The sky's height rises evenly with the samples: 4 layers give 0.125, 0.375, 0.625 and
      // 0.875.
      aim(skyLight, directionInSky((layer + 0.5) / layers, a), bounds);
    },
    dispose() {
      lampLight.dispose();
      skyLight.dispose();
    },
  };
}

/** A low-discrepancy sequence in the unit square. */
export const samplePoint = (index: number): [number, number] => [
  (0.5 + index * 0.7548776662466927) % 1,
  (0.5 + index * 0.5698402909980532) % 1,
];

function directionInLamp({ from, spread }: Lamp, a: number, b: number) {
  const middle = new THREE.Vector3(...from).normalize();
  const right = new THREE.Vector3(0, 1, 0).cross(middle).normalize();
  const up = middle.clone().cross(right);
  // The square root spreads the samples evenly over the disc: a quarter of them fall within half
  // the radius.
  const [radius, angle] = [Math.sqrt(a) * Math.tan(spread), 2 * Math.PI * b];
  return middle
    .addScaledVector(right, radius * Math.cos(angle))
    .addScaledVector(up, radius * Math.sin(angle))
    .normalize();
}

/**
 * Even steps in height cover equal areas of a hemisphere. The minimum of 0.06 avoids light that
 * runs along the floor.
 */
function directionInSky(height: number, around: number) {
  const [angle, horizontal] = [2 * Math.PI * around, Math.sqrt(1 - height * height)];
  return new THREE.Vector3(
    horizontal * Math.cos(angle),
    Math.max(height, 0.06),
    horizontal * Math.sin(angle),
  );
}

function createLight(
  { colour, strength }: { colour: string; strength: number },
  bounds: THREE.Sphere,
) {
  const light = new THREE.DirectionalLight(colour, strength);
  light.castShadow = true;
  const { camera, mapSize } = light.shadow;
  const isRoom = bounds.radius > 4;
  mapSize.setScalar(isRoom ? 2048 : 1024);
  camera.left = camera.bottom = -bounds.radius * 1.02;
  camera.right = camera.top = bounds.radius * 1.02;
  // The light stands 3 radii from the centre, so the sphere lies between 2 and 4 radii, well
  // within this range.
  camera.near = bounds.radius * 0.5;
  camera.far = bounds.radius * 16;
  light.shadow.normalBias = bounds.radius * 0.004;
  light.shadow.bias = -0.0004;
  return light;
}

function aim(light: THREE.DirectionalLight, from: THREE.Vector3, bounds: THREE.Sphere) {
  light.target.position.copy(bounds.center);
  light.position.copy(bounds.center).addScaledVector(from, bounds.radius * 3);
}
