/*
 * Maps the name of each kind of furniture to the function that builds it and to hints for taking
 * its pictures. The builders are stored, not called, so loading the table makes no geometry; that
 * happens when `make` is called with a finish. Framing values are given only where a piece needs
 * its own, and whoever reads the table has to supply the rest.
 */
import type * as THREE from 'three';
import * as beds from './beds';
import * as decor from './decor';
import { grassCarpet } from './grass';
import * as lamps from './lamps';
import { outdoorSet } from './outdoor';
import * as seating from './seating';
import * as storage from './storage';
import * as tables from './tables';
import * as tableware from './tableware';
import * as textiles from './textiles';

/**
 * Everything but `make` may be missing, and the optional fields are independent of each other: the
 * armchair has a `detail` but no `part`, and the recliner has neither. A reader must therefore
 * handle each one separately, and should test for undefined rather than for a falsy value, because
 * 0 is a valid angle or share.
 */
export interface Piece {
  /**
   * Takes the name of a finish, not a colour value; `grassCarpet`, for one, looks its colour up by
   * that name and builds new geometry and materials on each call.
   */
  make: (finish: string) => THREE.Object3D;
  /** On the floor unless told otherwise. */
  on?: 'wall' | 'air';
  /** How far the camera looks down, in radians, where that is not the usual. */
  rise?: number;
  /** The part shown in the close picture, in shares of the piece: right, up, forward. */
  detail?: [x: number, y: number, z: number];
  /** How much of the piece that picture shows. */
  part?: number;
}

/**
 * Flat pieces are seen from steeper angles, such as 0.85 radians or about 49 degrees for the
 * carpet, while the pendant lamp has a negative `rise`, so the camera looks up at it. The shares
 * in `detail` run from 0 to 1: [0.65, 1, 0.8] for the tile is a point 65% of the way to the right,
 * at the very top and 80% of the way forward. Keys are plain strings, so an unknown name passes
 * the type check and gives undefined.
 */
export const pieces: Record<string, Piece> = {
  sofa: { make: seating.sofa, detail: [0.85, 0.6, 0.8], part: 0.36 },
  'corner-sofa': { make: seating.cornerSofa, rise: 0.36, detail: [0.2, 0.7, 0.3], part: 0.36 },
  armchair: { make: seating.armchair, detail: [0.7, 0.6, 0.7] },
  recliner: { make: seating.recliner },
  ottoman: { make: seating.ottoman, rise: 0.28, detail: [0.7, 0.8, 0.9] },
  bed: { make: beds.bed, rise: 0.24, detail: [0.7, 0.6, 0.3], part: 0.4 },
  'bunk-bed': { make: beds.bunkBed, detail: [0.8, 0.6, 0.9], part: 0.45 },
  mattress: { make: beds.mattress, rise: 0.42, detail: [0.85, 0.8, 0.95], part: 0.25 },
  pillow: { make: beds.pillow, rise: 0.32, detail: [0.8, 0.6, 0.9] },
  bedding: { make: beds.bedding, rise: 0.45, detail: [0.7, 0.8, 0.25], part: 0.4 },
  'bedside-table': { make: storage.bedsideTable, detail: [0.5, 0.8, 1] },
  wardrobe: { make: storage.wardrobe, detail: [0.35, 0.6, 1], part: 0.32 },
  'chest-of-drawers': { make: storage.chestOfDrawers, detail: [0.7, 0.8, 1] },
  'dressing-table': { make: tables.dressingTable, detail: [0.35, 0.55, 0.9] },
  mirror: { make: decor.mirror, on: 'wall', detail: [0.8, 0.8, 1], part: 0.35 },
  'dining-table': { make: tables.diningTable, rise: 0.3, detail: [0.85, 0.85, 0.9], part: 0.32 },
  'dining-chair': { make: seating.diningChair, detail: [0.6, 0.75, 0.4] },
  'dining-set': { make: tables.diningSet, rise: 0.34, detail: [0.6, 0.8, 0.8], part: 0.42 },
  'bar-stool': { make: seating.barStool, detail: [0.5, 0.8, 0.5], part: 0.4 },
  'coffee-table': { make: tables.coffeeTable, rise: 0.34, detail: [0.6, 0.7, 0.9] },
  'tv-unit': { make: storage.tvUnit, detail: [0.75, 0.6, 1], part: 0.34 },
  bookshelf: { make: storage.bookshelf, detail: [0.5, 0.62, 0.9], part: 0.34 },
  desk: { make: tables.desk, rise: 0.28, detail: [0.7, 0.85, 1], part: 0.4 },
  'office-chair': { make: seating.officeChair, detail: [0.6, 0.65, 0.5], part: 0.45 },
  'floor-lamp': { make: lamps.floorLamp, detail: [0.6, 0.85, 0.5], part: 0.3 },
  'table-lamp': { make: lamps.tableLamp, detail: [0.5, 0.55, 0.8], part: 0.6 },
  'pendant-lamp': {
    make: lamps.pendantLamp,
    on: 'air',
    rise: -0.14,
    detail: [0.6, 0.2, 0.8],
    part: 0.4,
  },
  carpet: { make: textiles.carpet, rise: 0.85, detail: [0.85, 1, 0.85], part: 0.3 },
  'grass-carpet': { make: grassCarpet, rise: 0.6, detail: [0.2, 0.3, 0.85], part: 0.42 },
  tile: { make: decor.tile, rise: 0.75, detail: [0.65, 1, 0.8], part: 0.35 },
  curtain: { make: textiles.curtain, on: 'wall', rise: 0.02, detail: [0.25, 0.9, 1], part: 0.3 },
  cushion: { make: textiles.throwCushion, detail: [0.75, 0.7, 0.9] },
  plant: { make: decor.plant, detail: [0.5, 0.7, 0.6], part: 0.4 },
  vase: { make: decor.vase, detail: [0.5, 0.3, 0.9] },
  'outdoor-set': { make: outdoorSet, rise: 0.4, detail: [0.4, 0.7, 0.3], part: 0.34 },
  'wall-art': { make: decor.wallArt, on: 'wall', rise: 0.02, detail: [0.62, 0.68, 1], part: 0.5 },
  'towel-set': { make: textiles.towelSet, rise: 0.28, detail: [0.7, 0.6, 1] },
  cookware: { make: tableware.cookware, rise: 0.34, detail: [0.3, 0.6, 0.6] },
  'dinner-set': { make: tableware.dinnerSet, rise: 0.42, detail: [0.35, 0.5, 0.6] },
  'gift-card': { make: decor.giftCard, rise: 0.24, detail: [0.3, 0.7, 0.8] },
};
