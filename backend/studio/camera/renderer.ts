import * as THREE from 'three';
import { RoomEnvironment } from 'three/examples/jsm/environments/RoomEnvironment.js';
import { FullScreenQuad } from 'three/examples/jsm/postprocessing/Pass.js';

const renderer = new THREE.WebGLRenderer({ alpha: true, preserveDrawingBuffer: true });
renderer.shadowMap.enabled = true;
renderer.shadowMap.type = THREE.BasicShadowMap;
renderer.toneMapping = THREE.NeutralToneMapping;
renderer.setClearColor('#000', 0);

/** What shines back from metal and glaze. */
export const environmentMap = new THREE.PMREMGenerator(renderer).fromScene(
  new RoomEnvironment(),
  0.04,
).texture;

/** Collects the layers of one picture and makes it from their mean. */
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
    add(scene: THREE.Scene, camera: THREE.Camera, share: number) {
      renderer.setRenderTarget(layer);
      renderer.render(scene, camera);
      renderer.setRenderTarget(sum);
      renderer.autoClear = false;
      paint(adding, { layer: layer.texture, share });
      renderer.autoClear = true;
    },
    develop(ground: string, brightness: number) {
      renderer.setRenderTarget(null);
      renderer.toneMappingExposure = brightness;
      paint(developing, { sum: sum.texture, ground: new THREE.Color(ground) });
      layer.dispose();
      sum.dispose();
      return renderer.domElement;
    },
  };
}

const overAll = (material: THREE.ShaderMaterialParameters) =>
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

const adding = overAll({
  uniforms: { layer: { value: null }, share: { value: 1 } },
  fragmentShader: `
    uniform sampler2D layer;
    uniform float share;
    varying vec2 at;
    void main() {
      gl_FragColor = min(texture2D(layer, at), 12.0) * share;
    }`,
  blending: THREE.CustomBlending,
  blendSrc: THREE.OneFactor,
  blendDst: THREE.OneFactor,
});

const developing = overAll({
  uniforms: { sum: { value: null }, ground: { value: null } },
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
});

const quad = new FullScreenQuad();

function paint(material: THREE.ShaderMaterial, values: Record<string, unknown>) {
  for (const [name, value] of Object.entries(values)) material.uniforms[name]!.value = value;
  quad.material = material;
  quad.render(renderer);
}
