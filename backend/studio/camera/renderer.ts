/*
 * Renders a scene repeatedly and averages the results in floating point on the GPU. One WebGL
 * renderer, its canvas and one full-screen quad serve everything here. `createAccumulator` sizes
 * the canvas and clears the sum, each `add` draws one layer and blends it into that sum, and
 * `develop` turns the sum into the finished canvas. As the canvas is shared, use or copy its
 * picture before the next accumulator resizes it.
 */
import * as THREE from 'three';
import { RoomEnvironment } from 'three/examples/jsm/environments/RoomEnvironment.js';
import { FullScreenQuad } from 'three/examples/jsm/postprocessing/Pass.js';

const renderer = new THREE.WebGLRenderer({ alpha: true, preserveDrawingBuffer: true });
renderer.shadowMap.enabled = true;
renderer.shadowMap.type = THREE.BasicShadowMap;
renderer.toneMapping = THREE.NeutralToneMapping;
renderer.setClearColor('#000', 0);

/** Reflections on metal and glaze. */
export const environmentMap = new THREE.PMREMGenerator(renderer).fromScene(
  new RoomEnvironment(),
  0.04,
).texture;

/** Averages the samples of an image. */
export function createAccumulator(width: number, height: number) {
  renderer.setSize(width, height, false);
  const layer = new THREE.WebGLRenderTarget(width, height, { type: THREE.HalfFloatType });
  const sum = new THREE.WebGLRenderTarget(width, height, {
    type: THREE.FloatType,
    depthBuffer: false,
  });
  renderer.setRenderTarget(sum);
  renderer.clear();

  return {
    add(scene: THREE.Scene, camera: THREE.Camera, weight: number) {
      renderer.setRenderTarget(layer);
      renderer.render(scene, camera);
      renderer.setRenderTarget(sum);
      // The quad goes through the same renderer, which would otherwise clear the sum before
      // drawing and keep only the latest layer.
      renderer.autoClear = false;
      drawFullScreen(addLayerMaterial, { layer: layer.texture, weight });
      renderer.autoClear = true;
    },
    develop(backgroundColor: string, brightness: number) {
      // Three tone maps built-in materials only when drawing to the canvas, so the layers stay
      // linear and are tone mapped once, here.
      renderer.setRenderTarget(null);
      renderer.toneMappingExposure = brightness;
      drawFullScreen(developMaterial, {
        sum: sum.texture,
        background: new THREE.Color(backgroundColor),
      });
      layer.dispose();
      sum.dispose();
      return renderer.domElement;
    },
  };
}

const createFullScreenMaterial = (material: THREE.ShaderMaterialParameters) =>
  new THREE.ShaderMaterial({
    vertexShader: `
      varying vec2 at;
      void main() {
        at = uv;
        gl_Position = vec4(position.xy, 0.0, 1.0);
      }`,
    depthTest: false,
    depthWrite: false,
    ...material,
  });

/**
 * Adds to what the sum already holds. The cap limits very bright sparkles: with a weight of 1/28,
 * one layer adds at most 12/28, about 0.43.
 */
const addLayerMaterial = createFullScreenMaterial({
  uniforms: { layer: { value: null }, weight: { value: 1 } },
  fragmentShader: `
    uniform sampler2D layer;
    uniform float weight;
    varying vec2 at;
    void main() {
      gl_FragColor = min(texture2D(layer, at), 12.0) * weight;
    }`,
  blending: THREE.CustomBlending,
  blendSrc: THREE.OneFactor,
  blendDst: THREE.OneFactor,
});

/**
 * Alpha is the share of layers that hit something. An edge with a sum of 0.4 and an alpha of 0.5
 * gets back its full 0.8, is tone mapped, then mixed half and half with the background, which thus
 * skips tone mapping.
 */
const developMaterial = createFullScreenMaterial({
  uniforms: { sum: { value: null }, background: { value: null } },
  fragmentShader: `
    uniform sampler2D sum;
    uniform vec3 background;
    varying vec2 at;
    void main() {
      vec4 light = texture2D(sum, at);
      gl_FragColor = vec4(light.rgb / max(light.a, 0.001), 1.0);
      #include <tonemapping_fragment>
      gl_FragColor.rgb = mix(background, gl_FragColor.rgb, min(light.a, 1.0));
      #include <colorspace_fragment>
    }`,
});

const quad = new FullScreenQuad();

function drawFullScreen(material: THREE.ShaderMaterial, values: Record<string, unknown>) {
  for (const [name, value] of Object.entries(values)) material.uniforms[name]!.value = value;
  quad.material = material;
  quad.render(renderer);
}
