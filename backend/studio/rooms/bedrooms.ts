/*
 * Describes three bedrooms as data: what stands where, which light falls in and where the cameras
 * are for each picture format. Nothing is built until `create` is called, which puts up a shell
 * and places products in it, in metres. Positions are written out by hand, so things that stand on
 * or beside each other have to be moved together.
 */
import { group } from '../shapes';
import { evening, morning } from './light';
import { lampLight } from './living';
import { backWall, placeProduct, shell, sideCurtains } from './shell';
import type { Room } from '.';

/**
 * Both parts share x and z, and 0.55 is the height at which the lamp stands on the table; a table
 * of another height needs another value.
 */
const nightstand = (table: string, lamp: string, x: number) =>
  group(
    placeProduct('bedside-table', table, [x, 0, -1.32]),
    placeProduct('table-lamp', lamp, [x, 0.55, -1.32]),
  );

export const bedroomOatmeal: Room = {
  // The nightstands stand 1.25 to either side of the bed's middle: 0.1 - 1.25 = -1.15 and 0.1 +
  // 1.25 = 1.35. The curtains repeat the window's `from` and `to`, so change both together.
  // Pictures hang 4 mm off the wall, which keeps the surfaces from flickering into each other.
  create: () =>
    group(
      shell({
        floor: 'oak',
        wall: '#ebe2d5',
        window: { from: -0.6, to: 1.3, low: 0.3, high: 2.7 },
      }),
      sideCurtains('ivory', -0.6, 1.3),
      placeProduct('carpet', 'ivory', [0.1, 0, 0.5]),
      placeProduct('bed', 'oatmeal', [0.1, 0, -0.48]),
      nightstand('oak', 'white', -1.15),
      nightstand('oak', 'white', 1.35),
      placeProduct('wall-art', 'dunes', [-0.2, 1.35, backWall + 0.004]),
      placeProduct('wall-art', 'arches', [0.42, 1.35, backWall + 0.004]),
      placeProduct('plant', 'fern', [2.1, 0, -1.15]),
    ),
  light: morning,
  cameraViews: {
    wide: { from: [1.1, 1.5, 4.9], to: [0.2, 0.85, -0.8], lens: 30 },
    square: { from: [0.9, 1.5, 4.9], to: [0.1, 0.9, -0.8], lens: 33 },
    tall: { from: [0.6, 1.55, 5.1], to: [0.1, 1.15, -0.8], lens: 42 },
  },
};

export const bedroomNavy: Room = {
  // Each `lampLight` has the x of a nightstand and sits 0.27 in front of its lamp, at -1.05
  // instead of -1.32. Move a nightstand and its light has to follow.
  create: () =>
    group(
      shell({
        floor: 'walnut',
        wall: '#2f3d57',
        window: { from: -0.4, to: 1.3, low: 0.4, high: 2.6 },
      }),
      placeProduct('carpet', 'navy', [0.1, 0, 0.5]),
      placeProduct('bed', 'walnut', [0.1, 0, -0.48]),
      nightstand('walnut', 'brass', -1.15),
      nightstand('walnut', 'brass', 1.35),
      lampLight([-1.15, 0.98, -1.05], 1.7),
      lampLight([1.35, 0.98, -1.05], 1.7),
      placeProduct('mirror', 'brass', [0.1, 1.25, backWall + 0.004]),
      placeProduct('armchair', 'rust', [2.1, 0, 0.1], -0.9),
    ),
  light: evening,
  brightness: 1.2,
  cameraViews: {
    wide: { from: [-0.6, 1.5, 4.9], to: [0.35, 0.85, -0.8], lens: 30 },
    square: { from: [-0.5, 1.5, 4.9], to: [0.2, 0.9, -0.8], lens: 33 },
    tall: { from: [-0.3, 1.55, 5.1], to: [0.1, 1.15, -0.8], lens: 42 },
  },
};

export const kids: Room = {
  // The lamp's height of 0.97 is the top of the chest of drawers, and its x is 0.25 left of the
  // chest's middle. The cushions lie on the floor, each turned differently so that they look
  // dropped there.
  create: () =>
    group(
      shell({
        floor: 'pale',
        wall: '#dfe6dd',
        window: { from: -0.5, to: 1.0, low: 0.8, high: 2.5 },
      }),
      placeProduct('carpet', 'rust', [0.5, 0, 0.35]),
      placeProduct('bunk-bed', 'white', [-0.2, 0, -1.05]),
      placeProduct('chest-of-drawers', 'sage', [1.65, 0, -1.34]),
      placeProduct('table-lamp', 'terracotta', [1.4, 0.97, -1.34]),
      placeProduct('wall-art', 'arches', [1.75, 1.25, backWall + 0.004]),
      placeProduct('cushion', 'mustard', [0.3, 0, 0.2], 0.3),
      placeProduct('cushion', 'teal', [0.85, 0, 0.1], -0.2),
      placeProduct('cushion', 'rust', [0.6, 0, 0.55], 0.1),
      placeProduct('ottoman', 'blush', [1.6, 0, 0.1], 0.3),
      placeProduct('plant', 'cactus', [2.45, 0, -1.2]),
    ),
  light: morning,
  cameraViews: {
    wide: { from: [1.0, 1.4, 5.0], to: [0.45, 0.88, -0.8], lens: 30 },
    square: { from: [0.9, 1.4, 5.0], to: [0.35, 0.92, -0.8], lens: 32 },
    tall: { from: [0.3, 1.4, 5.2], to: [0, 1.15, -0.8], lens: 42 },
  },
};
