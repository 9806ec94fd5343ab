/*
 * Builds decorative goods, from plants to a gift card, out of a finish name that selects
 * materials, a motif or a whole shape. Plants spread their leaves by index and vary them with a
 * generator that has a fixed seed; its values are used up in order, so an additional call shifts
 * those that follow. Flat pictures are drawn on a canvas in pixels, become a texture and are then
 * placed on a mesh measured in metres. Parts are modelled around their own origin, and place moves
 * them afterwards.
 */
import * as THREE from 'three';
import {
  clay,
  colourOf,
  lacquer,
  leaf,
  linen,
  metal,
  printed,
  slate,
  marble,
  stoneware,
  wood,
} from '../materials';
import { seededRandom } from '../noise';
import {
  mirrored,
  box,
  cylinder,
  group,
  place,
  imagePlane,
  repeat,
  rod,
  tube,
  lathe,
  type Point,
} from '../shapes';
import { canvasTexture } from '../textures';
import { blade, vaseShape } from './props';
import { roundMirror } from './tables';

export const mirror = (finish: string) =>
  place(roundMirror(0.39, finish === 'oak' ? wood('oak') : metal(finish), 0.014), [0, 0.4, 0.02]);

export function vase(finish: string) {
  const random = seededRandom(5);
  return group(
    vaseShape([0, 0, 0], finish, 0.3),
    ...[-0.5, 0.1, 0.55].map((lean, index) => {
      // The leans put the tips at x = -0.13, 0.026 and 0.143, with the middle twig 0.07 higher
      // than the others.
      const tip: Point = [lean * 0.26, 0.5 + 0.07 * (index % 2), 0.05 * index - 0.05];
      return group(
        rod([0, 0.24, 0], tip, 0.0022, leaf('#8a7350'), { end: 0.0014 }),
        repeat(9, (step) => {
          // The leaves sit between 42 and 96 percent of the way up. Their position repeats the
          // straight line of the rod, which starts at height 0.24, so a change to the rod's start
          // has to be made here as well.
          const part = 0.42 + step * 0.068;
          const size = 0.05 + 0.02 * random();
          return place(
            blade(size, 0.026, 0.2, leaf('#93a184')),
            [tip[0] * part, 0.24 + (tip[1] - 0.24) * part, tip[2] * part],
            [-0.5, step % 2 ? 1.3 : -1.5, 0],
          );
        }),
      );
    }),
  );
}

export function plant(finish: string) {
  // The finish selects a different plant, not a colour. A name outside these three throws, because
  // the lookup gives undefined and that is called.
  return { fern, 'olive-tree': oliveTree, cactus }[finish]!();
}

/**
 * The outline climbs the outside from the centre of the base, crosses the rim and returns to the
 * centre at 88 percent of the height, which closes the pot below the soil. The soil disc starts at
 * 87 percent but is 0.01 thick, so it shows above that floor: 0.306 against 0.299 in a pot 0.34
 * high.
 */
const pot = (finish: string, radius: number, height: number) =>
  group(
    lathe(
      [
        [0, 0],
        [radius * 0.72, 0],
        [radius * 0.76, 0.006],
        [radius, height],
        [radius * 0.93, height],
        [radius * 0.9, height * 0.88],
        [0, height * 0.88],
      ],
      finish === 'terracotta' ? clay(finish) : stoneware(finish),
      [0, 0, 0],
      { isSharp: true, sides: 72 },
    ),
    cylinder(radius * 0.9, 0.01, clay('#4a3626'), [0, height * 0.87, 0]),
  );

function fern() {
  const random = seededRandom(11);
  const greens = ['#4e7a4c', '#5f8d54', '#3f6b43'].map(leaf);
  return group(
    pot('white', 0.2, 0.34),
    repeat(40, (index) => {
      // Successive fronds turn by the golden angle, about 137.5 degrees, which spreads them evenly
      // without lining them up. The rise grows from 0.25 to about 1.18, so the first fronds hang
      // outwards and the last stand up in the middle.
      const [turn, rise] = [index * 2.39996, 0.25 + 0.95 * (index / 40)];
      return place(
        frond(0.62 + 0.2 * random(), rise, greens[index % 3]!),
        [0, 0.31, 0],
        [0, turn, 0],
      );
    }),
  );
}

/** `rise` ranges from 0 (nearly flat) to 1.2 (nearly upright). */
function frond(length: number, rise: number, green: THREE.Material) {
  // The cubic term bends the tip down. With a rise of 0.25, the rib is highest near part 0.64, at
  // about 0.21 of the length, and ends at about 0.1.
  const rib = (part: number): Point => [
    0,
    length * (Math.sin(rise) * part + 0.25 * part - 0.4 * part ** 3),
    length * (0.15 + Math.cos(rise)) * part ** 1.3,
  ];
  return group(
    repeat(12, (index) => rod(rib(index / 12), rib((index + 1) / 12), 0.003, green, { sides: 5 })),
    repeat(30, (index) => {
      // Halving the index puts two leaflets at each spot, one per side. The pairs run from 0.16 to
      // 0.944 of the rib.
      const part = 0.16 + 0.84 * (Math.floor(index / 2) / 15);
      // Leaflets are longest near the middle, 0.15 at part 0.465, and taper to about 0.056 at the
      // last pair.
      const size = 0.13 * Math.sin(Math.PI * Math.min(1, part * 0.86 + 0.1)) + 0.02;
      return place(blade(size, 0.03, 0.35, green), rib(part), [0, index % 2 ? 1.15 : -1.15, 0]);
    }),
  );
}

function oliveTree() {
  const random = seededRandom(23);
  const [bark, greens] = [wood('walnut'), ['#808b63', '#6f7d55', '#98a27c'].map(leaf)];
  // The branches start 16 mm above one another, from 0.64 to 1.008, which stays below the trunk's
  // end at 1.05. They are computed before any leaf, so the generator's first 48 values belong to
  // them.
  const branches: [Point, Point][] = Array.from({ length: 24 }, (_, index) => {
    const [turn, from] = [index * 2.39996, 0.64 + 0.016 * index];
    const reach = 0.2 + 0.13 * random();
    return [
      [0.01, from, 0],
      [Math.sin(turn) * reach, from + 0.16 + 0.2 * random(), Math.cos(turn) * reach],
    ];
  });
  return group(
    pot('terracotta', 0.17, 0.28),
    rod([0, 0.24, 0], [0.015, 0.62, 0.01], 0.019, bark, { end: 0.014 }),
    rod([0.015, 0.61, 0.01], [0, 1.05, 0], 0.014, bark, { end: 0.006 }),
    ...branches.map(([from, to], branch) =>
      group(
        rod(from, to, 0.006, bark, { end: 0.002, sides: 7 }),
        repeat(34, (index) => {
          // Leaves start a fifth of the way out, leaving the branch bare near the trunk. The last
          // one has part 1.015 and sits just past the tip.
          const part = 0.2 + 0.84 * (index / 34);
          const at = from.map((value, axis) => value + (to[axis]! - value) * part) as Point;
          return place(
            blade(0.075 + 0.03 * random(), 0.024, 0.15, greens[(index + branch) % 3]!),
            at,
            [-1.2 + 1.5 * random(), index * 2.4 + branch, 0],
          );
        }),
      ),
    ),
  );
}

function cactus() {
  const green = leaf('#5f7f57');
  const column = (at: Point, radius: number, height: number) =>
    group(
      ribbed(radius, height, green, at),
      repeat(70, (index) => {
        // Seventy spines form seven rows of ten. The ten angles match the ridges made by ribbed,
        // so the two counts must change together.
        const turn = ((index % 10) / 10) * Math.PI * 2;
        const y = at[1] + (Math.floor(index / 10) + 0.7) * (height / 7.4);
        const [x, z] = [Math.cos(turn), Math.sin(turn)];
        // The spine starts inside the body, since a ridge stands out to 1.1 times the radius. At
        // radius 0.085 the ridge reaches 0.0935 and the spine 0.099, so about 5 mm remain visible.
        const near: Point = [at[0] + x * radius, y, at[2] + z * radius];
        return rod(
          near,
          [near[0] + x * 0.014, y + 0.005, near[2] + z * 0.014],
          0.0016,
          leaf('#f2ecd8'),
          { end: 0.0004, sides: 4 },
        );
      }),
    );
  // The two short pieces are turned by 1.45, about 83 degrees, and so lie almost flat, joining the
  // side arms to the trunk.
  return group(
    pot('terracotta', 0.17, 0.26),
    column([0, 0.22, 0], 0.085, 0.86),
    column([0.2, 0.62, 0], 0.05, 0.32),
    column([-0.185, 0.5, 0], 0.046, 0.26),
    place(ribbed(0.042, 0.16, green, [0, 0, 0]), [0.06, 0.66, 0], [0, 0, -1.45]),
    place(ribbed(0.04, 0.15, green, [0, 0, 0]), [-0.05, 0.53, 0], [0, 0, 1.45]),
  );
}

function ribbed(radius: number, height: number, green: THREE.Material, at: Point) {
  // The capsule's length argument leaves out the round caps, so two radii are subtracted to reach
  // the full height. That requires a height of at least twice the radius. With 80 segments around,
  // each of the ten ribs gets eight points.
  const shape = new THREE.CapsuleGeometry(radius, height - 2 * radius, 14, 80, 12);
  const points = shape.getAttribute('position');
  for (let index = 0; index < points.count; index++) {
    const [x, z] = [points.getX(index), points.getZ(index)];
    // Ten whole waves fit around the circle, so the ribs meet where atan2 jumps from pi to -pi.
    // The radius varies between 0.9 and 1.1 times its value.
    const rib = 1 + 0.1 * Math.cos(Math.atan2(z, x) * 10);
    points.setXYZ(index, x * rib, points.getY(index), z * rib);
  }
  // The points have moved, and with the old normals the light would still fall as on a smooth
  // capsule.
  shape.computeVertexNormals();
  const mesh = new THREE.Mesh(shape, green);
  // The geometry is centred on its origin; adding half the height makes the given position its
  // lower end.
  return place(mesh, [at[0], at[1] + height / 2, at[2]]);
}

export function wallArt(finish: string) {
  const artwork = printed(canvasTexture(700, 980, artworks[finish]!));
  const frame = wood(finish === 'leaves' ? 'black' : 'oak');
  const [width, height, thickness] = [0.5, 0.7, 0.018];
  // The upright bars take the full height, and the crossbars fit between them at 0.464 long, so no
  // two bars overlap. The picture is 0.48 wide and reaches 8 mm behind each upright.
  return group(
    imagePlane(width - 0.02, height - 0.02, artwork, [0, height / 2, 0.012]),
    ...[-1, 1].map((side) =>
      box([thickness, height, 0.028], frame, [side * (width / 2 - thickness / 2), 0, 0.014]),
    ),
    ...[0, 1].map((end) =>
      box([width - 2 * thickness, thickness, 0.028], frame, [0, end * (height - thickness), 0.014]),
    ),
  );
}

type Draw = (context: OffscreenCanvasRenderingContext2D) => void;

/**
 * Wraps a drawing in a pale border, 90 pixels wide at the sides and 100 at top and bottom. The
 * drawing keeps the coordinates of the full canvas, and the clip cuts off what reaches into the
 * border. Save and restore are needed because a clip can't be widened again otherwise.
 */
const withPassepartout =
  (draw: Draw): Draw =>
  (context) => {
    context.fillStyle = '#f8f5ee';
    context.fillRect(0, 0, 700, 980);
    context.save();
    context.beginPath();
    context.rect(90, 100, 520, 780);
    context.clip();
    draw(context);
    context.restore();
  };

const artworks: Record<string, Draw> = {
  dunes: withPassepartout((context) => {
    context.fillStyle = '#f3dcc0';
    context.fillRect(0, 0, 700, 980);
    context.fillStyle = '#d9805a';
    context.beginPath();
    context.arc(440, 330, 82, 0, Math.PI * 2);
    context.fill();
    const layers = ['#e6c096', '#d9a878', '#c58a5e', '#a96a47', '#7d4a35'];
    layers.forEach((colour, index) => {
      // Each layer starts 90 lower and is filled down to the bottom, so it covers the one before
      // and the order of colours runs from far to near. The slope alternates: the second layer has
      // top 530 and goes from 590 at the left to 470 at the right.
      const top = 440 + index * 90;
      context.fillStyle = colour;
      context.beginPath();
      context.moveTo(0, 980);
      context.lineTo(0, top + (index % 2 ? 60 : -20));
      context.bezierCurveTo(
        200,
        top - 110 + index * 30,
        330,
        top + 120,
        700,
        top - (index % 2 ? 60 : -30),
      );
      context.lineTo(700, 980);
      context.fill();
    });
  }),
  leaves: withPassepartout((context) => {
    context.fillStyle = '#ece7d8';
    context.fillRect(0, 0, 700, 980);
    context.strokeStyle = '#5f6f4e';
    context.lineWidth = 6;
    context.beginPath();
    context.moveTo(330, 880);
    context.quadraticCurveTo(370, 520, 340, 190);
    context.stroke();
    for (let index = 0; index < 13; index++) {
      const y = 800 - index * 48;
      const side = index % 2 ? 1 : -1;
      context.save();
      // Moving the origin to the stem makes the leaf turn around its base instead of the canvas
      // corner. The restore below undoes both steps, or the moves would add up from leaf to leaf.
      context.translate(350, y);
      context.rotate(side * 0.95);
      context.fillStyle = ['#7d8f69', '#5f7552', '#a3ae93'][index % 3]!;
      context.beginPath();
      context.moveTo(0, 0);
      // Leaves shorten towards the top of the stem, from 225 to 129 pixels.
      context.quadraticCurveTo(58, -105, 0, -225 + index * 8);
      context.quadraticCurveTo(-58, -105, 0, 0);
      context.fill();
      context.restore();
    }
  }),
  arches: withPassepartout((context) => {
    context.fillStyle = '#f2e4d2';
    context.fillRect(0, 0, 700, 980);
    const colours = ['#b9603f', '#d08a60', '#e5b48c', '#f2e4d2', '#8a9a82'];
    colours.forEach((colour, index) => {
      // Half-widths shrink from 205 to 45, each arch painted over the last. The fourth has the
      // background colour and so looks like a gap.
      const half = 205 - index * 40;
      context.fillStyle = colour;
      context.beginPath();
      context.moveTo(350 - half, 880);
      context.lineTo(350 - half, 470);
      // From pi to 0 in the default clockwise direction, the arc passes over the top, because y
      // points down on a canvas.
      context.arc(350, 470, half, Math.PI, 0);
      context.lineTo(350 + half, 880);
      context.fill();
    });
    context.fillStyle = '#d9a441';
    context.beginPath();
    context.arc(520, 210, 46, 0, Math.PI * 2);
    context.fill();
  }),
};

export function tile(finish: string) {
  const stone = { marble: marble(), terracotta: clay('terracotta'), slate: slate() }[finish]!;
  // Tiles of 0.59 on a grid of 0.6 leave joints of 10 mm. The base is 2 mm lower than the tiles
  // and shows through as the grout.
  return group(
    box([1.19, 0.012, 1.19], lacquer('#d9d4cb'), [0, 0, 0]),
    ...[0, 1, 2, 3].map((index) =>
      box(
        [0.59, 0.014, 0.59],
        stone,
        [((index % 2) - 0.5) * 0.6, 0, (Math.floor(index / 2) - 0.5) * 0.6],
        { round: 0.0025 },
      ),
    ),
  );
}

export function giftCard(finish: string) {
  const [baseColor, textColor] =
    finish === 'gold' ? ['#c9a24b', '#fff8e6'] : [colourOf('teal'), '#f4e3bd'];
  // The canvas has the proportions of the card, 1080 to 680 as 0.108 to 0.068, so the lettering
  // isn't stretched.
  const face = printed(
    canvasTexture(1080, 680, (context) => {
      const gradient = context.createLinearGradient(0, 0, 1080, 680);
      gradient.addColorStop(0, baseColor);
      gradient.addColorStop(1, finish === 'gold' ? '#a87f2e' : '#1f5155');
      context.fillStyle = gradient;
      context.fillRect(0, 0, 1080, 680);
      context.strokeStyle = textColor;
      context.globalAlpha = 0.28;
      context.lineWidth = 3;
      for (let ring = 1; ring < 9; ring++) {
        context.beginPath();
        context.arc(1080, 680, ring * 70, 0, Math.PI * 2);
        context.stroke();
      }
      // The faint rings are done, and the text would be just as faint without this reset.
      context.globalAlpha = 1;
      context.fillStyle = textColor;
      // The font has to be loaded before this runs, since a canvas draws with a fallback font
      // otherwise and doesn't redraw later.
      context.font = '700 92px Figtree';
      context.fillText('Velmora Home', 80, 180);
      context.font = '400 46px Figtree';
      context.fillText('Gift card', 84, 256);
    }),
    0.45,
  );
  const card = new THREE.Mesh(roundedCard(), face);
  return group(
    place(card, [-0.03, 0.035, 0.066], [-0.3, 0.12, 0]),
    present(finish === 'gold' ? 'ivory' : 'sand', textColor),
  );
}

/** The gift box behind the card. */
const present = (paperColor: string, ribbon: string) =>
  place(
    group(
      box([0.1, 0.05, 0.075], lacquer(paperColor), [0, 0, 0], { round: 0.002 }),
      box([0.104, 0.014, 0.079], lacquer(paperColor), [0, 0.046, 0], { round: 0.002 }),
      box([0.014, 0.0615, 0.0805], linen(ribbon), [0.022, 0, 0], { round: 0.001 }),
      mirrored((side) =>
        tube(
          [
            [0.022, 0.061, 0],
            [0.022 + side * 0.02, 0.082, 0.006],
            [0.022 + side * 0.03, 0.07, 0.002],
            [0.022, 0.062, 0],
          ],
          0.0028,
          linen(ribbon),
        ),
      ),
    ),
    [0.014, 0, 0],
    [0, -0.2, 0],
  );

function roundedCard() {
  const [width, height, round] = [0.108, 0.068, 0.005];
  const outline = new THREE.Shape();
  const [x, y] = [width / 2 - round, height / 2 - round];
  // The arcs run counterclockwise around centres set in by the corner radius. Three.js joins the
  // end of one to the start of the next with a straight line, which forms the edges.
  outline.absarc(x, y, round, 0, Math.PI / 2);
  outline.absarc(-x, y, round, Math.PI / 2, Math.PI);
  outline.absarc(-x, -y, round, Math.PI, 1.5 * Math.PI);
  outline.absarc(x, -y, round, 1.5 * Math.PI, 2 * Math.PI);
  const shape = new THREE.ShapeGeometry(outline, 12);
  const [points, uv] = [shape.getAttribute('position'), shape.getAttribute('uv')];
  // ShapeGeometry uses the raw x and y as texture coordinates, which would show a tiny part of the
  // picture. Dividing by the size and adding 0.5 maps x from -0.054 to 0.054 onto 0 to 1.
  for (let index = 0; index < points.count; index++)
    uv.setXY(index, points.getX(index) / width + 0.5, points.getY(index) / height + 0.5);
  return shape;
}
