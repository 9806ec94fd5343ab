/*
 * Makes orders for the app's icons and its splash screen, as a still and as a film, all drawn by
 * the page and written to the app's assets with no index entry.
 */
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { decoded, save, type Order, type Size } from './files';
import { film } from './film';

const assets = join(__dirname, '../../../src/assets');
/**
 * Shared by the still and the film, so that one can replace the other without a change in size.
 */
const screen: Size = [1080, 1920];

/** What a phone shows of the app before and while it starts. */
export const brand = (): Order[] => [
  drawn('icon.png', (page) => page.evaluate(() => window.studio.icon(1024, 'night'))),
  drawn('adaptive-icon.png', (page) => page.evaluate(() => window.studio.icon(1024))),
  drawn('favicon.png', (page) => page.evaluate(() => window.studio.icon(48, 'night'))),
  drawn('splash.png', (page) => splashAt(page, 0)),
  splash('splash.mp4'),
];

function drawn(file: string, draw: (page: Page) => Promise<string>): Order {
  const path = join(assets, file);
  return { path, subject: 'brand', make: async (page) => save(path, await draw(page)) };
}

/**
 * 2.5 seconds at 30 per second make 75 frames. Each is decoded here, whereas stills are decoded
 * inside `save`.
 */
function splash(file: string): Order {
  const path = join(assets, file);
  const make = (page: Page) =>
    film(path, { seconds: 2.5, rate: 30, kilobytes: 300 }, async (share) =>
      decoded(await splashAt(page, share)),
    );
  return { path, subject: 'brand', make };
}

const splashAt = (page: Page, share: number) =>
  page.evaluate((wanted) => window.studio.splash(wanted.share, wanted.screen), { share, screen });
