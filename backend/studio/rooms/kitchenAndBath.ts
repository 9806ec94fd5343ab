/*
 * Builds a bathroom and a kitchen from basic shapes, with products placed among them. Heights are
 * stacked by hand: each part starts where the one below it ends, so changing one thickness means
 * changing what stands on it. Depths are measured from `backWall`, so the fittings follow if that
 * wall moves.
 */
import { lacquer, marble, metal, stoneware, tiled, wood } from '../materials';
import { mirrored, box, cylinder, group, place, repeat, rod, tube, lathe } from '../shapes';
import { morning } from './light';
import { backWall, placeProduct, shell, wallShelf } from './shell';
import type { Room } from '.';

/**
 * The back of the slab sinks 7 mm into the wall and its front stands 23 mm out, so no gap shows
 * behind the tiles.
 */
const wallTiles = (height: number, colour: string, joint: string) =>
  box([9, height, 0.03], tiled(colour, joint, 0.12), [2, 0, backWall + 0.008], { round: 0.001 });

/**
 * The profile, as radius and height, runs up the outside to the rim and back down the inside.
 * Ending at 0.02 instead of 0 gives the bottom its thickness.
 */
const basin = () =>
  lathe(
    [
      [0, 0],
      [0.13, 0],
      [0.2, 0.05],
      [0.21, 0.12],
      [0.2, 0.122],
      [0.185, 0.06],
      [0.1, 0.022],
      [0, 0.02],
    ],
    stoneware('white'),
    [0, 0, 0],
    { sides: 72 },
  );

/**
 * Rises to 0.27, then bends forward and down to end 0.14 in front of its foot. Placed at
 * `backWall` + 0.05, it ends at + 0.19, above the basin centred at + 0.27.
 */
const tap = () =>
  tube(
    [
      [0, 0, 0],
      [0, 0.2, 0],
      [0, 0.27, 0.04],
      [0, 0.26, 0.12],
      [0, 0.22, 0.14],
    ],
    0.011,
    metal('brass'),
  );

export const bathroom: Room = {
  // The cabinet starts at 0.42 and is 0.4 high, so the marble lies at 0.82 and, being 0.03 thick,
  // carries things at 0.85. The mirror at 1.36 clears the tiles, which end at 1.25. The second
  // pile of towels lies on the stool, whose height is 0.42.
  create: () =>
    group(
      shell({
        floor: 'stone',
        wall: '#ece7dd',
        window: { from: -0.7, to: 0.7, low: 1.0, high: 2.5 },
      }),
      wallTiles(1.25, '#b9c4b2', '#efece6'),
      box([1.5, 0.4, 0.48], wood('oak'), [0.1, 0.42, backWall + 0.25], { round: 0.004 }),
      mirrored((side) =>
        group(
          box([0.72, 0.36, 0.018], wood('oak'), [0.1 + side * 0.37, 0.44, backWall + 0.5], {
            round: 0.004,
          }),
          rod(
            [0.1 + side * 0.25, 0.72, backWall + 0.53],
            [0.1 + side * 0.49, 0.72, backWall + 0.53],
            0.006,
            metal('brass'),
          ),
        ),
      ),
      box([1.54, 0.03, 0.52], marble(), [0.1, 0.82, backWall + 0.26]),
      place(basin(), [0.1, 0.85, backWall + 0.27]),
      place(tap(), [0.1, 0.85, backWall + 0.05]),
      placeProduct('mirror', 'brass', [0.1, 1.36, backWall + 0.014]),
      placeProduct('towel-set', 'white', [0.63, 0.85, backWall + 0.25], -0.2),
      placeProduct('vase', 'sage', [-0.5, 0.85, backWall + 0.22]),
      placeProduct('towel-set', 'sage', [1.55, 0.42, -1.15], -0.3),
      cylinder(0.2, 0.42, wood('oak'), [1.55, 0, -1.15], { sides: 60 }),
      placeProduct('plant', 'fern', [-1.35, 0, -1.05]),
    ),
  light: morning,
  cameraViews: {
    wide: { from: [0.9, 1.45, 3.2], to: [0.3, 1.02, -1.4], lens: 30 },
    square: { from: [0.8, 1.45, 3.2], to: [0.25, 1.08, -1.4], lens: 32 },
    tall: { from: [0.5, 1.45, 3.3], to: [0.15, 1.2, -1.4], lens: 42 },
  },
};

export const kitchen: Room = {
  // The plinth ends at 0.09, the cabinet at 0.85 and the marble at 0.885, which is where pots and
  // plates stand. The shelf at 1.62 is 0.03 thick, so its plates are at 1.65.
  create: () =>
    group(
      shell({
        floor: 'oak',
        wall: '#f0ebe0',
        window: { from: -1.0, to: 0.6, low: 1.0, high: 2.5 },
      }),
      wallTiles(1.55, '#f1ede4', '#d3ccbf'),
      repeat(6, (index) => {
        // Fronts are 0.612 wide at a spacing of 0.62, which leaves joints of 8 mm. Index 0 is
        // centred on -1.75 and index 5 on 1.35, so the row fits the 3.75 wide cabinet behind it.
        const x = -1.75 + index * 0.62;
        return group(
          box([0.612, 0.74, 0.022], lacquer('sage'), [x, 0.1, backWall + 0.6], { round: 0.004 }),
          rod(
            [x - 0.1, 0.76, backWall + 0.635],
            [x + 0.1, 0.76, backWall + 0.635],
            0.006,
            metal('brass'),
          ),
        );
      }),
      box([3.75, 0.76, 0.57], lacquer('sage'), [-0.2, 0.09, backWall + 0.3]),
      box([3.75, 0.09, 0.5], lacquer('#4a4f47'), [-0.2, 0, backWall + 0.28]),
      box([3.8, 0.035, 0.66], marble(), [-0.2, 0.85, backWall + 0.33]),
      placeProduct('cookware', 'black', [-0.55, 0.885, backWall + 0.36]),
      placeProduct('dinner-set', 'white', [0.5, 0.885, backWall + 0.34]),
      placeProduct('vase', 'terracotta', [1.2, 0.885, backWall + 0.25]),
      wallShelf([0.2, 1.62, backWall + 0.014], 1.9, 'oak'),
      placeProduct('dinner-set', 'slate', [-0.35, 1.65, backWall + 0.13]),
      placeProduct('bar-stool', 'cognac', [1.05, 0, -0.35], 2.8),
      placeProduct('plant', 'olive-tree', [2.15, 0, -1.1]),
    ),
  light: morning,
  cameraViews: {
    wide: { from: [0.9, 1.5, 3.5], to: [0.3, 1.0, -1.4], lens: 30 },
    square: { from: [0.8, 1.5, 3.5], to: [0.25, 1.05, -1.4], lens: 32 },
    tall: { from: [0.2, 1.5, 3.7], to: [0, 1.15, -1.4], lens: 42 },
  },
};
