/*
 * Defines what a room consists of and collects the rooms under their names. Room files import
 * `Room` from here as a type only, so there is no import cycle at run time.
 */
import type * as THREE from 'three';
import type { Light } from '../camera/lights';
import type { Point } from '../shapes';
import { bathroom, kitchen } from './kitchenAndBath';
import { bedroomNavy, bedroomOatmeal, kids } from './bedrooms';
import { diningOak, livingSand, livingTeal, officeWhite } from './living';
import { terrace } from './terrace';

export type ImageFormat = 'wide' | 'square' | 'tall';

export interface CameraView {
  from: Point;
  to: Point;
  /** Vertical field of view in degrees. */
  lens: number;
}

export interface Room {
  /**
   * A function, so that a room's geometry is made only when asked for.
   */
  create: () => THREE.Object3D;
  light: Light;
  brightness?: number;
  /**
   * A view is required for each format; leaving one out is a type error.
   */
  cameraViews: Record<ImageFormat, CameraView>;
}

export const rooms: Record<string, Room> = {
  'living-sand': livingSand,
  'living-teal': livingTeal,
  'bedroom-oatmeal': bedroomOatmeal,
  'bedroom-navy': bedroomNavy,
  'dining-oak': diningOak,
  'office-white': officeWhite,
  kids,
  outdoor: terrace,
  bath: bathroom,
  kitchen,
};
