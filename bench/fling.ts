import type { Page } from '@playwright/test';

/**
 * Flings a list by the given distances, down and up by default, with a pause before each fling.
 * Returns the average frame time: 16.7 ms at 60 fps, and more for every dropped frame.
 */
export async function fling(page: Page, distances = [6000, -6000, 6000, -6000]): Promise<number> {
  const protocol = await page.context().newCDPSession(page);
  await page.evaluate(`{
    globalThis.frames = [];
    requestAnimationFrame(function next(now) {
      frames.push(now);
      requestAnimationFrame(next);
    });
  }`);
  let [totalTime, frameCount] = [0, 0];
  for (const distance of distances) {
    await page.waitForTimeout(2000);
    await page.evaluate('frames = []');
    const gesture = { x: 200, y: 500, yDistance: -distance, speed: 4000 };
    await protocol.send('Input.synthesizeScrollGesture', gesture);
    const frames = await page.evaluate<number[]>('frames');
    totalTime += (frames.at(-1) ?? 0) - (frames[0] ?? 0);
    frameCount += frames.length - 1;
  }
  return totalTime / frameCount;
}

/** Reads the images of each row in the app, for `injectRows`. */
export async function readImageRows(page: Page): Promise<ImageRow[]> {
  return page.evaluate<ImageRow[]>(`[...document.querySelectorAll('[data-key]')].map((row) => {
    const { top, height } = row.getBoundingClientRect();
    const images = [...row.querySelectorAll('img')].map((image) => {
      const box = image.getBoundingClientRect();
      const position = { left: box.left, top: box.top - top, width: box.width, height: box.height };
      return { source: new URL(image.src).pathname + new URL(image.src).search, ...position };
    });
    return { height, images: images.filter(({ left }) => left < innerWidth) };
  })`);
}

/** Passes the rows to the image list, which has no data of its own. */
export const injectRows = (rows: ImageRow[]) => (page: Page) =>
  page.addInitScript(`globalThis.rows = ${JSON.stringify(rows)}`);

export interface ImageRow {
  height: number;
  images: { source: string; left: number; top: number; width: number; height: number }[];
}
