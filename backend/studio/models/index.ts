/*
 * Maps a product type to the function that builds its 3D model and to hints for photographing it.
 * A caller looks up an entry by key, calls its builder with a finish, then uses the remaining
 * fields to mount the object and aim the camera. The table holds references to the builders rather
 * than finished objects, so no product is built until a caller asks for one. Only types are taken
 * from three here, so this import vanishes at run time.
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
 * Everything but the builder is optional, and an entry such as the recliner sets nothing else.
 * Code that reads these fields therefore has to supply its own fallback for a missing tilt,
 * close-up centre or close-up scale.
 */
export interface ProductModel {
  /**
   * The finish is a plain string that each builder interprets for itself. Some compare it with
   * particular names, such as 'brass' or 'marble', and pass anything else on to a material
   * function, so a new finish has to be checked against the builder it is meant for.
   */
  create: (finish: string) => THREE.Object3D;
  /** Stands on the floor by default. */
  mount?: 'wall' | 'air';
  /** How far the camera looks down, in radians. */
  cameraTilt?: number;
  /** The centre of the close-up, as a fraction of the bounding box: right, up, forward. */
  detail?: [x: number, y: number, z: number];
  /** The size of the close-up, as a fraction of the product. */
  detailScale?: number;
}

/**
 * The keys are arbitrary strings to the type system, so a misspelt product type compiles and
 * yields undefined at run time. Close-up centres are fractions, not distances: in a box 2 wide
 * that starts at x = -1, a first value of 0.85 means x = 0.7. Flat products have steep tilts, such
 * as 0.85 radians (about 49 degrees) for the carpet, while the pendant lamp's negative tilt looks
 * up into the shade.
 */
export const productModels: Record<string, ProductModel> = {
  sofa: { create: seating.sofa, detail: [0.85, 0.6, 0.8], detailScale: 0.36 },
  'corner-sofa': {
    create: seating.cornerSofa,
    cameraTilt: 0.36,
    detail: [0.2, 0.7, 0.3],
    detailScale: 0.36,
  },
  armchair: { create: seating.armchair, detail: [0.7, 0.6, 0.7] },
  recliner: { create: seating.recliner },
  ottoman: { create: seating.ottoman, cameraTilt: 0.28, detail: [0.7, 0.8, 0.9] },
  bed: { create: beds.bed, cameraTilt: 0.24, detail: [0.7, 0.6, 0.3], detailScale: 0.4 },
  'bunk-bed': { create: beds.bunkBed, detail: [0.8, 0.6, 0.9], detailScale: 0.45 },
  mattress: {
    create: beds.mattress,
    cameraTilt: 0.42,
    detail: [0.85, 0.8, 0.95],
    detailScale: 0.25,
  },
  pillow: { create: beds.pillow, cameraTilt: 0.32, detail: [0.8, 0.6, 0.9] },
  bedding: { create: beds.bedding, cameraTilt: 0.45, detail: [0.7, 0.8, 0.25], detailScale: 0.4 },
  'bedside-table': { create: storage.bedsideTable, detail: [0.5, 0.8, 1] },
  wardrobe: { create: storage.wardrobe, detail: [0.35, 0.6, 1], detailScale: 0.32 },
  'chest-of-drawers': { create: storage.chestOfDrawers, detail: [0.7, 0.8, 1] },
  'dressing-table': { create: tables.dressingTable, detail: [0.35, 0.55, 0.9] },
  mirror: { create: decor.mirror, mount: 'wall', detail: [0.8, 0.8, 1], detailScale: 0.35 },
  'dining-table': {
    create: tables.diningTable,
    cameraTilt: 0.3,
    detail: [0.85, 0.85, 0.9],
    detailScale: 0.32,
  },
  'dining-chair': { create: seating.diningChair, detail: [0.6, 0.75, 0.4] },
  'dining-set': {
    create: tables.diningSet,
    cameraTilt: 0.34,
    detail: [0.6, 0.8, 0.8],
    detailScale: 0.42,
  },
  'bar-stool': { create: seating.barStool, detail: [0.5, 0.8, 0.5], detailScale: 0.4 },
  'coffee-table': { create: tables.coffeeTable, cameraTilt: 0.34, detail: [0.6, 0.7, 0.9] },
  'tv-unit': { create: storage.tvUnit, detail: [0.75, 0.6, 1], detailScale: 0.34 },
  bookshelf: { create: storage.bookshelf, detail: [0.5, 0.62, 0.9], detailScale: 0.34 },
  desk: { create: tables.desk, cameraTilt: 0.28, detail: [0.7, 0.85, 1], detailScale: 0.4 },
  'office-chair': { create: seating.officeChair, detail: [0.6, 0.65, 0.5], detailScale: 0.45 },
  'floor-lamp': { create: lamps.floorLamp, detail: [0.6, 0.85, 0.5], detailScale: 0.3 },
  'table-lamp': { create: lamps.tableLamp, detail: [0.5, 0.55, 0.8], detailScale: 0.6 },
  'pendant-lamp': {
    create: lamps.pendantLamp,
    mount: 'air',
    cameraTilt: -0.14,
    detail: [0.6, 0.2, 0.8],
    detailScale: 0.4,
  },
  carpet: { create: textiles.carpet, cameraTilt: 0.85, detail: [0.85, 1, 0.85], detailScale: 0.3 },
  'grass-carpet': {
    create: grassCarpet,
    cameraTilt: 0.6,
    detail: [0.2, 0.3, 0.85],
    detailScale: 0.42,
  },
  tile: { create: decor.tile, cameraTilt: 0.75, detail: [0.65, 1, 0.8], detailScale: 0.35 },
  curtain: {
    create: textiles.curtain,
    mount: 'wall',
    cameraTilt: 0.02,
    detail: [0.25, 0.9, 1],
    detailScale: 0.3,
  },
  cushion: { create: textiles.throwCushion, detail: [0.75, 0.7, 0.9] },
  plant: { create: decor.plant, detail: [0.5, 0.7, 0.6], detailScale: 0.4 },
  vase: { create: decor.vase, detail: [0.5, 0.3, 0.9] },
  'outdoor-set': {
    create: outdoorSet,
    cameraTilt: 0.4,
    detail: [0.4, 0.7, 0.3],
    detailScale: 0.34,
  },
  'wall-art': {
    create: decor.wallArt,
    mount: 'wall',
    cameraTilt: 0.02,
    detail: [0.62, 0.68, 1],
    detailScale: 0.5,
  },
  'towel-set': { create: textiles.towelSet, cameraTilt: 0.28, detail: [0.7, 0.6, 1] },
  cookware: { create: tableware.cookware, cameraTilt: 0.34, detail: [0.3, 0.6, 0.6] },
  'dinner-set': { create: tableware.dinnerSet, cameraTilt: 0.42, detail: [0.35, 0.5, 0.6] },
  'gift-card': { create: decor.giftCard, cameraTilt: 0.24, detail: [0.3, 0.7, 0.8] },
};
