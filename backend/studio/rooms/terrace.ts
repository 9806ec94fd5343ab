/*
 * Describes one room as data: a floor, a low wall with a wider cap, a painted backdrop, placed
 * products, a light and the camera views. `create` builds a new group on every call. `horizon`
 * paints the backdrop on a canvas, and its height in the room is tied to that of the cameras.
 */
import * as THREE from 'three';
import { lacquer } from '../materials';
import { box, group, place } from '../shapes';
import { canvasTexture } from '../textures';
import { lowSun } from './light';
import { floors, createFloor, placeProduct } from './shell';
import type { Room } from '.';

export const terrace: Room = {
  create: () =>
    group(
      createFloor(floors.stone()),
      box([14, 0.72, 0.22], lacquer('#efe6d8'), [0, 0, -2.0], { round: 0.02 }),
      box([14, 0.05, 0.3], lacquer('#e2d6c4'), [0, 0.72, -2.0], { round: 0.015 }),
      place(horizon(), [0, 5, -9]),
      placeProduct('carpet', 'ivory', [0, 0, 0.1]),
      placeProduct('outdoor-set', 'rattan', [0, 0, -0.2]),
      placeProduct('plant', 'olive-tree', [-1.75, 0, -1.4]),
      placeProduct('plant', 'cactus', [1.6, 0, -1.45]),
      placeProduct('plant', 'fern', [2.3, 0, -1.2]),
    ),
  light: lowSun,
  cameraViews: {
    wide: { from: [0.7, 1.5, 5.4], to: [0.1, 0.85, -0.8], lens: 30 },
    square: { from: [0.6, 1.5, 5.4], to: [0.05, 0.9, -0.8], lens: 33 },
    tall: { from: [0.4, 1.5, 5.8], to: [0, 1.25, -0.8], lens: 42 },
  },
};

/** Sea and dunes at sunset, with the horizon at eye level. */
function horizon() {
  // Canvas and plane share one scale, 60 pixels to a unit. The plane's top is at 5 + 7 = 12 and
  // the horizon 630 / 60 = 10.5 below it, so at 1.5, the height of the cameras. Change these
  // numbers together.
  const texture = canvasTexture(1440, 840, (context) => {
    const sky = context.createLinearGradient(0, 200, 0, 630);
    sky.addColorStop(0, '#9fc0d4');
    sky.addColorStop(0.45, '#cfd9d8');
    sky.addColorStop(0.8, '#f3dfc2');
    sky.addColorStop(1, '#f8cfa0');
    context.fillStyle = sky;
    context.fillRect(0, 0, 1440, 630);
    const sun = context.createRadialGradient(560, 585, 4, 560, 585, 210);
    sun.addColorStop(0, '#fffdf2');
    sun.addColorStop(0.08, '#fff3cf');
    sun.addColorStop(0.14, 'rgba(255, 232, 180, 0.6)');
    sun.addColorStop(1, 'rgba(255, 220, 170, 0)');
    context.fillStyle = sun;
    context.fillRect(0, 0, 1440, 630);
    const sea = context.createLinearGradient(0, 628, 0, 760);
    sea.addColorStop(0, '#dcc3a0');
    sea.addColorStop(0.25, '#9dbcbd');
    sea.addColorStop(1, '#6b9ba3');
    context.fillStyle = sea;
    // Overlaps the last two rows of the sky, so no unpainted strip can show between them.
    context.fillRect(0, 628, 1440, 212);
    for (const [colour, height] of [
      ['#dcb48c', 40],
      ['#c4946b', 22],
    ] as const) {
      context.fillStyle = colour;
      context.beginPath();
      // The higher dune is painted first and the lower one over it. Height 40 starts at x 860 and
      // reaches y 592 at the right edge.
      context.moveTo(740 + height * 3, 632);
      context.bezierCurveTo(900, 632 - height * 0.4, 1010, 632 - height * 1.7, 1440, 632 - height);
      context.lineTo(1440, 632);
      context.fill();
    }
  });
  // A basic material ignores lights, so the sunset keeps its painted colours.
  return new THREE.Mesh(
    new THREE.PlaneGeometry(24, 14),
    new THREE.MeshBasicMaterial({ map: texture }),
  );
}
