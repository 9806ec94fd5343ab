import type { Page } from '@playwright/test';

import { type Bench, type Benchmark, median } from './bench';
import { firstContentfulPaint } from './start';

/**
 * From a tap on a tile until the page of its product fills the screen, beside the first content of an
 * app that says "Hello". Right after a start the screen may still have to be loaded.
 */
export const productPageImmediately: Benchmark = {
  name: 'Product page, tapped as soon as the list stands there',
  maxRatio: 0.8,
  run: (bench) => openAfter(bench, 0),
};

export const productPage: Benchmark = {
  name: 'Product page, tapped a few seconds later',
  maxRatio: 0.7,
  run: (bench) => openAfter(bench, 3000),
};

async function openAfter(bench: Bench, milliseconds: number) {
  const times = { shop: [] as number[], empty: [] as number[] };
  for (let round = 0; round < 9; round += 1) {
    times.empty.push(await bench.visit('empty', firstContentfulPaint));
    times.shop.push(await bench.visit('shop', (page) => openProduct(page, milliseconds), list));
  }
  return { measured: median(times.shop), baseline: median(times.empty), unit: 'ms' };
}

const list = { path: '/ae/en/furniture/living-room' };

async function openProduct(page: Page, milliseconds: number): Promise<number> {
  const tile = page
    .getByRole('button', { name: 'Alba 3-Seater Fabric Sofa, Sand', exact: true })
    .first();
  // It can be tapped once the film no longer covers it.
  await tile.hover();
  await page.waitForTimeout(milliseconds);
  const opening = page.evaluate<number>(untilFilled);
  await tile.tap();
  return opening;
}

/** The colours stand lowest of what the tile knows. */
const untilFilled = `new Promise((resolve) => {
  let start;
  addEventListener('pointerup', (event) => (start = event.timeStamp), { capture: true, once: true });
  requestAnimationFrame(function look() {
    const isFilled = start && document.querySelector('[role=radio]');
    if (isFilled) resolve(performance.now() - start);
    else requestAnimationFrame(look);
  });
})`;
