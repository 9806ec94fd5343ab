import type { Page } from '@playwright/test';

import { type Benchmark, measurePairs } from './bench';
import { fling, injectRows, readImageRows } from './fling';

/** Frame time on the home page, compared with a plain list of the same images. */
export const homePage: Benchmark = {
  name: 'Fling through the home page',
  maxRatio: 1.05,
  unit: 'ms per frame',
  async run(bench) {
    const rows = await bench.visit('app', async (page) => {
      await waitForAllRows(page);
      return readImageRows(page);
    });
    return measurePairs(5, async () => ({
      baseline: await bench.visit('imageList', fling, { before: injectRows(rows) }),
      app: await bench.visit('app', async (page) => {
        await waitForAllRows(page);
        return fling(page);
      }),
    }));
  },
};

/** Waits until the splash video has ended and the last row is rendered. */
async function waitForAllRows(page: Page) {
  await page.getByRole('button', { name: 'Search', exact: true }).hover();
  await page.locator('[data-key^="services"]').waitFor({ state: 'attached' });
}
