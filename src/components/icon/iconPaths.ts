import type { IconPaths } from './Icon';

const dot = (x: number, y: number, r = 1.1) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

const disc = dot(12, 12, 9);
const heart =
  'M12 20C6.6 16.3 3.2 13 3.2 9.2 3.2 6.4 5.3 4.5 7.7 4.5c1.8 0 3.4 1 4.3 2.7.9-1.7 2.5-2.7 4.3-2.7 2.4 0 4.5 1.9 4.5 4.7 0 3.8-3.4 7.1-8.8 10.8z';
const star = 'M12 3.5l2.6 5.5 6 .8-4.4 4.2 1.1 6L12 17.1 6.7 20l1.1-6-4.4-4.2 6-.8z';
const handset =
  'M6.3 4h3l1.5 4.2-2 1.5a11.5 11.5 0 0 0 5.5 5.5l1.5-2 4.2 1.5v3a2 2 0 0 1-2.2 2C10.5 19 5 13.5 4.3 6.2a2 2 0 0 1 2-2.2z';
const trolley = `M2.8 4.5h2.7l2.3 11h9.9l2.5-8H6.2${dot(9, 19.3, 1.2)}${dot(16.5, 19.3, 1.2)}`;
const squares = 'M4 4h6.5v6.5H4zM13.5 4H20v6.5h-6.5zM4 13.5h6.5V20H4zM13.5 13.5H20V20h-6.5z';
const bulb = 'M9.5 17.5c0-1-.4-1.7-1.1-2.3a6 6 0 1 1 7.2 0c-.7.6-1.1 1.3-1.1 2.3z';
const speaker = 'M4 9.5h3.5L12 5.5v13l-4.5-4H4z';
const eye =
  'M2.5 12C4.6 8 8 5.8 12 5.8s7.4 2.2 9.5 6.2c-2.1 4-5.5 6.2-9.5 6.2S4.6 16 2.5 12zM12 15a3 3 0 1 0 0-6 3 3 0 0 0 0 6z';
const parcel = 'M12 3.5l8 4v9l-8 4-8-4v-9zM4 7.5l8 4 8-4M12 11.5v9';

const drawn = {
  // Navigation
  back: { line: 'M20 12H4.5M10.5 6l-6 6 6 6', directional: true },
  forward: { line: 'M4 12h15.5M13.5 6l6 6-6 6', directional: true },
  chevronStart: { line: 'M15 5.5L8.5 12l6.5 6.5', directional: true },
  chevronEnd: { line: 'M9 5.5l6.5 6.5L9 18.5', directional: true },
  chevronUp: { line: 'M5.5 15L12 8.5l6.5 6.5' },
  chevronDown: { line: 'M5.5 9l6.5 6.5L18.5 9' },
  trending: { line: 'M3.5 17l5.5-5.5 4 4 7.5-8M15.5 7h5v5' },
  refresh: { line: 'M19.5 13a7.6 7.6 0 1 1-1.9-6l2.4 2.5M20 4.5v5h-5' },
  undo: { line: 'M8 18.5h7a4.8 4.8 0 0 0 0-9.5H4.5M8 5.5L4.5 9 8 12.5', directional: true },

  // Status
  close: { line: 'M6 6l12 12M18 6L6 18' },
  closeCircle: { line: `${disc}M9 9l6 6M15 9l-6 6` },
  plus: { line: 'M12 5v14M5 12h14' },
  minus: { line: 'M5 12h14' },
  check: { line: 'M5 12.5l4.7 4.7L19 7.5' },
  checkCircle: { line: `${disc}M8 12.3l2.8 2.8L16 9.5` },
  info: { line: `${disc}M12 11v5.3`, solid: dot(12, 7.8) },
  alert: { line: `${disc}M12 7.5v5.5`, solid: dot(12, 16.3) },
  warning: { line: 'M12 4l9 15.5H3zM12 10v4.3', solid: dot(12, 16.9) },
  help: {
    line: `${disc}M9.5 9.8a2.5 2.5 0 1 1 3.7 2.2c-.8.4-1.2.9-1.2 1.7`,
    solid: dot(12, 16.6),
  },

  // Tabs, each with its selected variant
  home: { line: 'M3.5 11.3L12 4l8.5 7.3M5.7 9.7V20h4.3v-5.5h4V20h4.3V9.7' },
  homeSolid: { solid: 'M12 2.8l10 8.6-1.2 1.4-1.6-1.4V21H14v-5.5h-4V21H4.8v-9.6l-1.6 1.4L2 11.4z' },
  categories: { line: squares },
  categoriesSolid: { line: squares, solid: squares },
  cart: { line: trolley },
  cartSolid: { line: trolley, solid: `M6.2 7.5h14l-2.5 8H7.8z${dot(9, 19.3)}${dot(16.5, 19.3)}` },
  heart: { line: heart },
  heartSolid: { line: heart, solid: heart },
  ideas: { line: `${bulb}M10 20.5h4` },
  ideasSolid: { line: `${bulb}M10 20.5h4`, solid: bulb },
  account: { line: `${dot(12, 8, 4)}M4.5 20c.5-3.8 3.5-5.8 7.5-5.8s7 2 7.5 5.8z` },
  accountSolid: {
    line: `${dot(12, 8, 4)}M4.5 20c.5-3.8 3.5-5.8 7.5-5.8s7 2 7.5 5.8z`,
    solid: `${dot(12, 8, 4)}M4.5 20c.5-3.8 3.5-5.8 7.5-5.8s7 2 7.5 5.8z`,
  },
  call: { line: handset },
  callSolid: { line: handset, solid: handset },

  // Search
  search: { line: `${dot(11, 11, 6.8)}M16 16l4.5 4.5` },
  filter: {
    line: `M4 7.5h8.5M17.5 7.5H20M4 16.5h2.5M11.5 16.5H20${dot(15, 7.5, 2.3)}${dot(9, 16.5, 2.3)}`,
  },
  sort: { line: 'M7.5 19V5.5M4 9l3.5-3.5L11 9M16.5 5v13.5M13 15l3.5 3.5L20 15' },
  scan: { line: 'M4 8.5V4h4.5M15.5 4H20v4.5M20 15.5V20h-4.5M8.5 20H4v-4.5M4 12h16' },

  // Products
  size: { line: 'M15.5 3.5l5 5-12 12-5-5zM12.5 6.5l2 2M9.5 9.5l2 2M6.5 12.5l2 2' },
  colour: {
    line: 'M12 3.5a8.5 8.5 0 0 0 0 17c1.6 0 2.1-1.1 1.6-2.3-.6-1.5.3-2.7 1.9-2.7h2a3 3 0 0 0 3-3c0-5-3.8-9-8.5-9z',
    solid: `${dot(7.8, 12.5)}${dot(9.8, 8.3)}${dot(14.5, 7.7)}`,
  },
  grass: {
    line: 'M3.5 19.5h17M6.5 19.5c0-4-1-7-2.5-9M10 19.5c0-6 0-10-1.5-14M13.5 19.5c0-5 .5-9 2.5-12.5M17 19.5c0-4 1-6.5 3-8.5',
  },
  sun: {
    line: `${dot(12, 12, 4)}M12 3v2.5M12 18.5V21M3 12h2.5M18.5 12H21M5.6 5.6l1.8 1.8M16.6 16.6l1.8 1.8M5.6 18.4l1.8-1.8M16.6 7.4l1.8-1.8`,
  },
  paw: {
    line: 'M12 12.5c2.4 0 5 2.6 5 4.8 0 1.7-1.3 2.4-2.7 2.1-1.5-.3-3.1-.3-4.6 0-1.4.3-2.7-.4-2.7-2.1 0-2.2 2.6-4.8 5-4.8z',
    solid: `${dot(5.3, 11.3, 1.6)}${dot(9.3, 7, 1.7)}${dot(14.7, 7, 1.7)}${dot(18.7, 11.3, 1.6)}`,
  },
  fire: {
    line: 'M12.5 3.5c.6 3.6 5.7 5.3 5.7 10.2A6.1 6.1 0 0 1 12 20a6.1 6.1 0 0 1-6.2-6.3c0-2.5 1.4-4 2.6-5.4.2 1.7.8 2.7 1.9 3.2-.3-3 .4-6 2.2-8z',
  },
  bacteria: {
    line: `${dot(12, 12, 5)}M12 7V4M12 20v-3M7 12H4M20 12h-3M8.5 8.5L6.3 6.3M17.7 17.7l-2.2-2.2M8.5 15.5l-2.2 2.2M17.7 6.3l-2.2 2.2`,
    solid: `${dot(10.5, 11)}${dot(13.5, 13)}`,
  },
  star: { line: star },
  starSolid: { line: star, solid: star },
  turn: {
    line: 'M9 16.3C5.8 15.8 3.5 14.5 3.5 12.5 3.5 10 7.3 8 12 8s8.5 2 8.5 4.5c0 2.3-3.3 4.2-7.5 4.5M15.5 14.3L12.8 17l2.7 2.7',
  },
  cube: { line: parcel },
  tag: {
    line: 'M12.5 3.5h8v8l-8.7 8.7a1.2 1.2 0 0 1-1.7 0l-6.3-6.3a1.2 1.2 0 0 1 0-1.7z',
    solid: dot(16.5, 7.5, 1.2),
  },
  flash: { solid: 'M13.7 2.5L5 13.5h5.5l-1.2 8L19 9.5h-6z' },
  calculator: {
    line: 'M5.5 3.5h13v17h-13zM8.5 7h7v3h-7z',
    solid: `${dot(9, 13.7)}${dot(12, 13.7)}${dot(15, 13.7)}${dot(9, 17)}${dot(12, 17)}${dot(15, 17)}`,
  },
  tools: {
    line: 'M19.9 7.3a4.8 4.8 0 0 1-6.4 5.8l-6.8 6.8a2 2 0 0 1-2.8-2.8l6.8-6.8a4.8 4.8 0 0 1 5.8-6.4l-2.8 2.9.5 2.7 2.7.5z',
  },

  // Checkout
  gift: {
    line: 'M4.5 11.5h15V20h-15zM3.5 7.5h17v4h-17zM12 7.5V20M12 7.5c-1.5 0-4.5-.2-4.5-2.2 0-1.2.9-1.8 1.8-1.8 1.7 0 2.7 2.3 2.7 4zM12 7.5c1.5 0 4.5-.2 4.5-2.2 0-1.2-.9-1.8-1.8-1.8-1.7 0-2.7 2.3-2.7 4z',
  },
  coupon: {
    line: 'M3.5 6.5h17v3.3a2.2 2.2 0 0 0 0 4.4v3.3h-17v-3.3a2.2 2.2 0 0 0 0-4.4zM14.5 9.5l-5 5',
    solid: `${dot(9.7, 9.9)}${dot(14.3, 14.1)}`,
  },
  card: { line: 'M3 5.5h18v13H3zM3 10h18M6 15h4' },
  giftCard: {
    line: 'M3 5.5h18v13H3zM3 11h18M9 5.5v13M9 11c-3.5 0-4.5-3.5-2.5-3.5S9 9.5 9 11zM9 11c3.5 0 4.5-3.5 2.5-3.5S9 9.5 9 11z',
  },
  wallet: {
    line: 'M18 9V5H6a2 2 0 0 0 0 4h14v10.5H6a2 2 0 0 1-2-2V7',
    solid: dot(16.3, 14.3, 1.2),
  },
  cash: { line: `M3 6.5h18v11H3z${dot(12, 12, 2.6)}M6 9.5v5M18 9.5v5` },
  instalments: { line: `${disc}M12 3v9l6.4 6.4M12 12H3` },
  invoice: {
    line: 'M5.5 3.5h13v17l-2.2-1.5-2.1 1.5-2.2-1.5-2.2 1.5-2.1-1.5-2.2 1.5zM8.5 8.5h7M8.5 12.5h7',
  },
  shield: {
    line: 'M12 3.5l7.5 2.5v6c0 4-2.8 7-7.5 8.5-4.7-1.5-7.5-4.5-7.5-8.5V6zM8.7 11.8l2.5 2.5 4.2-4.6',
  },
  medal: { line: `${dot(12, 9, 5.5)}M8.6 13.5L7.5 21l4.5-2.5 4.5 2.5-1.1-7.5` },

  // Delivery
  delivery: {
    line: `M4.7 16.8H2.5V6.5h11v10.3H9.3M13.5 10h4l4 3.7v3.1h-1.8M13.5 16.8h1.6${dot(7, 17, 2.3)}${dot(17.4, 17, 2.3)}`,
    directional: true,
  },
  parcel: { line: parcel },
  store: {
    line: 'M4.8 11v9h14.4v-9M10 20v-5h4v5M3.5 8l2-4h13l2 4c0 1.7-1.2 2.8-2.8 2.8S14.9 9.7 14.9 8c0 1.7-1.3 2.8-2.9 2.8S9.1 9.7 9.1 8c0 1.7-1.2 2.8-2.8 2.8S3.5 9.7 3.5 8zM3.5 8h17',
  },
  collect: { line: 'M5 8.5h14L20 20H4zM8.5 11.5V7a3.5 3.5 0 0 1 7 0v4.5' },
  location: {
    line: `M12 21c-4.6-4.5-7-7.9-7-11.1a7 7 0 0 1 14 0c0 3.2-2.4 6.6-7 11.1z${dot(12, 10, 2.5)}`,
  },
  locate: {
    line: `${dot(12, 12, 6.5)}M12 2.5v3M12 18.5v3M2.5 12h3M18.5 12h3`,
    solid: dot(12, 12, 2.2),
  },
  direction: { line: 'M12 3l9 9-9 9-9-9zM9 15v-3.5h5.5M12.3 9l2.5 2.5-2.5 2.5' },
  clock: { line: `${disc}M12 7v5.2l3.3 2` },
  timer: { line: `${dot(12, 13.2, 7.5)}M12 9.2v4.2l2.6 1.6M9.5 2.8h5M18.3 5.7l1.5 1.5` },
  calendar: { line: 'M4 5.5h16V20H4zM4 10h16M8 3.5v4M16 3.5v4' },
  work: { line: 'M3.5 8h17v11.5h-17zM9 8V5h6v3M3.5 13h17' },

  // Actions
  edit: { line: 'M4.5 19.5l1-4.2L16 4.8l3.2 3.2L8.7 18.5zM13.7 7.1l3.2 3.2' },
  bin: { line: 'M4.5 6.5h15M9 6.5V4h6v2.5M6.5 6.5L7.3 20h9.4l.8-13.5M10 10v6.5M14 10v6.5' },
  copy: { line: 'M8.5 8.5h11v11h-11zM15.5 8.5v-4h-11v11h4' },
  share: { line: 'M12 15V3.5M8 7l4-3.5L16 7M7 10.5H5V20.5h14v-10h-2' },
  download: { line: 'M12 4v11.5M7.5 11.5L12 16l4.5-4.5M4.5 20h15' },
  camera: { line: `M3.5 7.5H8L9.5 5h5L16 7.5h4.5V19h-17z${dot(12, 13, 3.5)}` },
  image: { line: `M4 5h16v14H4zM4 16.5l4.5-4.5 4 4 2.5-2.5 5 4.5`, solid: dot(15.5, 9, 1.3) },
  play: { solid: 'M7.5 4.5v15l12-7.5z' },
  sound: { line: `${speaker}M15 9.5a3.6 3.6 0 0 1 0 5M17.5 7a7 7 0 0 1 0 10` },
  muted: { line: `${speaker}M15.5 9.7l4.6 4.6M20.1 9.7l-4.6 4.6` },
  eye: { line: eye },
  eyeOff: { line: `${eye}M4.5 19.5l15-15` },

  // Help and settings
  callBack: { line: `${handset}M20 4l-5.5 5.5M14.5 5v4.5H19` },
  headset: {
    line: 'M4.5 14v-2a7.5 7.5 0 0 1 15 0v2M4.5 13.5H7.5v5.5h-2a1 1 0 0 1-1-1zM19.5 13.5h-3v5.5h2a1 1 0 0 0 1-1zM19.5 18c0 2-1.3 3-3.5 3h-2.5',
  },
  chat: { line: 'M4 5h16v11.5h-8.5L7 20v-3.5H4zM8 9.5h8M8 12.5h5' },
  mail: { line: 'M3.5 5.5h17v13h-17zM3.5 6.5L12 13l8.5-6.5' },
  bell: { line: 'M6 16.5V11a6 6 0 0 1 12 0v5.5l1.5 1.5h-15zM10 20.5h4' },
  globe: {
    line: `${disc}M3 12h18M12 3c2.5 2.5 3.7 5.5 3.7 9s-1.2 6.5-3.7 9c-2.5-2.5-3.7-5.5-3.7-9S9.5 5.5 12 3z`,
  },
  settings: {
    line: `${dot(12, 12, 2.8)}${dot(12, 12, 6.5)}M12 2.7v2.8M12 18.5v2.8M2.7 12h2.8M18.5 12h2.8M5.4 5.4l2 2M16.6 16.6l2 2M5.4 18.6l2-2M16.6 7.4l2-2`,
  },
  power: { line: 'M12 3.5v8M7.2 6.3a7.6 7.6 0 1 0 9.6 0' },
} satisfies Record<string, IconPaths>;

export const iconPaths: Record<keyof typeof drawn, IconPaths> = drawn;
