/*
 * Patches three's shadow material as it compiles: the vertex shader passes on the surface normal,
 * and the fragment shader gets another `getShadowMask`. Both replacements search for exact text in
 * three's shaders, and `replace` changes nothing when that text is absent.
 */
import * as THREE from 'three';

/**
 * Weighs shadows by the intensity and angle of each light. The built-in shadow material darkens
 * equally for all lights, however faint.
 */
export const shadowMaterial = new THREE.ShadowMaterial({ color: '#33261a', opacity: 0.6 });

shadowMaterial.onBeforeCompile = (shader) => {
  shader.vertexShader = shader.vertexShader
    .replace('void main() {', 'varying vec3 surfaceNormal;\nvoid main() {')
    .replace(
      '#include <shadowmap_vertex>',
      '#include <shadowmap_vertex>\nsurfaceNormal = transformedNormal;',
    );
  shader.fragmentShader = shader.fragmentShader.replace(
    '#include <shadowmask_pars_fragment>',
    shadowMaskChunk,
  );
};

/**
 * Returns the share of light that arrives. With strengths 3 and 1, blocking the stronger lamp
 * leaves 1/4, blocking the weaker 3/4. The tiny starting values give 1, no shadow, where no lamp
 * reaches.
 */
const shadowMaskChunk = `
varying vec3 surfaceNormal;
float getShadowMask() {
  float total = 0.0001;
  float received = 0.0001;
  #if NUM_DIR_LIGHT_SHADOWS > 0
  DirectionalLightShadow lamp;
  float strength;
  #pragma unroll_loop_start
  for ( int i = 0; i < NUM_DIR_LIGHT_SHADOWS; i ++ ) {
    lamp = directionalLightShadows[ i ];
    strength = directionalLights[ i ].color.g * max( 0.0, dot( directionalLights[ i ].direction, normalize( surfaceNormal ) ) );
    total += strength;
    received += strength * getShadow( directionalShadowMap[ i ], lamp.shadowMapSize, lamp.shadowIntensity, lamp.shadowBias, lamp.shadowRadius, vDirectionalShadowCoord[ i ] );
  }
  #pragma unroll_loop_end
  #endif
  return received / total;
}`;
