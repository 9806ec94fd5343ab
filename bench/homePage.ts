import type { Page } from '@playwright/test';

import { type Benchmark, median } from './bench';
import { fling, injectRows, readImageRows } from './fling';

/** Frame time on the home page, compared with a plain list of the same images. */
export const homePage: Benchmark = {
  name: 'Fling through the home page',
  maxRatio: 1.1,
  async run(bench) {
    const rows = await bench.visit('shop', async (page) => {
      await waitForAllRows(page);
      return readImageRows(page);
    });
    const times = { shop: [] as number[], imageList: [] as number[] };
    for (let round = 0; round < 5; round += 1) {
      times.imageList.push(await bench.visit('imageList', fling, { before: injectRows(rows) }));
      times.shop.push(
        await bench.visit('shop', async (page) => {
          await waitForAllRows(page);
          return fling(page);
        }),
      );
    }
    return {
      measured: median(times.shop),
      baseline: median(times.imageList),
      unit: 'ms per frame',
    };
  },
};

/** Waits until the splash video has ended and the last row is rendered. */
async function waitForAllRows(page: Page) {
  await page.getByRole('button', { name: 'Search', exact: true }).hover();
  await page.locator('[data-key^="room-planner"]').waitFor({ state: 'attached' });
}
