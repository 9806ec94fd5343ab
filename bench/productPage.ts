import type { Page } from '@playwright/test';

import { type Measure, median } from './bench';

/** From a tap on a tile until the whole page of its product stands there. */
export const productPage: Measure = {
  name: 'Product page',
  goal: 1,
  async run(bench) {
    const times: number[] = [];
    for (let round = 0; round < 7; round += 1) {
      times.push(await bench.visit('shop', openProduct, { path: '/ae/en/furniture/living-room' }));
    }
    return { ours: median(times), least: LIMIT, unit: 'ms' };
  },
};

/** What a shopper takes for at once, in milliseconds. */
const LIMIT = 500;

async function openProduct(page: Page): Promise<number> {
  const tile = page.getByRole('button', { name: 'Noor Accent Armchair, Mustard', exact: true });
  await tile.first().waitFor();
  await page.waitForLoadState('networkidle');
  const opening = page.evaluate<number>(untilWhole);
  await tile.first().tap();
  return opening;
}

/** Colours come with the last answer. */
const untilWhole = `new Promise((resolve) => {
  let start;
  addEventListener('pointerup', (event) => (start = event.timeStamp), { capture: true, once: true });
  requestAnimationFrame(function look() {
    const isWhole = start && document.querySelector('[role=radio]');
    if (isWhole) resolve(performance.now() - start);
    else requestAnimationFrame(look);
  });
})`;
