/*
 * Describes two living rooms, a dining room and an office as data, and offers the lamp light that
 * the navy bedroom uses as well. Each `create` builds the shell first and then sets products in it
 * by coordinates, so a lamp's glow, its stand and the table under it are tied together by numbers
 * alone. Rooms with the evening light also raise `brightness`.
 */
import * as THREE from 'three';
import { cushion, group, place, rod, type Point } from '../shapes';
import { boucle, metal } from '../materials';
import { evening, morning } from './light';
import { backWall, placeProduct, shell, sideCurtains } from './shell';
import type { Room } from '.';

/**
 * The cushion is modelled lying flat; a quarter turn stands it up, and the 0.38 radians taken off,
 * about 22 degrees, let it rest against the back of the sofa. Left and right cushions get a `lean`
 * of opposite sign.
 */
const sofaCushion = (finish: string, at: Point, lean = 0) =>
  cushion([0.44, 0.17, 0.44], boucle(finish), at, {
    edge: 0.12,
    turn: [Math.PI / 2 - 0.38, 0, lean],
  });

export const livingSand: Room = {
  // The window's `from` and `to` appear again in `sideCurtains` and must stay equal. The cushions'
  // 0.62 and -0.78 fit the sofa at z -0.95, so they have to move along with it.
  create: () =>
    group(
      shell({
        floor: 'oak',
        wall: '#efe7da',
        window: { from: -0.7, to: 1.3, low: 0.35, high: 2.7 },
      }),
      sideCurtains('ivory', -0.7, 1.3),
      placeProduct('carpet', 'ivory', [0.25, 0, 0.1]),
      placeProduct('sofa', 'sand', [0.35, 0, -0.95]),
      sofaCushion('rust', [-0.28, 0.62, -0.78], 0.2),
      sofaCushion('ivory', [1.02, 0.62, -0.78], -0.2),
      placeProduct('coffee-table', 'oak', [0.3, 0, 0.25]),
      placeProduct('armchair', 'oatmeal', [-1.25, 0, 0.25], 1.1),
      placeProduct('floor-lamp', 'brass', [1.72, 0, -1.15], Math.PI),
      placeProduct('plant', 'olive-tree', [-1.35, 0, -1.15]),
      placeProduct('wall-art', 'dunes', [0.0, 1.25, backWall + 0.004]),
      placeProduct('wall-art', 'arches', [0.66, 1.25, backWall + 0.004]),
    ),
  light: morning,
  cameraViews: {
    wide: { from: [0.9, 1.35, 5.4], to: [0.25, 0.92, -0.8], lens: 30 },
    square: { from: [0.8, 1.35, 5.2], to: [0.15, 0.95, -0.8], lens: 33 },
    tall: { from: [0.7, 1.4, 5.6], to: [0.1, 1.25, -0.8], lens: 42 },
  },
};

/** The light of a lamp that’s switched on. */
export const lampLight = (at: Point, strength = 2.2) => {
  // The light fades with the square of the distance and ends at 5 metres. It casts no shadow, so
  // neither the lampshade nor furniture blocks it.
  const bulb = new THREE.PointLight('#ffb469', strength, 5, 2);
  return place(bulb, at);
};

export const livingTeal: Room = {
  // The lamps themselves are only models; the two `lampLight` calls do the lighting. One sits 0.17
  // right of the floor lamp and 0.2 in front of it, the other 0.25 in front of the table lamp and
  // 0.4 above its foot. Move a lamp and its light together.
  create: () =>
    group(
      shell({
        floor: 'walnut',
        wall: '#37595b',
        window: { from: -0.5, to: 1.2, low: 0.4, high: 2.6 },
      }),
      placeProduct('carpet', 'ivory', [0.2, 0, 0.15]),
      placeProduct('sofa', 'teal', [0.2, 0, -0.95]),
      sofaCushion('mustard', [-0.45, 0.62, -0.78], 0.2),
      sofaCushion('ivory', [0.9, 0.62, -0.78], -0.15),
      placeProduct('coffee-table', 'marble', [0.2, 0, 0.3]),
      placeProduct('floor-lamp', 'brass', [-1.25, 0, -1.15]),
      lampLight([-1.08, 1.28, -0.95], 2.6),
      placeProduct('bedside-table', 'walnut', [1.62, 0, -1.1]),
      placeProduct('table-lamp', 'brass', [1.62, 0.55, -1.1]),
      lampLight([1.62, 0.95, -0.85], 2.2),
      placeProduct('mirror', 'brass', [0.2, 1.12, backWall + 0.004]),
      placeProduct('ottoman', 'teal', [1.55, 0, 0.2], 0.3),
      placeProduct('plant', 'fern', [2.5, 0, -1.05]),
    ),
  light: evening,
  brightness: 1.15,
  cameraViews: {
    wide: { from: [-0.5, 1.3, 5.2], to: [0.3, 0.9, -0.8], lens: 30 },
    square: { from: [-0.4, 1.3, 5], to: [0.2, 0.95, -0.8], lens: 33 },
    tall: { from: [-0.3, 1.35, 5.4], to: [0.2, 1.2, -0.8], lens: 42 },
  },
};

/** A pendant lamp with a cable up to the ceiling. */
const hangingLamp = (finish: string, [x, y, z]: Point) =>
  group(
    placeProduct('pendant-lamp', finish, [x, y, z]),
    rod([x, y + 0.6, z], [x, 4, z], 0.0028, metal('black')),
  );

export const diningOak: Room = {
  // The pendants hang at -0.28 and 0.48, which is 0.38 to either side of the dining set's middle
  // at 0.1. At a height of 1.55 their cables run from 2.15 up to 4. The vase stands on the table
  // at 0.75, and the lamp on the TV unit at 0.51.
  create: () =>
    group(
      shell({
        floor: 'pale',
        wall: '#e8e4d8',
        window: { from: -0.8, to: 1.4, low: 0.3, high: 2.7 },
      }),
      placeProduct('carpet', 'sage', [0.1, 0, -0.05]),
      placeProduct('dining-set', 'oak', [0.1, 0, -0.05]),
      hangingLamp('rattan', [-0.28, 1.55, -0.05]),
      hangingLamp('rattan', [0.48, 1.55, -0.05]),
      placeProduct('vase', 'terracotta', [0.45, 0.75, 0]),
      placeProduct('tv-unit', 'oak', [1.2, 0, -1.36]),
      placeProduct('table-lamp', 'white', [1.75, 0.51, -1.36]),
      placeProduct('wall-art', 'leaves', [1.05, 0.95, backWall + 0.004]),
      placeProduct('plant', 'olive-tree', [-1.45, 0, -1.1]),
    ),
  light: morning,
  cameraViews: {
    wide: { from: [0.9, 1.45, 4.9], to: [0.3, 0.95, -0.4], lens: 30 },
    square: { from: [0.7, 1.45, 4.8], to: [0.15, 1.0, -0.4], lens: 32 },
    tall: { from: [0.5, 1.5, 4.8], to: [0.1, 1.15, -0.4], lens: 42 },
  },
};

export const officeWhite: Room = {
  // The lamp's 0.75 is the height of the desk top, so both change together. Turns are in radians:
  // 2.3 for the office chair is about 132 degrees, and the armchair's negative value turns it the
  // other way.
  create: () =>
    group(
      shell({
        floor: 'pale',
        wall: '#e9ebe6',
        window: { from: -0.9, to: 1.0, low: 0.8, high: 2.6 },
      }),
      placeProduct('carpet', 'ivory', [0, 0, -0.1]),
      placeProduct('desk', 'oak', [-0.15, 0, -1.2]),
      placeProduct('office-chair', 'white', [0.3, 0, -0.45], 2.3),
      placeProduct('table-lamp', 'brass', [-0.58, 0.75, -1.28]),
      placeProduct('bookshelf', 'white', [1.15, 0, -1.42]),
      placeProduct('plant', 'fern', [-1.4, 0, -1.05]),
      placeProduct('wall-art', 'leaves', [-0.1, 1.2, backWall + 0.004]),
      placeProduct('armchair', 'teal', [1.75, 0, 0.0], -0.8),
    ),
  light: morning,
  cameraViews: {
    wide: { from: [0.9, 1.4, 4.7], to: [0.25, 0.95, -0.8], lens: 30 },
    square: { from: [0.8, 1.4, 4.6], to: [0.2, 0.98, -0.8], lens: 32 },
    tall: { from: [0.6, 1.4, 4.9], to: [0.15, 1.2, -0.8], lens: 42 },
  },
};
