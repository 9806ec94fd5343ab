/**
 * Generates `src/assets/fonts` from the font packages, renamed to the families used in styles. After
 * updating a package, run `npx tsx scripts/fonts.ts`.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(__dirname, '../src/assets/fonts');

/** In thousandths of the font size. */
interface VerticalMetrics {
  ascent: number;
  descent: number;
}

const latinMetrics: VerticalMetrics = { ascent: 950, descent: 250 };
/** Larger than in the package, whose metrics clip the dots of some letters. */
const arabicMetrics: VerticalMetrics = { ascent: 940, descent: 410 };

const files: [family: string, weight: string, source: string, metrics: VerticalMetrics][] = [
  ['Gilroy', 'Light', 'figtree/300Light/Figtree_300Light', latinMetrics],
  ['Gilroy', 'Regular', 'figtree/400Regular/Figtree_400Regular', latinMetrics],
  ['Gilroy', 'Medium', 'figtree/500Medium/Figtree_500Medium', latinMetrics],
  ['Gilroy', 'SemiBold', 'figtree/600SemiBold/Figtree_600SemiBold', latinMetrics],
  ['Gilroy', 'Bold', 'figtree/700Bold/Figtree_700Bold', latinMetrics],
  ['Almarai', 'Light', 'almarai/300Light/Almarai_300Light', arabicMetrics],
  ['Almarai', 'Regular', 'almarai/400Regular/Almarai_400Regular', arabicMetrics],
  ['Almarai', 'Bold', 'almarai/700Bold/Almarai_700Bold', arabicMetrics],
];

for (const [family, weight, source, metrics] of files) {
  const tables = readTables(readFileSync(require.resolve(`@expo-google-fonts/${source}.ttf`)));
  tables.set('name', createNameTable(tables.get('name')!, family, weight));
  setVerticalMetrics(tables, metrics);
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

function setVerticalMetrics(tables: Tables, { ascent, descent }: VerticalMetrics) {
  const hhea = tables.get('hhea')!;
  const os2 = tables.get('OS/2')!;
  for (const [table, offset] of [[hhea, 4] as const, [os2, 68] as const]) {
    table.writeInt16BE(ascent, offset);
    table.writeInt16BE(-descent, offset + 2);
    table.writeInt16BE(0, offset + 4);
  }
  // The flag USE_TYPO_METRICS.
  os2.writeUInt16BE(os2.readUInt16BE(62) | (1 << 7), 62);
}

/** Replaces the font’s names, and keeps the other records: copyright and licence. */
function createNameTable(old: Buffer, family: string, weight: string): Buffer {
  const texts = new Map(readNames(old));
  const legacyFamily = weight === 'Regular' ? family : `${family} ${weight}`;
  const names: [number, string][] = [
    [1, legacyFamily],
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
  const strings = records.map(([id, text], index) => {
    const encoded = Buffer.from(text, 'utf16le').swap16();
    const record = [3, 1, 0x409, id, encoded.length, start];
    for (const [field, value] of record.entries()) {
      head.writeUInt16BE(value, 6 + index * 12 + field * 2);
    }
    start += encoded.length;
    return encoded;
  });
  return Buffer.concat([head, ...strings]);
}

function readNames(table: Buffer): [id: number, text: string][] {
  const stringsOffset = table.readUInt16BE(4);
  return Array.from({ length: table.readUInt16BE(2) }, (_, index) => {
    const record = table.subarray(6 + index * 12);
    const start = stringsOffset + record.readUInt16BE(10);
    const encoded = Buffer.from(table.subarray(start, start + record.readUInt16BE(8)));
    return [record.readUInt16BE(6), encoded.swap16().toString('utf16le')];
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
  const paddedTables = [...tables].map(([tag, table], index) => {
    const entry = head.subarray(12 + index * 16);
    entry.write(tag, 'latin1');
    entry.writeUInt32BE(getChecksum(table), 4);
    entry.writeUInt32BE(start, 8);
    entry.writeUInt32BE(table.length, 12);
    const padded = Buffer.concat([table, Buffer.alloc(-table.length & 3)]);
    start += padded.length;
    return padded;
  });
  const font = Buffer.concat([head, ...paddedTables]);
  const headTable = head.subarray(12 + [...tables.keys()].indexOf('head') * 16).readUInt32BE(8);
  font.writeUInt32BE((0xb1b0afba - getChecksum(font)) >>> 0, headTable + 8);
  return font;
}

function getChecksum(table: Buffer): number {
  let sum = 0;
  const padded = Buffer.concat([table, Buffer.alloc(-table.length & 3)]);
  for (let offset = 0; offset < padded.length; offset += 4) {
    sum = (sum + padded.readUInt32BE(offset)) >>> 0;
  }
  return sum;
}
