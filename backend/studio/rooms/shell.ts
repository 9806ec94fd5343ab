/*
 * Provides the walls, floor, window, curtains and shelf that rooms are built from, and puts
 * products into them. Two coordinates fix the space: the visible face of the back wall is at z
 * `backWall`, that of the left wall at x `sideWall`. Wall boxes are 0.1 thick and shifted outwards
 * by half of that, so anything measured from these two starts exactly on the surface.
 */
import * as THREE from 'three';
import { lacquer, metal, planks, tiled, wood } from '../materials';
import { productModels } from '../models';
import { curtainPanel } from '../models/textiles';
import { box, mirrored, group, place, imagePlane, rod, type Point } from '../shapes';

/**
 * `kind` isn't checked: one that `productModels` lacks throws here, when the room is created.
 * `turn` is in radians about the vertical axis.
 */
export const placeProduct = (kind: string, finish: string, at: Point, turn = 0) =>
  place(group(productModels[kind]!.create(finish)), at, [0, turn, 0]);

/**
 * Functions, so that only the material of the chosen floor is made.
 */
export const floors = {
  oak: () => planks('oak'),
  walnut: () => planks('walnut'),
  pale: () => planks('pine'),
  stone: () => tiled('#d9d2c6', '#bdb4a6', 0.6),
};

interface ShellOptions {
  floor: keyof typeof floors;
  wall: string;
  /**
   * `from` and `to` are z positions along the left wall, `low` and `high` heights above the floor.
   */
  window: { from: number; to: number; low: number; high: number };
}

export const backWall = -1.6;
const sideWall = -2.7;

/**
 * The parts of a room that are in view: the floor, a back wall and a left wall with a tall window.
 */
export function shell({ floor, wall, window }: ShellOptions) {
  const plaster = lacquer(wall);
  const skirting = lacquer('#f3f0ea');
  return group(
    createFloor(floors[floor]()),
    box([12, 6.5, 0.1], plaster, [3.2, 0, backWall - 0.05]),
    box([12, 0.1, 0.014], skirting, [3.3, 0, backWall + 0.007]),
    wallWithWindow(plaster, window),
    box([0.014, 0.1, 9], skirting, [sideWall + 0.007, 0, 2.9]),
  );
}

/** A floor that extends beyond the view, with its texture scaled to metres. */
export function createFloor(material: THREE.Material) {
  const size = 14;
  const floor = imagePlane(size, size, material, [0, 0, 2], [-Math.PI / 2, 0, 0]);
  const uv = floor.geometry.getAttribute('uv');
  // Texture coordinates go from 0–1 to 0–14, one repeat per metre, so the texture has to be set to
  // repeat. The geometry is changed in place; scaling it twice would shrink the pattern.
  for (let index = 0; index < uv.count; index++)
    uv.setXY(index, uv.getX(index) * size, uv.getY(index) * size);
  return floor;
}

/**
 * Leaves the opening free by building the wall from four boxes around it. For `from` -0.6 the
 * first is 1.1 long and centred on -1.15, so it covers -1.7 to -0.6. The window must lie between
 * -1.7 and 7 and below 6.5, or a box gets a negative size. That -1.7 is the rear of the back wall
 * written as a number, so it doesn't follow `backWall`.
 */
function wallWithWindow(plaster: THREE.Material, { from, to, low, high }: ShellOptions['window']) {
  const x = sideWall - 0.05;
  const [width, middle] = [to - from, (from + to) / 2];
  const frame = lacquer('#f6f4ef');
  return group(
    box([0.1, 6.5, from + 1.7], plaster, [x, 0, (from - 1.7) / 2]),
    box([0.1, 6.5, 7 - to], plaster, [x, 0, (to + 7) / 2]),
    box([0.1, low, width], plaster, [x, 0, middle]),
    box([0.1, 6.5 - high, width], plaster, [x, high, middle]),
    box([0.16, 0.03, width + 0.08], frame, [x + 0.05, low - 0.03, middle]),
    ...[from, middle, to].map((z) => box([0.05, high - low, 0.045], frame, [x, low, z])),
    ...[low, (low + high) / 2 + 0.3, high - 0.04].map((y) =>
      box([0.05, 0.04, width], frame, [x, y, middle]),
    ),
  );
}

/** Open curtains on both sides of the window in the left wall. */
export const sideCurtains = (finish: string, from: number, to: number) =>
  place(
    group(
      rod([from - 0.6, 2.86, 0], [to + 0.6, 2.86, 0], 0.014, metal('brass')),
      ...[from - 0.18, to + 0.18].map((at, index) => {
        // Index 0 gives -1 and index 1 gives 1, so the panels mirror each other. They are laid out
        // along x, and the quarter turn of the whole group maps that onto z, so `from` and `to`
        // match the window's.
        const panel = place(curtainPanel(finish, index ? 1 : -1), [at, 0, 0]);
        panel.scale.y = 1.2;
        return panel;
      }),
    ),
    [sideWall + 0.1, 0, 0],
    [0, -Math.PI / 2, 0],
  );

/**
 * `at` is the middle of the lower back edge, so things on the shelf stand 0.03 higher. The
 * brackets sit 36% of the width from the middle: 0.684 for a width of 1.9.
 */
export const wallShelf = (at: Point, width: number, finish: string) =>
  group(
    place(box([width, 0.03, 0.22], wood(finish), [0, 0, 0.11]), at),
    mirrored((side) =>
      rod(
        [at[0] + side * width * 0.36, at[1], at[2] + 0.02],
        [at[0] + side * width * 0.36, at[1] - 0.12, at[2] + 0.01],
        0.006,
        metal('brass'),
      ),
    ),
  );
