/*
 * Builds dining, coffee, dressing and writing tables, and a dining set that adds chairs from the
 * seating models. The finish decides more than the surface: marble swaps wooden legs for steel
 * trestles on the dining table, and a slatted drum for a wire base on the coffee table. Tops,
 * supports and props meet at fixed heights that have to be changed together.
 */
import * as THREE from 'three';
import { mirrorGlass, marble, metal, surface, wood } from '../materials';
import { board, mirrored, box, cylinder, group, place, rod, lathe } from '../shapes';
import { legs } from './legs';
import { bowl, books, vaseShape } from './props';
import { diningChair } from './seating';

export function diningTable(finish: string) {
  // Marble gets trestles and no apron, and the empty group merely fills the apron's place. Any
  // other finish is also used as the timber name for legs and apron.
  const isStone = finish === 'marble';
  return group(
    board(roundedEnds(1.8, 0.9, 0.12), 0.034, surface(finish), [0, 0.75, 0], {
      turn: [Math.PI / 2, 0, 0],
      bevel: 0.008,
    }),
    isStone ? trestles(metal('black')) : legs(0.72, 0.3, 0.72, { timber: finish, ...thickLegs }),
    isStone ? group() : apron(wood(finish), 1.42, 0.58),
  );
}

/**
 * Draws the outline counter-clockwise from four quarter circles, and three joins each arc to the
 * next with a straight line. For 1.8 by 0.9 with radius 0.12 the arc centres are at 0.78 and 0.33
 * either side of zero. The radius must not exceed half the shorter side, or the arcs cross. The
 * outline is drawn in XY, so callers turn it by a quarter to lay it flat.
 */
function roundedEnds(width: number, depth: number, round: number) {
  const shape = new THREE.Shape();
  const [x, y] = [width / 2, depth / 2];
  shape.absarc(x - round, y - round, round, 0, Math.PI / 2);
  shape.absarc(-x + round, y - round, round, Math.PI / 2, Math.PI);
  shape.absarc(-x + round, -y + round, round, Math.PI, 1.5 * Math.PI);
  shape.absarc(x - round, -y + round, round, 1.5 * Math.PI, 2 * Math.PI);
  return shape;
}

/**
 * Spread into the leg options to replace the thinner, less splayed defaults.
 */
const thickLegs = { thick: 0.034, splay: 0.055 };

/**
 * Width and depth are measured between the centres of opposite boards. Both callers put those 0.01
 * inside the tops of the legs: 1.42 / 2 = 0.71 against 0.72.
 */
const apron = (timber: THREE.Material, width: number, depth: number) =>
  group(
    mirrored((side) => box([width, 0.07, 0.02], timber, [0, 0.65, side * (depth / 2)])),
    mirrored((side) => box([0.02, 0.07, depth], timber, [side * (width / 2), 0.65, 0])),
  );

const trestles = (steel: THREE.Material) =>
  mirrored((side) =>
    group(
      mirrored((z) =>
        rod([side * 0.62, 0.01, z * 0.34], [side * 0.5, 0.715, z * 0.12], 0.02, steel),
      ),
      rod([side * 0.62, 0.012, -0.34], [side * 0.62, 0.012, 0.34], 0.012, steel),
      rod([side * 0.5, 0.7, -0.3], [side * 0.5, 0.7, 0.3], 0.014, steel),
    ),
  );

export function diningSet(finish: string) {
  // Chairs contrast with a walnut table and are oak otherwise. Chairs face positive z, so the row
  // at z = 0.5 is turned by pi to look back at the table.
  const seats = finish === 'walnut' ? 'black' : 'oak';
  return group(
    board(roundedEnds(1.4, 0.8, 0.1), 0.032, wood(finish), [0, 0.75, 0], {
      turn: [Math.PI / 2, 0, 0],
      bevel: 0.008,
    }),
    legs(0.54, 0.26, 0.72, { timber: finish, ...thickLegs }),
    apron(wood(finish), 1.06, 0.5),
    mirrored((x) => place(diningChair(seats), [x * 0.33, 0, -0.5])),
    mirrored((x) => place(diningChair(seats), [x * 0.33, 0, 0.5], [0, Math.PI, 0])),
    bowl([0, 0.75, 0], 'white', 0.13),
  );
}

export function coffeeTable(finish: string) {
  // Without marble the base reuses the material of the top. The top starts at 0.344 and is 0.036
  // thick, so books and vase stand at 0.38.
  const body = finish === 'marble' ? marble() : surface(finish);
  const base = finish === 'marble' ? metal('brass') : body;
  return group(
    lathe(
      [
        [0, 0],
        [0.435, 0],
        [0.45, 0.012],
        [0.45, 0.024],
        [0.435, 0.036],
        [0, 0.036],
      ],
      body,
      [0, 0.344, 0],
      { isSharp: true, sides: 96 },
    ),
    finish === 'marble' ? wireBase(base) : drumBase(base),
    books([-0.08, 0.38, 0.06], 2),
    vaseShape([0.16, 0.38, -0.1], finish === 'black' ? 'white' : 'terracotta', 0.17),
  );
}

const wireBase = (brass: THREE.Material) =>
  group(
    ...Array.from({ length: 16 }, (_, index) => {
      const turn = (index / 16) * Math.PI * 2;
      const [x, z] = [Math.cos(turn), Math.sin(turn)];
      // The rods widen from radius 0.29 at the floor to 0.36 under the top, the same radii as the
      // two rings that tie them together.
      return rod([x * 0.29, 0.01, z * 0.29], [x * 0.36, 0.345, z * 0.36], 0.0055, brass);
    }),
    place(
      new THREE.Mesh(new THREE.TorusGeometry(0.29, 0.007, 10, 80), brass),
      [0, 0.01, 0],
      [Math.PI / 2, 0, 0],
    ),
    place(
      new THREE.Mesh(new THREE.TorusGeometry(0.36, 0.007, 10, 80), brass),
      [0, 0.338, 0],
      [Math.PI / 2, 0, 0],
    ),
  );

/** A drum with vertical slats. */
const drumBase = (timber: THREE.Material) =>
  group(
    cylinder(0.29, 0.345, timber, [0, 0, 0], { sides: 64 }),
    ...Array.from({ length: 44 }, (_, index) => {
      // At radius 0.298 the 44 slats are about 0.0425 apart and 0.037 wide, so narrow grooves show
      // the drum behind them.
      const turn = (index / 44) * Math.PI * 2;
      return cylinder(0.0185, 0.345, timber, [Math.cos(turn) * 0.298, 0, Math.sin(turn) * 0.298], {
        sides: 14,
      });
    }),
  );

/**
 * The side rails sit halfway up the slanted legs. At y = 0.36 a leg has moved from 0.57 to 0.545
 * in x and from 0.27 to 0.245 in z, exactly where the rails end.
 */
export function desk(finish: string) {
  const [top, steel] = [surface(finish), metal(finish === 'white' ? 'white' : 'black')];
  return group(
    box([1.2, 0.028, 0.6], top, [0, 0.722, 0], { round: 0.006 }),
    mirrored((side) =>
      group(
        mirrored((z) =>
          rod([side * 0.57, 0.005, z * 0.27], [side * 0.52, 0.715, z * 0.22], 0.013, steel),
        ),
        rod([side * 0.545, 0.36, -0.245], [side * 0.545, 0.36, 0.245], 0.008, steel),
      ),
    ),
    box([0.52, 0.1, 0.48], top, [0.22, 0.62, 0.03], { round: 0.004 }),
    box([0.5, 0.085, 0.02], top, [0.22, 0.628, 0.272], { round: 0.004 }),
    rod([0.15, 0.672, 0.295], [0.29, 0.672, 0.295], 0.005, metal('brass')),
  );
}

/**
 * The top's upper face is at 0.738 + 0.022 = 0.76, where the props and the mirror's foot stand.
 * The mirror's lower edge is near 1.13 - 0.29 = 0.84, so the stem, which ends at 0.86, reaches
 * into it.
 */
export function dressingTable(finish: string) {
  const body = surface(finish);
  return group(
    box([1.0, 0.022, 0.42], body, [0, 0.738, 0], { round: 0.006 }),
    box([0.96, 0.13, 0.38], body, [0, 0.608, -0.005]),
    mirrored((side) =>
      box([0.462, 0.112, 0.02], body, [side * 0.234, 0.617, 0.19], { round: 0.004 }),
    ),
    mirrored((side) =>
      cylinder(0.011, 0.02, metal('brass'), [side * 0.234, 0.673, 0.2], {
        turn: [Math.PI / 2, 0, 0],
      }),
    ),
    legs(0.42, 0.14, 0.61, { timber: finish === 'walnut' ? 'walnut' : 'oak', ...thickLegs }),
    rod([0, 0.75, -0.15], [0, 0.86, -0.15], 0.012, metal('brass')),
    cylinder(0.08, 0.012, metal('brass'), [0, 0.76, -0.15]),
    place(roundMirror(0.29, metal('brass'), 0.012), [0, 1.13, -0.15], [-0.05, 0, 0]),
    vaseShape([-0.36, 0.76, -0.05], 'white', 0.15),
    cylinder(0.026, 0.05, metal('brass'), [0.3, 0.76, 0.0]),
    cylinder(0.02, 0.085, wood('oak'), [0.37, 0.76, -0.04]),
  );
}

/**
 * Stands in the XY plane facing positive z, centred on its own origin. The backing disc fills the
 * depth from -0.012 to 0 and the glass lies at 0.004, because at the same depth the two would
 * flicker. The rim is centred on the edge, so it adds its thickness to the radius.
 */
export function roundMirror(radius: number, rim: THREE.Material, thick: number) {
  return group(
    place(new THREE.Mesh(new THREE.CircleGeometry(radius, 96), mirrorGlass()), [0, 0, 0.004]),
    cylinder(radius, 0.012, rim, [0, 0, -0.012], { turn: [Math.PI / 2, 0, 0], sides: 96 }),
    place(new THREE.Mesh(new THREE.TorusGeometry(radius, thick, 16, 128), rim), [0, 0, 0]),
  );
}
