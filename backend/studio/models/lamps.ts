/*
 * Builds a floor lamp, a table lamp and a pendant lamp from turned profiles, rods and glowing
 * balls. The first two share a conical shade with a thin fabric ring at each edge, while the
 * pendant has its own double-layered dome. Positions are absolute within each lamp, so moving a
 * shade means moving its bulb and fittings as well.
 */
import * as THREE from 'three';
import { fabric, glow, metal, rattan, stoneware } from '../materials';
import { ball, cylinder, group, place, rod, tube, lathe, doubleSided } from '../shapes';

/** A fabric lampshade, lit from inside. */
const shade = (low: number, high: number, height: number) =>
  group(
    lathe(
      [
        [low, 0],
        [high, height],
      ],
      glow('#f6e6c8', 0.32),
      [0, 0, 0],
      { isSharp: true, sides: 72 },
    ),
    ring(low, 0, fabric('oatmeal')),
    ring(high, height, fabric('oatmeal')),
  );

/**
 * A torus is created standing in the XY plane, so the quarter turn about x lays it flat around the
 * shade's edge.
 */
const ring = (radius: number, height: number, material: THREE.Material) =>
  place(
    new THREE.Mesh(new THREE.TorusGeometry(radius, 0.0035, 8, 72), material),
    [0, height, 0],
    [Math.PI / 2, 0, 0],
  );

/**
 * The shade, bulb and socket share x = 0.17, where the curved pole ends. The shade spans y 1.2 to
 * 1.45, with the bulb at 1.33 inside it, while the base sits under the pole's foot at x = -0.05.
 */
export function floorLamp(finish: string) {
  const steel = metal(finish);
  return group(
    cylinder(0.16, 0.024, steel, [-0.05, 0, 0], { sides: 72 }),
    tube(
      [
        [-0.05, 0.02, 0],
        [-0.05, 0.8, 0],
        [-0.04, 1.3, 0],
        [0.03, 1.5, 0],
        [0.13, 1.53, 0],
        [0.17, 1.47, 0],
      ],
      0.0115,
      steel,
    ),
    place(shade(0.21, 0.13, 0.25), [0.17, 1.2, 0]),
    rod([0.17, 1.42, 0], [0.17, 1.48, 0], 0.014, steel),
    ball(0.035, glow('#fff2d8', 1.6), [0.17, 1.33, 0]),
  );
}

export function tableLamp(finish: string) {
  // Only this exact finish selects the slim metal profile. Any other value gets the rounded body
  // and is passed to stoneware.
  const isMetal = finish === 'brass';
  return group(
    lathe(
      isMetal
        ? [
            [0, 0],
            [0.08, 0],
            [0.083, 0.012],
            [0.03, 0.024],
            [0.011, 0.05],
            [0.011, 0.24],
            [0, 0.25],
          ]
        : [
            [0, 0],
            [0.062, 0],
            [0.098, 0.045],
            [0.108, 0.1],
            [0.088, 0.17],
            [0.04, 0.215],
            [0.022, 0.24],
            [0, 0.245],
          ],
      isMetal ? metal('brass') : stoneware(finish),
    ),
    cylinder(0.011, 0.05, metal('brass'), [0, 0.235, 0]),
    place(shade(0.14, 0.1, 0.18), [0, 0.28, 0]),
    ball(0.028, glow('#fff2d8', 1.6), [0, 0.35, 0]),
  );
}

export function pendantLamp(finish: string) {
  // Pairs of radius and height from the rim to the top. The last radius, 0.018, equals that of the
  // cap cylinder, which covers the opening. The lining reuses these points slightly shrunk, so the
  // rim goes from 0.21 to about 0.207 and the two surfaces don't coincide.
  const dome: [number, number][] = [
    [0.21, 0],
    [0.205, 0.05],
    [0.175, 0.12],
    [0.115, 0.185],
    [0.04, 0.215],
    [0.018, 0.235],
  ];
  const outside = finish === 'rattan' ? rattan('rattan') : metal(finish);
  return group(
    lathe(dome, doubleSided(outside), [0, 0, 0], { sides: 96 }),
    lathe(
      dome.map(([radius, height]) => [radius * 0.985, height * 0.98]),
      glow(finish === 'rattan' ? '#e2bd86' : '#f4e6cd', 0.35),
      [0, 0, 0],
      { sides: 96 },
    ),
    place(
      new THREE.Mesh(new THREE.TorusGeometry(0.21, 0.004, 10, 96), outside),
      [0, 0, 0],
      [Math.PI / 2, 0, 0],
    ),
    cylinder(0.018, 0.05, metal(finish === 'rattan' ? 'black' : finish), [0, 0.225, 0]),
    rod([0, 0.27, 0], [0, 0.62, 0], 0.0028, metal('black')),
    ball(0.045, glow('#fff2d8', 1.8), [0, 0.06, 0]),
  );
}
