import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { decodeDataUrl, save, type RenderJob, type Size } from './files';
import { encodeVideo } from './encodeVideo';

const assets = join(__dirname, '../../../src/assets');
const screen: Size = [1080, 1920];

/** What a phone shows of the app before and while it starts. */
export const brand = (): RenderJob[] => [
  drawn('icon.png', (page) => page.evaluate(() => window.studio.icon(1024, 'night'))),
  drawn('adaptive-icon.png', (page) => page.evaluate(() => window.studio.icon(1024))),
  drawn('favicon.png', (page) => page.evaluate(() => window.studio.icon(48, 'night'))),
  drawn('splash.png', (page) => splashAt(page, 0)),
  splash('splash.mp4'),
];

function drawn(file: string, draw: (page: Page) => Promise<string>): RenderJob {
  const path = join(assets, file);
  return { path, subject: 'brand', make: async (page) => save(path, await draw(page)) };
}

function splash(file: string): RenderJob {
  const path = join(assets, file);
  const make = (page: Page) =>
    encodeVideo(path, { seconds: 2.5, rate: 30, kilobytes: 300 }, async (share) =>
      decodeDataUrl(await splashAt(page, share)),
    );
  return { path, subject: 'brand', make };
}

const splashAt = (page: Page, share: number) =>
  page.evaluate((wanted) => window.studio.splash(wanted.share, wanted.screen), { share, screen });
