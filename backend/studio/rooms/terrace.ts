import * as THREE from 'three';
import { lacquer } from '../materials';
import { box, group, place } from '../shapes';
import { drawn } from '../textures';
import { lowSun } from './light';
import { floors, paving, put } from './shell';
import type { Room } from '.';

export const terrace: Room = {
  things: () =>
    group(
      paving(floors.stone()),
      box([14, 0.72, 0.22], lacquer('#efe6d8'), [0, 0, -2.0], { round: 0.02 }),
      box([14, 0.05, 0.3], lacquer('#e2d6c4'), [0, 0.72, -2.0], { round: 0.015 }),
      place(horizon(), [0, 2.2, -9]),
      put('carpet', 'ivory', [0, 0, 0.1]),
      put('outdoor-set', 'rattan', [0, 0, -0.2]),
      put('plant', 'olive-tree', [-1.75, 0, -1.4]),
      put('plant', 'cactus', [1.6, 0, -1.45]),
      put('plant', 'fern', [2.3, 0, -1.2]),
    ),
  light: lowSun,
  eyes: {
    wide: { from: [0.7, 1.5, 5.4], to: [0.1, 0.85, -0.8], lens: 30 },
    square: { from: [0.6, 1.5, 5.4], to: [0.05, 0.9, -0.8], lens: 33 },
    tall: { from: [0.4, 1.5, 5.8], to: [0, 1.25, -0.8], lens: 42 },
  },
};

/** Sea and dunes under an evening sky. */
function horizon() {
  const view = drawn(1400, 700, (paper) => {
    const sky = paper.createLinearGradient(0, 0, 0, 460);
    sky.addColorStop(0, '#a9c3d2');
    sky.addColorStop(0.6, '#f0d9bd');
    sky.addColorStop(1, '#f7c99a');
    paper.fillStyle = sky;
    paper.fillRect(0, 0, 1400, 460);
    const glow = paper.createRadialGradient(420, 420, 10, 420, 420, 330);
    glow.addColorStop(0, 'rgba(255,240,205,1)');
    glow.addColorStop(0.12, 'rgba(255,226,170,0.75)');
    glow.addColorStop(1, 'rgba(255,214,160,0)');
    paper.fillStyle = glow;
    paper.fillRect(0, 0, 1400, 460);
    const sea = paper.createLinearGradient(0, 455, 0, 700);
    sea.addColorStop(0, '#e0b993');
    sea.addColorStop(0.3, '#8fb0b4');
    sea.addColorStop(1, '#5f8f98');
    paper.fillStyle = sea;
    paper.fillRect(0, 455, 1400, 245);
    paper.fillStyle = '#cfa27a';
    paper.beginPath();
    paper.moveTo(760, 462);
    paper.bezierCurveTo(950, 425, 1120, 440, 1400, 405);
    paper.lineTo(1400, 470);
    paper.lineTo(760, 462);
    paper.fill();
  });
  return new THREE.Mesh(
    new THREE.PlaneGeometry(22, 11),
    new THREE.MeshBasicMaterial({ map: view, toneMapped: false }),
  );
}
