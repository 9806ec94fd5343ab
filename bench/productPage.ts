import type { Page } from '@playwright/test';

import { type Bench, type Benchmark, measurePairs } from './bench';
import { firstContentfulPaint } from './start';

/**
 * Time from tapping a tile to the rendered product page, compared with the first contentful paint of
 * an empty app. Right after startup, the chunk of the product page may not have been prefetched yet.
 */
export const productPageImmediately: Benchmark = {
  name: 'Product page, opened as soon as the list is visible',
  maxRatio: 0.5,
  unit: 'ms',
  run: (bench) => measureAfter(bench, 0),
};

export const productPage: Benchmark = {
  name: 'Product page, opened a few seconds later',
  maxRatio: 0.45,
  unit: 'ms',
  run: (bench) => measureAfter(bench, 3000),
};

const measureAfter = (bench: Bench, delayMs: number) =>
  measurePairs(15, async () => ({
    baseline: await bench.visit('empty', firstContentfulPaint),
    app: await bench.visit('app', (page) => openProduct(page, delayMs), visitOptions),
  }));

const visitOptions = { path: '/ae/en/furniture/living-room' };

async function openProduct(page: Page, delayMs: number): Promise<number> {
  const tile = page
    .getByRole('button', { name: 'Alba 3-Seater Fabric Sofa, Sand', exact: true })
    .first();
  // Waits until the splash video no longer covers the tile.
  await tile.hover();
  await page.waitForTimeout(delayMs);
  const duration = page.evaluate<number>(renderTime);
  await tile.tap();
  return duration;
}

/** The colours are the last part of the page that’s rendered from the data of the tile. */
const renderTime = `new Promise((resolve) => {
  let start;
  addEventListener('pointerup', (event) => (start = event.timeStamp), { capture: true, once: true });
  requestAnimationFrame(function checkFrame() {
    const isFilled = start && document.querySelector('[role=radio]');
    if (isFilled) resolve(performance.now() - start);
    else requestAnimationFrame(checkFrame);
  });
})`;
