import type { Page } from '@playwright/test';

import { type Measure, median } from './bench';
import { fling, handOver, picturesIn } from './fling';

/** A fling through the home page, beside a list of the same pictures and nothing else. */
export const homePage: Measure = {
  name: 'Fling through the home page',
  goal: 1.1,
  async run(bench) {
    const rows = await bench.visit('shop', async (page) => {
      await wholePage(page);
      return picturesIn(page);
    });
    const times = { shop: [] as number[], bare: [] as number[] };
    for (let round = 0; round < 5; round += 1) {
      times.bare.push(await bench.visit('bare', fling, { before: handOver(rows) }));
      times.shop.push(
        await bench.visit('shop', async (page) => {
          await wholePage(page);
          return fling(page);
        }),
      );
    }
    return { ours: median(times.shop), least: median(times.bare), unit: 'ms a frame' };
  },
};

/** The film is over, and the last row is there. */
async function wholePage(page: Page) {
  await page.getByRole('button', { name: 'Search', exact: true }).hover();
  await page.locator('[data-key^="room-planner"]').waitFor({ state: 'attached' });
}
