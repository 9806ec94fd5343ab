/**
 * Makes `src/assets/fonts` from the packages that bring the letters. Phones find a font by the names
 * in its file, so these become the names that styles use. When a package has changed, run
 * `npx tsx scripts/fonts.ts`.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(__dirname, '../src/assets/fonts');

/** In thousandths of the size: how far letters reach above and below the line that they stand on. */
interface Reach {
  above: number;
  below: number;
}

const latin: Reach = { above: 950, below: 250 };
/** The files tell of less, and phones and browsers cut off the dots that exceed it. */
const arabic: Reach = { above: 940, below: 410 };

const files: [family: string, weight: string, source: string, reach: Reach][] = [
  ['Gilroy', 'Light', 'figtree/300Light/Figtree_300Light', latin],
  ['Gilroy', 'Regular', 'figtree/400Regular/Figtree_400Regular', latin],
  ['Gilroy', 'Medium', 'figtree/500Medium/Figtree_500Medium', latin],
  ['Gilroy', 'SemiBold', 'figtree/600SemiBold/Figtree_600SemiBold', latin],
  ['Gilroy', 'Bold', 'figtree/700Bold/Figtree_700Bold', latin],
  ['Almarai', 'Light', 'almarai/300Light/Almarai_300Light', arabic],
  ['Almarai', 'Regular', 'almarai/400Regular/Almarai_400Regular', arabic],
  ['Almarai', 'Bold', 'almarai/700Bold/Almarai_700Bold', arabic],
];

for (const [family, weight, source, reach] of files) {
  const tables = readTables(readFileSync(require.resolve(`@expo-google-fonts/${source}.ttf`)));
  tables.set('name', nameTable(tables.get('name')!, family, weight));
  setReach(tables, reach);
  writeFileSync(join(folder, `${family}-${weight}.ttf`), writeTables(tables));
}

type Tables = Map<string, Buffer>;

function readTables(font: Buffer): Tables {
  const entries = Array.from({ length: font.readUInt16BE(4) }, (_, index) => {
    const entry = font.subarray(12 + index * 16);
    const start = entry.readUInt32BE(8);
    const table = Buffer.from(font.subarray(start, start + entry.readUInt32BE(12)));
    return [entry.toString('latin1', 0, 4), table] as const;
  });
  return new Map(entries);
}

function setReach(tables: Tables, { above, below }: Reach) {
  const heights = tables.get('hhea')!;
  const metrics = tables.get('OS/2')!;
  for (const [table, at] of [[heights, 4] as const, [metrics, 68] as const]) {
    table.writeInt16BE(above, at);
    table.writeInt16BE(-below, at + 2);
    table.writeInt16BE(0, at + 4);
  }
  // Says that the heights above hold everywhere.
  metrics.writeUInt16BE(metrics.readUInt16BE(62) | (1 << 7), 62);
}

/** All else that the table tells stays: who made the font, and on what terms it may be used. */
function nameTable(old: Buffer, family: string, weight: string): Buffer {
  const texts = new Map(readNames(old));
  const ownFamily = weight === 'Regular' ? family : `${family} ${weight}`;
  const names: [number, string][] = [
    [1, ownFamily],
    [2, 'Regular'],
    [3, `${family}-${weight}`],
    [4, `${family} ${weight}`],
    [6, `${family}-${weight}`],
    [16, family],
    [17, weight],
  ];
  for (const [id, text] of names) texts.set(id, text);

  const records = [...texts].toSorted(([a], [b]) => a - b);
  const head = Buffer.alloc(6 + records.length * 12);
  head.writeUInt16BE(records.length, 2);
  head.writeUInt16BE(head.length, 4);
  let start = 0;
  const written = records.map(([id, text], index) => {
    const letters = Buffer.from(text, 'utf16le').swap16();
    const record = [3, 1, 0x409, id, letters.length, start];
    for (const [at, value] of record.entries()) head.writeUInt16BE(value, 6 + index * 12 + at * 2);
    start += letters.length;
    return letters;
  });
  return Buffer.concat([head, ...written]);
}

function readNames(table: Buffer): [id: number, text: string][] {
  const texts = table.readUInt16BE(4);
  return Array.from({ length: table.readUInt16BE(2) }, (_, index) => {
    const record = table.subarray(6 + index * 12);
    const start = texts + record.readUInt16BE(10);
    const letters = Buffer.from(table.subarray(start, start + record.readUInt16BE(8)));
    return [record.readUInt16BE(6), letters.swap16().toString('utf16le')];
  });
}

function writeTables(tables: Tables): Buffer {
  tables.get('head')!.writeUInt32BE(0, 8);
  const count = tables.size;
  const power = Math.floor(Math.log2(count));
  const head = Buffer.alloc(12 + count * 16);
  head.writeUInt32BE(0x00010000, 0);
  head.writeUInt16BE(count, 4);
  head.writeUInt16BE(2 ** power * 16, 6);
  head.writeUInt16BE(power, 8);
  head.writeUInt16BE(count * 16 - 2 ** power * 16, 10);

  let start = head.length;
  const padded = [...tables].map(([tag, table], index) => {
    const entry = head.subarray(12 + index * 16);
    entry.write(tag, 'latin1');
    entry.writeUInt32BE(sumOf(table), 4);
    entry.writeUInt32BE(start, 8);
    entry.writeUInt32BE(table.length, 12);
    const whole = Buffer.concat([table, Buffer.alloc(-table.length & 3)]);
    start += whole.length;
    return whole;
  });
  const font = Buffer.concat([head, ...padded]);
  const place = head.subarray(12 + [...tables.keys()].indexOf('head') * 16).readUInt32BE(8);
  font.writeUInt32BE((0xb1b0afba - sumOf(font)) >>> 0, place + 8);
  return font;
}

function sumOf(table: Buffer): number {
  let sum = 0;
  const whole = Buffer.concat([table, Buffer.alloc(-table.length & 3)]);
  for (let at = 0; at < whole.length; at += 4) sum = (sum + whole.readUInt32BE(at)) >>> 0;
  return sum;
}
