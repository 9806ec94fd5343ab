/*
 * Builds cabinets, drawers and shelves, most of them from a shared open case to which fronts,
 * handles and legs are added. The finish picks the main surface, and two small functions derive a
 * matching handle metal and leg timber from it. Shelf props are placed at heights worked out by
 * hand from the panels beneath them, so they don't follow when a panel moves.
 */
import * as THREE from 'three';
import { lacquer, metal, surface, wood } from '../materials';
import { ball, mirrored, box, corners, cylinder, group, repeat, rod, type Point } from '../shapes';
import { legs } from './legs';
import { books, bowl, smallPlant, vaseShape } from './props';

/**
 * The point lies on the surface that carries the knob. The quarter turn makes the stem stick out
 * towards positive z, and the ball, flattened in depth, sits on its end.
 */
const knob = (at: Point, finish: string) =>
  group(
    cylinder(0.005, 0.016, metal(finish), at, { turn: [Math.PI / 2, 0, 0] }),
    ball(0.013, metal(finish), [at[0], at[1], at[2] + 0.018], [1, 1, 0.7]),
  );

const bar = ([x, y, z]: Point, length: number, finish: string, isUpright = false) => {
  const half = length / 2;
  // One of the two is zero, so the same formulas draw a lying or a standing bar. For an upright
  // bar of length 0.3, dy is 0.15 and the posts sit 0.12 above and below the centre.
  const [dx, dy] = isUpright ? [0, half] : [half, 0];
  return group(
    rod([x - dx, y - dy, z + 0.025], [x + dx, y + dy, z + 0.025], 0.0055, metal(finish)),
    mirrored((side) =>
      rod(
        [x + side * dx * 0.8, y + side * dy * 0.8, z],
        [x + side * dx * 0.8, y + side * dy * 0.8, z + 0.025],
        0.004,
        metal(finish),
      ),
    ),
  );
};

/**
 * Finishes not named here get black handles, including any added later.
 */
const handleFor = (finish: string) =>
  finish === 'white' || finish === 'walnut' ? 'brass' : 'black';

const timberFor = (finish: string) => (finish === 'walnut' ? 'walnut' : 'oak');

/** A cabinet without doors: sides, top, bottom and back. */
function carcass([width, height, depth]: Point, body: THREE.Material, lift = 0) {
  // The side panels are 0.02 thick, so bottom and back are 0.04 narrower and fit between them. The
  // top covers the sides and is centred on the nominal height: with height 0.38 and lift 0.16 it
  // runs from 0.528 to 0.552.
  return group(
    mirrored((side) => box([0.02, height, depth], body, [side * (width / 2 - 0.01), lift, 0])),
    box([width - 0.04, 0.02, depth], body, [0, lift, 0]),
    box([width, 0.024, depth + 0.01], body, [0, lift + height - 0.012, 0.003]),
    box([width - 0.04, height - 0.02, 0.008], body, [0, lift + 0.01, -depth / 2 + 0.01]),
  );
}

/** A door or drawer front, with a gap around it. */
const front = (width: number, height: number, body: THREE.Material, [x, y, z]: Point) =>
  box([width - 0.006, height - 0.006, 0.02], body, [x, y + 0.003, z], { round: 0.0035 });

/**
 * The prop books stand at 0.18, which is the lift of 0.16 plus the 0.02 bottom panel. The knob
 * starts at z = 0.195, the outer face of a front that is 0.02 thick and centred on 0.185.
 */
export function bedsideTable(finish: string) {
  const body = surface(finish);
  return group(
    carcass([0.48, 0.38, 0.38], body, 0.16),
    front(0.44, 0.15, body, [0, 0.375, 0.185]),
    knob([0, 0.45, 0.195], handleFor(finish)),
    box([0.44, 0.018, 0.36], body, [0, 0.35, 0]),
    books([-0.06, 0.18, 0.04], 3),
    legs(0.19, 0.14, 0.17, { timber: timberFor(finish), thick: 0.018 }),
  );
}

export function wardrobe(finish: string) {
  const body = surface(finish);
  return group(
    box([1.46, 0.07, 0.52], body, [0, 0, -0.01]),
    carcass([1.5, 2.03, 0.56], body, 0.07),
    repeat(3, (index) => {
      // Three doors centred on -0.49, 0 and 0.49. The first has its handle on the right and the
      // others on the left, so the first two handles face each other.
      const x = (index - 1) * 0.49;
      return group(
        front(0.488, 1.5, body, [x, 0.585, 0.28]),
        bar([x + (index === 0 ? 0.19 : -0.19), 1.3, 0.3], 0.3, handleFor(finish), true),
      );
    }),
    repeat(2, (index) =>
      group(
        front(1.464, 0.245, body, [0, 0.09 + index * 0.248, 0.28]),
        mirrored((side) => bar([side * 0.4, 0.23 + index * 0.248, 0.3], 0.2, handleFor(finish))),
      ),
    ),
  );
}

/**
 * Four fronts of 0.196 start at 0.162 and end at 0.946, just under the top panel at 0.948.
 * Changing the number of drawers or the height of the case means recalculating that pitch.
 */
export function chestOfDrawers(finish: string) {
  const body = surface(finish);
  return group(
    carcass([0.9, 0.82, 0.45], body, 0.14),
    repeat(4, (index) =>
      group(
        front(0.86, 0.196, body, [0, 0.162 + index * 0.196, 0.222]),
        mirrored((side) => knob([side * 0.23, 0.26 + index * 0.196, 0.242], handleFor(finish))),
      ),
    ),
    legs(0.37, 0.16, 0.15, { timber: timberFor(finish), thick: 0.022 }),
  );
}

/**
 * Each side section has 15 slats at a pitch of 0.0375, centred by index - 7, in front of a thin
 * panel that closes the gaps. The middle section stays open and shows the props.
 */
export function tvUnit(finish: string) {
  const body = surface(finish);
  return group(
    carcass([1.8, 0.36, 0.42], body, 0.14),
    mirrored((side) => box([0.018, 0.33, 0.39], body, [side * 0.3, 0.155, 0])),
    mirrored((side) =>
      group(
        repeat(15, (index) =>
          box([0.026, 0.315, 0.018], body, [side * 0.6 + (index - 7) * 0.0375, 0.163, 0.205], {
            round: 0.007,
          }),
        ),
        box([0.57, 0.315, 0.012], body, [side * 0.6, 0.163, 0.192]),
      ),
    ),
    box([0.58, 0.016, 0.38], body, [0, 0.32, 0]),
    books([-0.12, 0.16, 0.03], 4),
    bowl([0.13, 0.162, 0.05], 'terracotta', 0.07),
    books([0.1, 0.337, 0.03], 2),
    legs(0.75, 0.15, 0.15, { timber: timberFor(finish), thick: 0.021 }),
  );
}

export function bookshelf(finish: string) {
  const [board, steel] = [
    finish === 'black' ? wood('black') : surface(finish),
    metal(finish === 'white' ? 'white' : 'black'),
  ];
  // Undersides of the five boards. Props stand at one of these values plus the board thickness of
  // 0.028, for example 0.9 + 0.028 = 0.928, so a changed height must be carried over to them.
  const heights = [0.08, 0.49, 0.9, 1.31, 1.72];
  return group(
    corners((x, z) => box([0.022, 1.8, 0.022], steel, [x * 0.389, 0, z * 0.149], { round: 0.002 })),
    mirrored((side) => box([0.018, 0.018, 0.3], steel, [side * 0.389, 1.78, 0], { round: 0.002 })),
    group(...heights.map((height) => box([0.76, 0.028, 0.32], board, [0, height, 0]))),
    mirrored((side) => rod([side * 0.37, 0.1, -0.15], [-side * 0.37, 0.5, -0.15], 0.004, steel)),
    standingBooks([-0.34, 0.928, 0], 8),
    vaseShape([0.2, 0.928, 0], 'white', 0.2),
    smallPlant([-0.2, 1.338, 0], 0.3),
    standingBooks([0.08, 1.338, 0], 7),
    bowl([0.18, 0.518, 0], 'sage', 0.11),
    books([-0.16, 0.518, 0], 5),
    box([0.3, 0.22, 0.26], wood('oak'), [-0.18, 0.108, 0], { round: 0.01 }),
    box([0.3, 0.22, 0.26], lacquer('oatmeal'), [0.18, 0.108, 0], { round: 0.01 }),
  );
}

const spines = [
  '#b9532f',
  '#ece4d4',
  '#2f6f73',
  '#d8b48a',
  '#3b3f45',
  '#a3ae93',
  '#f2efe8',
  '#c98b3c',
];

const standingBooks = ([x, y, z]: Point, count: number) =>
  repeat(count, (index) => {
    // The fractional part of index * 0.618 spreads the heights between 0.2 and 0.25 without a
    // random source: the first three books are 0.2, about 0.231 and about 0.212 high.
    const height = 0.2 + 0.05 * ((index * 0.618) % 1);
    // Distance from one book to the next. The box is 0.002 thinner, which leaves a visible gap.
    const thick = 0.028;
    return box(
      [thick - 0.002, height, 0.16],
      lacquer(spines[index % spines.length]!),
      [x + index * thick, y, z],
      {
        round: 0.002,
      },
    );
  });
