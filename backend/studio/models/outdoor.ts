/*
 * Arranges a two-place sofa, two armchairs turned inwards and a low table into one garden set.
 * Sofa and chairs come from the same seat builder, which differs only by width and number of
 * places. The cane and cloth materials are created once and handed to the parts.
 */
import * as THREE from 'three';
import { glass, linen, metal, rattan } from '../materials';
import { mirrored, box, corners, cushion, cylinder, group, place, repeat } from '../shapes';
import { bowl } from './props';

const upright = Math.PI / 2;

export function outdoorSet(finish: string) {
  const cane = rattan(finish);
  const cloth = linen(finish === 'black' ? '#d9d7d2' : 'ivory');
  return group(
    place(seat(1.28, 2, cane, cloth), [0, 0, -0.55]),
    mirrored((side) =>
      place(seat(0.68, 1, cane, cloth), [side * 0.98, 0, 0.42], [0, -side * 1.2, 0]),
    ),
    place(lowTable(cane), [0, 0, 0.4]),
  );
}

const seat = (width: number, places: number, cane: THREE.Material, cloth: THREE.Material) =>
  group(
    box([width, 0.24, 0.66], cane, [0, 0.07, 0], { round: 0.02 }),
    box([width, 0.5, 0.08], cane, [0, 0.2, -0.32], { round: 0.03, turn: [-0.1, 0, 0] }),
    mirrored((side) =>
      box([0.08, 0.36, 0.68], cane, [side * (width / 2 - 0.04), 0.2, 0], { round: 0.03 }),
    ),
    repeat(places, (index) => {
      // The 0.17 leaves room for two arms of 0.08 and a little slack. A width of 1.28 with two
      // places gives 0.555 each.
      const each = (width - 0.17) / places;
      // Centres the row on zero: two places land at -0.2775 and 0.2775, a single one at 0.
      const x = (index - (places - 1) / 2) * each;
      return group(
        cushion([each - 0.005, 0.13, 0.58], cloth, [x, 0.3, 0.04], { edge: 0.84 }),
        cushion([each - 0.01, 0.14, 0.36], cloth, [x, 0.49, -0.19], {
          edge: 0.8,
          turn: [upright - 0.22, 0, 0],
        }),
      );
    }),
    corners((x, z) => cylinder(0.016, 0.08, metal('black'), [x * (width / 2 - 0.06), 0, z * 0.28])),
  );

const lowTable = (cane: THREE.Material) =>
  group(
    box([0.74, 0.3, 0.44], cane, [0, 0.05, 0], { round: 0.02 }),
    box([0.78, 0.01, 0.48], glass(), [0, 0.352, 0]),
    corners((x, z) => cylinder(0.014, 0.06, metal('black'), [x * 0.32, 0, z * 0.18])),
    bowl([0.1, 0.363, 0], 'terracotta', 0.1),
  );
