import type { Page } from '@playwright/test';

import { type Benchmark, median } from './bench';
import { fling, injectRows, readImageRows } from './fling';

/** A fling through the home page, beside a list of the same pictures and nothing else. */
export const homePage: Benchmark = {
  name: 'Fling through the home page',
  maxRatio: 1.1,
  async run(bench) {
    const rows = await bench.visit('shop', async (page) => {
      await wholePage(page);
      return readImageRows(page);
    });
    const times = { shop: [] as number[], bare: [] as number[] };
    for (let round = 0; round < 5; round += 1) {
      times.bare.push(await bench.visit('bare', fling, { before: injectRows(rows) }));
      times.shop.push(
        await bench.visit('shop', async (page) => {
          await wholePage(page);
          return fling(page);
        }),
      );
    }
    return { measured: median(times.shop), baseline: median(times.bare), unit: 'ms a frame' };
  },
};

/** The film is over, and the last row is there. */
async function wholePage(page: Page) {
  await page.getByRole('button', { name: 'Search', exact: true }).hover();
  await page.locator('[data-key^="room-planner"]').waitFor({ state: 'attached' });
}
