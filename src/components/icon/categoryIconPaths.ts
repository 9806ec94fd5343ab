const range = (count: number) => Array.from({ length: count }, (_, index) => index);
const disc = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;
const box = (x: number, y: number, width: number, height: number) =>
  `M${x} ${y}h${width}v${height}h${-width}z`;

function sofa(seats: number) {
  const half = 3.4 + seats * 1.4;
  const [start, end] = [12 - half, 12 + half];
  const seams = range(seats - 1).map(
    (seam) => `M${start + 2.4 + ((seam + 1) * (2 * half - 4.8)) / seats} 6.5v7.5`,
  );
  return (
    `M${start + 1.2} 11V8a1.5 1.5 0 0 1 1.5-1.5H${end - 2.7}a1.5 1.5 0 0 1 1.5 1.5v3` +
    `M${start} 11h2.4v3H${end - 2.4}v-3H${end}v7H${start}zM${start + 1} 18v1.5M${end - 1} 18v1.5` +
    seams.join('')
  );
}

/** A dining table with chairs, seen from above. */
function diningTable(seats: number) {
  const alongside = (seats - 2) / 2;
  const chairs = range(alongside).map((chair) => {
    const x = 5.5 + ((chair + 0.5) * 13) / alongside;
    return disc(x, 5.3, 1.2) + disc(x, 18.7, 1.2);
  });
  return box(5.5, 8, 13, 8) + disc(2.9, 12, 1.2) + disc(21.1, 12, 1.2) + chairs.join('');
}

/**
 * A bed seen from its foot end. Wide beds have two pillows, the widest with more space between
 * them.
 */
function bed(half: number) {
  const [start, end] = [12 - half, 12 + half];
  const pillow = (x: number) => box(x, 8.5, 4, 2.5);
  const pillows = half > 6 ? pillow(start + 1.5) + pillow(end - 5.5) : pillow(10);
  return `M${start} 19V5.5H${end}V19M${start} 17H${end}M${start} 11H${end}${pillows}`;
}

const mattress = (half: number) =>
  `${box(12 - half, 9, 2 * half, 6.5)}M${12 - half} 12.2h${2 * half}` +
  range(Math.floor(half / 2))
    .map((button) => `M${12 - half + 2 + button * 4} 10.6h.01`)
    .join('');

const wardrobe = (inside: string) => `${box(5, 3.5, 14, 15.5)}M6.5 19v1.5M17.5 19v1.5${inside}`;
const table = (start: number, top: number) =>
  `M${start} ${top}h${24 - 2 * start}M${start + 1.5} ${top}V19M${22.5 - start} ${top}V19`;
const drawers = (x: number, y: number, width: number, rows: number) =>
  range(rows)
    .map(
      (row) => `${box(x, y + row * 3.8, width, 3.8)}M${x + width / 2 - 1} ${y + row * 3.8 + 1.9}h2`,
    )
    .join('');
const chair = 'M7.5 4v15M7.5 12.5h8.5V19M7.5 5h2.5v7.5';
const recliner = 'M6 5.5l2.5 8h7l4 3.5M8.5 13.5L7 18h9M6 5.5L4.5 6l2.7 9M9.5 10.5h5.5';
const television = `${box(5, 4.5, 14, 8.5)}M12 13v2.5`;

/** Category icons of the search screen, by the file names that the search service returns. */
export const SearchIconMap: Record<string, string | undefined> = {
  '1seater_Sofa.svg': sofa(1),
  '2seater_Sofa.svg': sofa(2),
  '3seater_Sofa.svg': sofa(3),
  '4seater_Sofa.svg': sofa(4),
  'Sofa Sets.svg': `${sofa(3)}M4 3.5h16`,
  'Sofa Beds.svg': `${sofa(2)}M12 2v3M10.7 3.8L12 5l1.3-1.2`,
  'Corner Sofa.svg': 'M3.5 4.5h5v8.5h12v6.5h-17zM3.5 14.5h5M8.5 13v6.5M14.5 13v6.5M6 4.5v10',
  'Outdoor Sofa Sets.svg': `${sofa(2)}${disc(19, 4, 1.5)}M19 1v.5M22 4h-.5M16 4h.5`,
  'Recliners.svg': recliner,
  'massage_chairs.svg': `${recliner}M17.5 4.5c1 1 1 2 0 3s-1 2 0 3M20.5 4.5c1 1 1 2 0 3s-1 2 0 3`,
  'Ottomans & Benches.svg': 'M4 9.5h16v5H4zM6 14.5V18M18 14.5V18M12 9.5v5',
  'Chairs & Stools.svg': 'M4.5 4v15M4.5 12h6v7M14 9.5h6M15 9.5L14 19M19 9.5l1 9.5M14.5 15h5',

  '2_Seater.svg': diningTable(2),
  '2Seater.svg': `${disc(12, 12, 4.5)}${disc(4.5, 12, 1.2)}${disc(19.5, 12, 1.2)}`,
  '4_Seater.svg': diningTable(4),
  '6_Seater.svg': diningTable(6),
  '8_Seater.svg': diningTable(8),
  '10_Seater.svg': diningTable(10),
  '12_Seater.svg': diningTable(12),
  'Dining Table.svg': table(3, 8.5),
  'Dining Set.svg': 'M6.5 10h11M12 10v9M9.5 19h5M3 6v13M3 13.5h4V19M21 6v13M21 13.5h-4V19',
  'Outdoor Dining Set.svg': 'M4 8.5C5 5 8 3.5 12 3.5S19 5 20 8.5zM12 8.5V19M6 13.5h12M9 19h6',
  'Dining Chairs.svg': chair,

  'Office Desks.svg': `${table(3, 8.5)}${drawers(14, 8.5, 5.5, 2)}`,
  'office_chairs.svg':
    'M8.5 4h7l-.5 7.5h-6zM7 13.5h10M12 11.5V18M8 20l4-2 4 2M5.5 9.5v4H7M18.5 9.5v4H17',
  'Kids_Desk.svg': `${table(4, 11)}M8 11V7l3-2.5M9.5 3.5l3 3`,
  'coffee_tables.svg': 'M3 11.5h18M5 11.5V17M19 11.5V17M5 14.5h14',
  'end_table.svg': 'M6 8.5h12M12 8.5V18M8.5 19l3.5-2 3.5 2',
  'console_tables.svg': 'M3 7h18M5 7v12M19 7v12M5 10h14M5 16h14',
  'bedside_tables.svg': `${drawers(6, 7, 12, 2)}M7.5 14.6V19M16.5 14.6V19`,
  'Serving Trolleys.svg': `M4 6h16M5 6v11h14V6M5 12h14${disc(7, 19, 1.3)}${disc(17, 19, 1.3)}`,

  'Beds.svg': 'M3 6v13M3 16h18M21 19v-5.5a2 2 0 0 0-2-2H3M5.5 11.5V9h5v2.5',
  'single_Bed.svg': bed(5),
  'queen_Bed.svg': bed(7),
  'king_Bed.svg': bed(8.5),
  'super_King_bed.svg': bed(10),
  'Kids Bed.svg': 'M4 3.5v16M20 3.5v16M4 9h16M4 17h16M6.5 9V6.8h4V9M6.5 17v-2.2h4V17M16 9v8M18 9v8',
  'Bedroom Sets.svg': `M2.5 6v13M2.5 16h12M14.5 19v-7.5h-12M4.5 11.5V9h4v2.5${drawers(17, 11.5, 5, 2)}`,
  'Single Mattress.svg': mattress(5),
  'Queen Mattress.svg': mattress(7),
  'King Mattress.svg': mattress(8.5),
  'Super King Mattress.svg': mattress(10),

  'swing_wardrobes.svg': wardrobe('M12 3.5V19M10.5 10.5v2M13.5 10.5v2'),
  'sliding_wardrobes.svg': wardrobe('M12 3.5V19M8.5 8.5L7 10l1.5 1.5M15.5 8.5L17 10l-1.5 1.5'),
  'Kids_Wardrobe.svg': wardrobe('M12 3.5v10.3M5 13.8h14M10.5 8v2M13.5 8v2M10.5 16.5h3'),
  'Chest of Drawers.svg': `${drawers(5, 4.5, 14, 3)}M6.5 15.9V19M17.5 15.9V19`,
  'Cabinets & Sideboards.svg': `${box(3, 8, 18, 8.5)}M9 8v8.5M15 8v8.5M7.5 12h.01M13.5 12h.01M16.5 12h.01M5 16.5V19M19 16.5V19`,
  'Shoe Cabinets.svg': `${box(5, 4.5, 14, 14.5)}M5 11.8h14M8 9.5h4.5l3 .5M8 16.8h4.5l3 .5`,
  'Book Cases.svg': `${box(5, 3.5, 14, 16)}M5 9h14M5 14.3h14M8 5.5V9M10.5 5.5V9M15 11v3.3M12.5 11v3.3`,
  'Wall Shelves.svg':
    'M4 9h16M6 9v2.5M18 9v2.5M4 17h16M6 17v2.5M18 17v2.5M8 9V5.5h3V9M14 17v-3h3v3',
  'Organiser.svg': `${box(4, 4, 16, 16)}M9.3 4v16M14.7 4v16M4 9.3h16M4 14.7h16`,
  'TV Media Units.svg': `${television}${box(3, 15.5, 18, 3.5)}M12 15.5V19`,
  'TV Media Units-1.svg': `${television}M3 15.5h18M5 15.5V20M19 15.5V20M5 18h14`,

  'Dressing Mirrors.svg':
    'M12 3.5c3 0 5 2.8 5 6.5s-2 6.5-5 6.5-5-2.8-5-6.5 2-6.5 5-6.5zM12 16.5v2.5M8.5 19.5h7M10 8l2-2',
  'Coat Stands.svg': 'M12 3.5V19M8 20l4-2 4 2M12 8L7.5 5M12 8l4.5-3M12 12l-3.5-2.3M12 12l3.5-2.3',
  'Kids_Accessories.svg': `${disc(12, 13.5, 5)}${disc(7.2, 7.8, 2.2)}${disc(16.8, 7.8, 2.2)}M10.2 12.5h.01M13.8 12.5h.01M10.5 15.5c1 .8 2 .8 3 0`,
};
