/*
 * Holds the render orders, the media files on disk and the index that pages read against each
 * other.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import index from '../../media/index.json';
import { orders, type Entry } from '.';

const entries: Entry[] = index;

it('has made everything that the shop shows', () => {
  const missing = orders().filter(({ path }) => !existsSync(path));
  expect(missing.map(({ path }) => path)).toEqual([]);
  // Orders without an entry drop out, and toEqual compares position by position, so the index must
  // keep the order of the jobs.
  const made = orders().flatMap(({ entry }) => entry ?? []);
  expect(entries).toEqual(made);
});

it('tells pages the true size of each picture', () => {
  const pictures = entries.filter(({ file }) => file.endsWith('.webp'));
  const wrong = pictures.filter(({ file, width, height }) => {
    const head = readFileSync(join(__dirname, '../../media', file)).subarray(0, 30);
    // An extended WebP header stores width and height minus one as 24-bit little-endian numbers,
    // so a stored 799 means 800 pixels.
    return head.readUIntLE(24, 3) + 1 !== width || head.readUIntLE(27, 3) + 1 !== height;
  });
  expect(wrong).toEqual([]);
});
