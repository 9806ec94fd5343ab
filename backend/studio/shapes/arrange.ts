/*
 * Positions, scales and groups finished objects. The helpers return the objects themselves, so
 * calls can be nested to build a scene from the inside out.
 */
import * as THREE from 'three';

/** In metres: right, up, towards the viewer. */
export type Point = [x: number, y: number, z: number];

/**
 * An empty call, such as from `repeat` with 0, gives an empty group.
 */
export function group(...parts: THREE.Object3D[]) {
  const whole = new THREE.Group();
  for (const part of parts) whole.add(part);
  return whole;
}

/**
 * Replaces earlier position and rotation but keeps the scale, which `scaled` relies on.
 */
export function place<Part extends THREE.Object3D>(part: Part, at: Point, turn: Point = [0, 0, 0]) {
  part.position.set(...at);
  part.rotation.set(...turn);
  return part;
}

export function scaled<Part extends THREE.Object3D>(size: number, at: Point, part: Part) {
  part.scale.setScalar(size);
  return place(part, at);
}

export const mirrored = (make: (side: number) => THREE.Object3D) => group(make(-1), make(1));

export const repeat = (count: number, make: (index: number) => THREE.Object3D) =>
  group(...Array.from({ length: count }, (_, index) => make(index)));

/** Calls `make` with the signs of a rectangle’s four corners. */
export const corners = (make: (x: number, z: number) => THREE.Object3D) =>
  mirrored((x) => mirrored((z) => make(x, z)));
