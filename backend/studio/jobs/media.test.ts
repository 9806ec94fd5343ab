/*
 * Checks the rendered files on disk and the committed index against the current list of jobs,
 * without rendering anything.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import index from '../../media/index.json';
import { createRenderJobs, type MediaEntry } from '.';

const entries: MediaEntry[] = index;

it('has rendered all media and listed it in the index', () => {
  const missing = createRenderJobs().filter(({ path }) => !existsSync(path));
  expect(missing.map(({ path }) => path)).toEqual([]);
  // Jobs without an entry drop out here. The order counts too, so moving jobs around means the
  // index has to be written again.
  const expected = createRenderJobs().flatMap(({ entry }) => entry ?? []);
  expect(entries).toEqual(expected);
});

it('lists the actual size of each image', () => {
  const images = entries.filter(({ file }) => file.endsWith('.webp'));
  const wrong = images.filter(({ file, width, height }) => {
    // An extended WebP header stores width and height minus one in three bytes each, so 540 is
    // read as 539.
    const header = readFileSync(join(__dirname, '../../media', file)).subarray(0, 30);
    return header.readUIntLE(24, 3) + 1 !== width || header.readUIntLE(27, 3) + 1 !== height;
  });
  expect(wrong).toEqual([]);
});
