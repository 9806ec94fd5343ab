import * as THREE from 'three';
import { mergeGeometries, mergeVertices } from 'three/examples/jsm/utils/BufferGeometryUtils.js';

let cached = { name: '', object: new THREE.Group() };

/** Caches the last scene, as consecutive jobs usually share it. */
export function getCachedScene(name: string, create: () => THREE.Object3D): THREE.Group {
  if (name !== cached.name) {
    cached.object.traverse((child) => child instanceof THREE.Mesh && child.geometry.dispose());
    cached = { name, object: mergeByMaterial(create()) };
  }
  return cached.object;
}

/**
 * Merges meshes with the same material. A room has thousands of parts that are drawn for every
 * sample, so fewer draw calls and vertices make a big difference without a GPU.
 */
function mergeByMaterial(object: THREE.Object3D): THREE.Group {
  object.updateMatrixWorld(true);
  const geometries = new Map<THREE.Material, THREE.BufferGeometry[]>();
  const lights: THREE.Object3D[] = [];
  object.traverse((child) => {
    if (child instanceof THREE.Light) lights.push(toWorldPosition(child));
    if (!(child instanceof THREE.Mesh)) return;
    const geometry = child.geometry.clone().applyMatrix4(child.matrixWorld);
    const merged = geometries.get(child.material) ?? [];
    geometries.set(child.material, [
      ...merged,
      geometry.index ? geometry : mergeVertices(geometry),
    ]);
  });
  const meshes = [...geometries].map(([material, parts]) => {
    // Casting shadows from the back faces would leave a bright rim at the base.
    material.shadowSide = material.side;
    const mesh = new THREE.Mesh(mergeGeometries(parts), material);
    mesh.castShadow = !(material instanceof THREE.MeshBasicMaterial);
    mesh.receiveShadow = true;
    return mesh;
  });
  return new THREE.Group().add(...meshes, ...lights);
}

function toWorldPosition(light: THREE.Light) {
  const copy = light.clone();
  copy.position.setFromMatrixPosition(light.matrixWorld);
  return copy;
}
