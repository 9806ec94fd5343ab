import type { Page } from '@playwright/test';

/**
 * Flings a list, down and up again unless told otherwise, with a look at what came in between. Gives
 * the time between two pictures on the screen, on average: a sixtieth of a second, and more for
 * every picture that came late.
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
  let [time, pictures] = [0, 0];
  for (const distance of distances) {
    await page.waitForTimeout(2000);
    await page.evaluate('frames = []');
    const gesture = { x: 200, y: 500, yDistance: -distance, speed: 4000 };
    await protocol.send('Input.synthesizeScrollGesture', gesture);
    const frames = await page.evaluate<number[]>('frames');
    time += (frames.at(-1) ?? 0) - (frames[0] ?? 0);
    pictures += frames.length - 1;
  }
  return time / pictures;
}

/** The pictures of a list of ours, for `handOver` to the one that has nothing else. */
export async function readImageRows(page: Page): Promise<ImageRow[]> {
  return page.evaluate<ImageRow[]>(`[...document.querySelectorAll('[data-key]')].map((row) => {
    const { top, height } = row.getBoundingClientRect();
    const pictures = [...row.querySelectorAll('img')].map((picture) => {
      const box = picture.getBoundingClientRect();
      const place = { left: box.left, top: box.top - top, width: box.width, height: box.height };
      return { source: new URL(picture.src).pathname + new URL(picture.src).search, ...place };
    });
    return { height, pictures: pictures.filter(({ left }) => left < innerWidth) };
  })`);
}

export const injectRows = (rows: ImageRow[]) => (page: Page) =>
  page.addInitScript(`globalThis.rows = ${JSON.stringify(rows)}`);

/** What the bare list finds as `rows`. */
export interface ImageRow {
  height: number;
  pictures: { source: string; left: number; top: number; width: number; height: number }[];
}
