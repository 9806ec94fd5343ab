import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Page } from '@playwright/test';
import { film, type Film } from './film';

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
export interface Order {
  path: string;
  subject: string;
  entry?: Entry;
  make: (page: Page) => Promise<void>;
}

export type Size = [width: number, height: number];

const media = join(__dirname, '../../media');

/** In how many layers a picture is taken; a film shows each too briefly to need as many. */
export const layers = { product: 28, room: 36, film: 10 };

type Take = (page: Page, share: number) => Promise<string>;

export function picture(subject: string, entry: Entry, take: Take): Order {
  const path = join(media, entry.file);
  return { path, subject, entry, make: async (page) => save(path, await take(page, 0)) };
}

export function footage(
  subject: string,
  entry: Entry & { duration: number },
  look: Omit<Film, 'seconds' | 'rate'>,
  take: Take,
): Order {
  const path = join(media, entry.file);
  const make = (page: Page) =>
    film(path, { ...look, seconds: entry.duration, rate: 24 }, async (share) =>
      decoded(await take(page, share)),
    );
  return { path, subject, entry, make };
}

export function save(path: string, address: string) {
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, decoded(address));
}

export const decoded = (address: string) =>
  Buffer.from(address.slice(address.indexOf(',') + 1), 'base64');
