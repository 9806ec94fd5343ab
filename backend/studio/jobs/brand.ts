/*
 * Creates the jobs for the app's own icon and splash files, written straight to the assets folder.
 * Stills and the splash video are all drawn by the studio page and come back as data URLs. These
 * jobs have no `entry`, so they add nothing to the media index.
 */
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { decodeDataUrl, saveDataUrl, type RenderJob, type Size } from './files';
import { encodeVideo } from './encodeVideo';

const assets = join(__dirname, '../../../src/assets');
const splashSize: Size = [1080, 1920];

/** The app icon and the splash screen. */
export const brandJobs = (): RenderJob[] => [
  drawingJob('icon.png', (page) => page.evaluate(() => window.studio.renderIcon(1024, 'night'))),
  drawingJob('adaptive-icon.png', (page) => page.evaluate(() => window.studio.renderIcon(1024))),
  drawingJob('favicon.png', (page) => page.evaluate(() => window.studio.renderIcon(48, 'night'))),
  drawingJob('splash.png', (page) => renderSplash(page, 0)),
  splashJob('splash.mp4'),
];

function drawingJob(file: string, draw: (page: Page) => Promise<string>): RenderJob {
  const path = join(assets, file);
  return { path, subject: 'brand', render: async (page) => saveDataUrl(path, await draw(page)) };
}

function splashJob(file: string): RenderJob {
  const path = join(assets, file);
  // That makes 75 frames, with progress from 0 to 74/75. The first is drawn with the same input as
  // `splash.png`, so the video can take over from the still without a jump.
  const render = (page: Page) =>
    encodeVideo(path, { seconds: 2.5, frameRate: 30, kilobytes: 300 }, async (progress) =>
      decodeDataUrl(await renderSplash(page, progress)),
    );
  return { path, subject: 'brand', render };
}

const renderSplash = (page: Page, progress: number) =>
  page.evaluate((input) => window.studio.renderSplash(input.progress, input.size), {
    progress,
    size: splashSize,
  });
