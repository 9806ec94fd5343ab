import type * as THREE from 'three';
import type { Light } from '../camera/lights';
import type { Point } from '../shapes';
import { bathroom, kitchen } from './wet';
import { bedroomNavy, bedroomOatmeal, kids } from './sleeping';
import { diningOak, livingSand, livingTeal, officeWhite } from './living';
import { terrace } from './terrace';

export type Cut = 'wide' | 'square' | 'tall';

export interface Eye {
  from: Point;
  to: Point;
  /** How much the lens takes in from top to bottom, in degrees. */
  lens: number;
}

export interface Room {
  things: () => THREE.Object3D;
  light: Light;
  brightness?: number;
  eyes: Record<Cut, Eye>;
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
