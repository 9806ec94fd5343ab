import * as THREE from 'three';

/**
 * A floor or wall that shows only the light it misses. The library's own shadow material darkens as
 * much for a faint slanting light as for a strong one from above; here each counts by what it gives.
 */
export const shadowMaterial = new THREE.ShadowMaterial({ color: '#33261a', opacity: 0.6 });

shadowMaterial.onBeforeCompile = (shader) => {
  shader.vertexShader = shader.vertexShader
    .replace('void main() {', 'varying vec3 facing;\nvoid main() {')
    .replace(
      '#include <shadowmap_vertex>',
      '#include <shadowmap_vertex>\nfacing = transformedNormal;',
    );
  shader.fragmentShader = shader.fragmentShader.replace(
    '#include <shadowmask_pars_fragment>',
    mask,
  );
};

const mask = `
varying vec3 facing;
float getShadowMask() {
  float given = 0.0001;
  float arrived = 0.0001;
  #if NUM_DIR_LIGHT_SHADOWS > 0
  DirectionalLightShadow lamp;
  float strength;
  #pragma unroll_loop_start
  for ( int i = 0; i < NUM_DIR_LIGHT_SHADOWS; i ++ ) {
    lamp = directionalLightShadows[ i ];
    strength = directionalLights[ i ].color.g * max( 0.0, dot( directionalLights[ i ].direction, normalize( facing ) ) );
    given += strength;
    arrived += strength * getShadow( directionalShadowMap[ i ], lamp.shadowMapSize, lamp.shadowIntensity, lamp.shadowBias, lamp.shadowRadius, vDirectionalShadowCoord[ i ] );
  }
  #pragma unroll_loop_end
  #endif
  return arrived / given;
}`;
