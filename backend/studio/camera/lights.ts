import * as THREE from 'three';

/** A lamp as wide as a window: `spread` is how far apart its light comes from, in radians. */
interface Lamp {
  from: [x: number, y: number, z: number];
  colour: string;
  strength: number;
  spread: number;
}

export interface Light {
  lamp: Lamp;
  /** The light that comes from everywhere above. */
  sky: { colour: string; strength: number };
  /** What walls and floor throw back. */
  bounce: number;
}

/** Lamp and sky as two thin rays that stand elsewhere for each layer of the picture. */
export function createLights({ lamp, sky }: Light, reach: THREE.Sphere) {
  const [lampRay, skyRay] = [ray(lamp, reach), ray(sky, reach)];
  return {
    group: new THREE.Group().add(lampRay, lampRay.target, skyRay, skyRay.target),
    aim(layer: number, layers: number) {
      const [a, b] = samplePoint(layer);
      aim(lampRay, withinLamp(lamp, a, b), reach);
      aim(skyRay, onSky((layer + 0.5) / layers, a), reach);
    },
    dispose() {
      lampRay.dispose();
      skyRay.dispose();
    },
  };
}

/** The next of many points spread evenly over the unit square. */
export const samplePoint = (index: number): [number, number] => [
  (0.5 + index * 0.7548776662466927) % 1,
  (0.5 + index * 0.5698402909980532) % 1,
];

function withinLamp({ from, spread }: Lamp, a: number, b: number) {
  const middle = new THREE.Vector3(...from).normalize();
  const right = new THREE.Vector3(0, 1, 0).cross(middle).normalize();
  const up = middle.clone().cross(right);
  const [radius, turn] = [Math.sqrt(a) * Math.tan(spread), 2 * Math.PI * b];
  return middle
    .addScaledVector(right, radius * Math.cos(turn))
    .addScaledVector(up, radius * Math.sin(turn))
    .normalize();
}

function onSky(height: number, around: number) {
  const [turn, flat] = [2 * Math.PI * around, Math.sqrt(1 - height * height)];
  return new THREE.Vector3(flat * Math.cos(turn), Math.max(height, 0.06), flat * Math.sin(turn));
}

function ray({ colour, strength }: { colour: string; strength: number }, reach: THREE.Sphere) {
  const light = new THREE.DirectionalLight(colour, strength);
  light.castShadow = true;
  const { camera, mapSize } = light.shadow;
  const isRoom = reach.radius > 4;
  mapSize.setScalar(isRoom ? 2048 : 1024);
  camera.left = camera.bottom = -reach.radius * 1.02;
  camera.right = camera.top = reach.radius * 1.02;
  camera.near = reach.radius * 0.5;
  camera.far = reach.radius * 16;
  light.shadow.normalBias = reach.radius * 0.004;
  light.shadow.bias = -0.0004;
  return light;
}

function aim(light: THREE.DirectionalLight, from: THREE.Vector3, reach: THREE.Sphere) {
  light.target.position.copy(reach.center);
  light.position.copy(reach.center).addScaledVector(from, reach.radius * 3);
}
