import * as THREE from 'three';
import { mergeGeometries, mergeVertices } from 'three/examples/jsm/utils/BufferGeometryUtils.js';

let standing = { name: '', things: new THREE.Group() };

/** Sets up what is to be photographed, and leaves it there until something else is wanted. */
export function getCachedScene(name: string, make: () => THREE.Object3D): THREE.Group {
  if (name !== standing.name) {
    standing.things.traverse((part) => part instanceof THREE.Mesh && part.geometry.dispose());
    standing = { name, things: baked(make()) };
  }
  return standing.things;
}

/**
 * All parts of one material as one mesh. A room has thousands of parts, a picture draws each of
 * them a hundred times, and without a graphics card every call and every corner counts.
 */
function baked(things: THREE.Object3D): THREE.Group {
  things.updateMatrixWorld(true);
  const shapes = new Map<THREE.Material, THREE.BufferGeometry[]>();
  const lights: THREE.Object3D[] = [];
  things.traverse((part) => {
    if (part instanceof THREE.Light) lights.push(place(part));
    if (!(part instanceof THREE.Mesh)) return;
    const shape = part.geometry.clone().applyMatrix4(part.matrixWorld);
    const known = shapes.get(part.material) ?? [];
    shapes.set(part.material, [...known, shape.index ? shape : mergeVertices(shape)]);
  });
  const meshes = [...shapes].map(([material, parts]) => {
    // Shadows start at the lit side: cast by the far side, they would leave a bright rim below.
    material.shadowSide = material.side;
    const mesh = new THREE.Mesh(mergeGeometries(parts), material);
    mesh.castShadow = !(material instanceof THREE.MeshBasicMaterial);
    mesh.receiveShadow = true;
    return mesh;
  });
  return new THREE.Group().add(...meshes, ...lights);
}

function place(light: THREE.Light) {
  const alone = light.clone();
  alone.position.setFromMatrixPosition(light.matrixWorld);
  return alone;
}
