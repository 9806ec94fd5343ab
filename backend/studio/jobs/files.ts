import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Page } from '@playwright/test';
import { encodeVideo, type VideoOptions } from './encodeVideo';

/** What the index says of a file, so that pages can lay out before it has loaded. */
export interface Entry {
  file: string;
  kind?: string;
  finish?: string;
  room?: string;
  view?: string;
  width: number;
  height: number;
  /** Seconds. */
  duration?: number;
}

/** One file to make. Those of one `subject` need the same things set up. */
export interface RenderJob {
  path: string;
  subject: string;
  entry?: Entry;
  make: (page: Page) => Promise<void>;
}

export type Size = [width: number, height: number];

const media = join(__dirname, '../../media');

/** In how many layers a picture is taken; a film shows each too briefly to need as many. */
export const sampleCounts = { product: 28, room: 36, film: 10 };

type Take = (page: Page, share: number) => Promise<string>;

export function imageJob(subject: string, entry: Entry, take: Take): RenderJob {
  const path = join(media, entry.file);
  return { path, subject, entry, make: async (page) => save(path, await take(page, 0)) };
}

export function videoJob(
  subject: string,
  entry: Entry & { duration: number },
  look: Omit<VideoOptions, 'seconds' | 'rate'>,
  take: Take,
): RenderJob {
  const path = join(media, entry.file);
  const make = (page: Page) =>
    encodeVideo(path, { ...look, seconds: entry.duration, rate: 24 }, async (share) =>
      decodeDataUrl(await take(page, share)),
    );
  return { path, subject, entry, make };
}

export function save(path: string, address: string) {
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, decodeDataUrl(address));
}

export const decodeDataUrl = (address: string) =>
  Buffer.from(address.slice(address.indexOf(',') + 1), 'base64');
