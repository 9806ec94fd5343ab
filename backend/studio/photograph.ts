/*
 * Renders a scene to a canvas by averaging many renders, each with its two shadow-casting lights
 * and its pixel grid moved a little. Each pass draws the scene into a half-float frame, then adds
 * its share to a float sum; a last quad tone-maps that sum onto the canvas. The renderer, the
 * surroundings and both quads are made once on load and shared by all calls. The returned canvas
 * belongs to that renderer, so a later call draws over it: copy or encode the picture first.
 */
import * as THREE from 'three';
import { RoomEnvironment } from 'three/examples/jsm/environments/RoomEnvironment.js';
import { FullScreenQuad } from 'three/examples/jsm/postprocessing/Pass.js';

/** A lamp as wide as a window: `spread` is how far its light comes from, in radians. */
export interface Lamp {
  /**
   * A direction from the subject towards the lamp; its length doesn't matter, because `within`
   * normalizes it. It must not point straight up or down, or the cross product there is zero and
   * the spread is lost.
   */
  from: [x: number, y: number, z: number];
  colour: string;
  strength: number;
  spread: number;
}

export interface Light {
  lamp: Lamp;
  /** Light from everywhere above, and what walls and floor throw back. */
  sky: { colour: string; strength: number };
  bounce: number;
}

export interface Shot {
  scene: THREE.Scene;
  camera: THREE.PerspectiveCamera;
  /** What the light has to reach. */
  reach: THREE.Sphere;
  light: Light;
  width: number;
  height: number;
  /** Shows where the scene is empty. */
  ground: string;
  samples: number;
  exposure?: number;
}

/**
 * The drawing buffer is preserved so that the pixels can still be read after `photograph` has
 * returned.
 */
const renderer = new THREE.WebGLRenderer({ alpha: true, preserveDrawingBuffer: true });
renderer.shadowMap.enabled = true;
// Hard-edged shadows are enough here, since softness comes from averaging many of them.
renderer.shadowMap.type = THREE.BasicShadowMap;
renderer.toneMapping = THREE.NeutralToneMapping;
// Alpha 0 marks where nothing was drawn; the summed alpha later tells how much of a pixel the
// scene covers.
renderer.setClearColor('#000', 0);

const surroundings = new THREE.PMREMGenerator(renderer).fromScene(
  new RoomEnvironment(),
  0.04,
).texture;

/**
 * Adds a frame to what the target already holds, alpha included. Values are capped at 12 first, so
 * one glaring pixel can't dominate: with 64 samples a 40 counts as 12 / 64 = 0.1875.
 */
const adding = new FullScreenQuad(
  new THREE.ShaderMaterial({
    uniforms: { frame: { value: null }, share: { value: 1 } },
    vertexShader:
      'varying vec2 at; void main() { at = uv; gl_Position = vec4(position.xy, 0., 1.); }',
    fragmentShader:
      'uniform sampler2D frame; uniform float share; varying vec2 at; void main() { gl_FragColor = min(texture2D(frame, at), 12.) * share; }',
    blending: THREE.CustomBlending,
    blendSrc: THREE.OneFactor,
    blendDst: THREE.OneFactor,
    depthTest: false,
    depthWrite: false,
  }),
);

/**
 * Dividing by alpha restores the colour of partly covered pixels: covered in half the samples by
 * light of 0.8, a pixel sums to 0.4 with alpha 0.5, which gives 0.8 again. The ground is mixed in
 * after tone mapping, so exposure doesn't change it.
 */
const developing = new FullScreenQuad(
  new THREE.ShaderMaterial({
    uniforms: { sum: { value: null }, ground: { value: new THREE.Color() } },
    vertexShader:
      'varying vec2 at; void main() { at = uv; gl_Position = vec4(position.xy, 0., 1.); }',
    fragmentShader: `
      uniform sampler2D sum;
      uniform vec3 ground;
      varying vec2 at;
      void main() {
        vec4 light = texture2D(sum, at);
        gl_FragColor = vec4(light.rgb / max(light.a, 0.001), 1.0);
        #include <tonemapping_fragment>
        gl_FragColor.rgb = mix(ground, gl_FragColor.rgb, min(light.a, 1.0));
        #include <colorspace_fragment>
      }`,
    depthTest: false,
  }),
);

/**
 * Takes one picture many times, each with the light from a slightly different place, and lays them
 * over each other: that gives the soft shadows and the dark corners of a real room.
 */
export function photograph(shot: Shot): HTMLCanvasElement {
  const { scene, camera, reach, light, width, height, samples } = shot;
  renderer.setSize(width, height, false);
  renderer.toneMappingExposure = shot.exposure ?? 1;
  const frame = new THREE.WebGLRenderTarget(width, height, { type: THREE.HalfFloatType });
  const sum = new THREE.WebGLRenderTarget(width, height, {
    type: THREE.FloatType,
    depthBuffer: false,
  });
  // The environment stays on the scene after the call; only the lights and their targets are taken
  // out again.
  scene.environment = surroundings;
  scene.environmentIntensity = light.bounce;
  const [lamp, sky] = [shining(light.lamp.colour, reach), shining(light.sky.colour, reach)];
  // The targets have to be in the scene too, or their world matrices aren't updated when `aim`
  // moves them.
  scene.add(lamp, lamp.target, sky, sky.target);
  // Each sample gets the full strength, because the share of 1 / samples does the averaging.
  lamp.intensity = light.lamp.strength;

  renderer.setRenderTarget(sum);
  renderer.clear();
  renderer.autoClear = true;
  for (let sample = 0; sample < samples; sample++) {
    const [a, b] = spot(sample);
    aim(lamp, within(light.lamp, a, b), reach);
    // Even steps in height spread the directions evenly over the half sphere. With 4 samples the
    // heights are 0.125, 0.375, 0.625 and 0.875; `aim` gets at least 0.06, which keeps the light
    // above the horizon.
    const up = (sample + 0.5) / samples;
    const [turn, flat] = [2 * Math.PI * a, Math.sqrt(1 - up * up)];
    aim(
      sky,
      new THREE.Vector3(flat * Math.cos(turn), Math.max(up, 0.06), flat * Math.sin(turn)),
      reach,
    );
    sky.intensity = light.sky.strength;
    // Shifts the picture by at most half a pixel each way, which smooths edges once averaged.
    // Sample 0 has a = b = 0.5 and so no shift. The call also sets the camera's aspect and updates
    // its projection.
    camera.setViewOffset(width, height, b - 0.5, ((a * 7) % 1) - 0.5, width, height);
    renderer.setRenderTarget(frame);
    renderer.render(scene, camera);
    renderer.setRenderTarget(sum);
    // Without this the sum would be cleared before each addition. It goes back on afterwards,
    // because the next frame has to start empty.
    renderer.autoClear = false;
    const adder = adding.material as THREE.ShaderMaterial;
    adder.uniforms.frame!.value = frame.texture;
    adder.uniforms.share!.value = 1 / samples;
    adding.render(renderer);
    renderer.autoClear = true;
  }

  renderer.setRenderTarget(null);
  const developer = developing.material as THREE.ShaderMaterial;
  developer.uniforms.sum!.value = sum.texture;
  developer.uniforms.ground!.value.set(shot.ground);
  developing.render(renderer);
  scene.remove(lamp, lamp.target, sky, sky.target);
  for (const used of [frame, sum, lamp.shadow, sky.shadow]) used.dispose();
  return renderer.domElement;
}

/** The next of many points spread evenly over the unit square. */
const spot = (index: number): [number, number] => [
  (0.5 + index * 0.7548776662466927) % 1,
  (0.5 + index * 0.5698402909980532) % 1,
];

function within({ from, spread }: Lamp, a: number, b: number) {
  const middle = new THREE.Vector3(...from).normalize();
  const right = new THREE.Vector3(0, 1, 0).cross(middle).normalize();
  const up = middle.clone().cross(right);
  // The square root keeps the points even over the disc: a = 0.25 lands at half the radius, inside
  // which lies a quarter of the area.
  const [radius, turn] = [Math.sqrt(a) * Math.tan(spread), 2 * Math.PI * b];
  return middle
    .addScaledVector(right, radius * Math.cos(turn))
    .addScaledVector(up, radius * Math.sin(turn))
    .normalize();
}

function shining(colour: string, reach: THREE.Sphere) {
  const lamp = new THREE.DirectionalLight(colour);
  lamp.castShadow = true;
  // Wider scenes get a larger map, so that a shadow texel doesn't grow too coarse.
  lamp.shadow.mapSize.setScalar(reach.radius > 4 ? 2048 : 1024);
  const { camera } = lamp.shadow;
  camera.left = camera.bottom = -reach.radius * 1.02;
  camera.right = camera.top = reach.radius * 1.02;
  // `aim` puts the light three radii from the centre, so the sphere lies two to four radii away,
  // well between near and far. For a radius of 2 that is 4 to 8 within 1 to 32.
  camera.near = reach.radius * 0.5;
  camera.far = reach.radius * 16;
  lamp.shadow.normalBias = reach.radius * 0.004;
  lamp.shadow.bias = -0.0004;
  return lamp;
}

function aim(lamp: THREE.DirectionalLight, from: THREE.Vector3, reach: THREE.Sphere) {
  lamp.target.position.copy(reach.center);
  lamp.position.copy(reach.center).addScaledVector(from, reach.radius * 3);
}
