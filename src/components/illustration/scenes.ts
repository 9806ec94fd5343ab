/** A filled area, or a line if it has a `width`. */
export interface Shape {
  fill: string;
  path: string;
  width?: number;
}

const wood = '#C59A6D';
const board = '#DDBB93';
const cloth = '#8DB5AA';
const shade = '#739D92';
const dark = '#3A3A3A';
const red = '#D12E27';
const paper = '#FFFFFF';
const line = '#D8D2C8';

const rect = (x: number, y: number, width: number, height: number, r = 0) =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}` +
  `a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}` +
  `a${r} ${r} 0 0 1 ${r} ${-r}z`;
const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/** Shapes on a 240 × 240 grid, from back to front. */
export const scenes = {
  sofa: [
    { fill: wood, path: rect(62, 160, 8, 20, 3) + rect(170, 160, 8, 20, 3) },
    { fill: shade, path: rect(58, 82, 124, 64, 18) },
    { fill: red, path: rect(76, 100, 34, 32, 8) },
    { fill: cloth, path: rect(50, 128, 140, 36, 8) },
    { fill: shade, path: rect(119, 130, 2, 18, 1) },
    { fill: cloth, path: rect(38, 108, 26, 58, 12) + rect(176, 108, 26, 58, 12) },
  ],
  trolley: [
    { fill: red, path: rect(96, 66, 34, 40, 8) },
    { fill: board, path: rect(136, 54, 30, 50, 4) },
    { fill: dark, width: 6, path: 'M42 70h18l20 86h92' },
    { fill: cloth, path: 'M66 92h122l-14 50H77z' },
    { fill: paper, width: 3, path: 'M71 108h112M75 125h104M100 94l4 46M127 94v46M154 94l-5 46' },
    { fill: dark, path: circle(92, 176, 9) + circle(160, 176, 9) },
    { fill: paper, path: circle(92, 176, 3.5) + circle(160, 176, 3.5) },
  ],
  parcel: [
    { fill: wood, path: 'M60 98l16-28h88l16 28z' },
    { fill: board, path: rect(60, 98, 120, 82, 4) },
    { fill: '#F2E4D1', path: 'M110 70h20l3 28v26h-26V98z' },
    { fill: paper, path: rect(72, 146, 36, 22, 3) },
    { fill: line, path: rect(77, 152, 26, 3) + rect(77, 159, 16, 3) },
  ],
  van: [
    { fill: line, path: rect(24, 172, 192, 4, 2) },
    { fill: paper, path: rect(40, 88, 108, 76, 8) },
    { fill: cloth, path: rect(40, 132, 108, 10) },
    { fill: red, path: 'M152 108h24q6 0 9 5l15 22v29h-48z' },
    { fill: '#DCEBF2', path: 'M162 118h14l12 18h-26z' },
    { fill: dark, path: circle(74, 166, 14) + circle(174, 166, 14) },
    { fill: paper, path: circle(74, 166, 5) + circle(174, 166, 5) },
  ],
  lamp: [
    { fill: dark, path: rect(118, 96, 4, 82) + rect(96, 174, 48, 7, 3) },
    { fill: '#FBE7B8', path: 'M86 104h68l16 50H70z' },
    { fill: red, path: 'M104 52h32l20 52H84z' },
    { fill: dark, path: rect(140, 104, 2, 24) + circle(141, 130, 3.5) },
  ],
  phone: [
    { fill: dark, path: rect(80, 42, 80, 150, 14) },
    { fill: paper, path: rect(86, 54, 68, 124, 6) },
    { fill: cloth, path: rect(94, 64, 52, 40, 5) },
    { fill: line, path: rect(94, 114, 52, 6, 3) + rect(94, 126, 36, 6, 3) },
    { fill: red, path: rect(94, 150, 52, 18, 5) },
  ],
  card: [
    { fill: board, path: rect(64, 70, 130, 80, 10) },
    { fill: cloth, path: rect(46, 90, 138, 86, 10) },
    { fill: dark, path: rect(46, 106, 138, 16) },
    { fill: paper, path: rect(58, 148, 52, 6, 3) + rect(58, 158, 30, 6, 3) },
    { fill: '#F0C36A', path: rect(150, 146, 22, 18, 4) },
  ],
  ticket: [
    {
      fill: red,
      path: 'M48 84h144a4 4 0 0 1 4 4v24a14 14 0 0 0 0 28v24a4 4 0 0 1-4 4H48a4 4 0 0 1-4-4v-24a14 14 0 0 0 0-28V88a4 4 0 0 1 4-4z',
    },
    { fill: paper, width: 3, path: 'M92 92v8M92 108v8M92 124v8M92 140v8M92 156v6' },
    { fill: paper, width: 6, path: 'M160 106l-36 40' },
    { fill: paper, path: circle(126, 110, 8) + circle(158, 142, 8) },
  ],
  wallet: [
    { fill: cloth, path: rect(74, 62, 96, 50, 4) },
    { fill: paper, path: circle(122, 84, 11) },
    { fill: wood, path: rect(50, 84, 140, 94, 12) },
    { fill: '#A97F55', path: rect(50, 84, 140, 12, 6) },
    { fill: '#A97F55', path: rect(150, 116, 46, 32, 10) },
    { fill: '#F0C36A', path: circle(166, 132, 6) },
  ],
} satisfies Record<string, Shape[]>;
