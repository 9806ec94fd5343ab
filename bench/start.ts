import type { Page } from '@playwright/test';

import { type Benchmark, median } from './bench';

/** First contentful paint, compared with an empty app. */
export const start: Benchmark = {
  name: 'First content',
  maxRatio: 1.2,
  async run(bench) {
    const times = { shop: [] as number[], empty: [] as number[] };
    // Alternates between the sites, so that other load on the machine affects both.
    for (let round = 0; round < 9; round += 1) {
      times.empty.push(await bench.visit('empty', firstContentfulPaint));
      times.shop.push(await bench.visit('shop', firstContentfulPaint));
    }
    return { measured: median(times.shop), baseline: median(times.empty), unit: 'ms' };
  },
};

export const firstContentfulPaint = async (page: Page) => {
  const name = 'first-contentful-paint';
  await page.waitForFunction((paint) => performance.getEntriesByName(paint).length > 0, name);
  return page.evaluate((paint) => performance.getEntriesByName(paint)[0]?.startTime ?? 0, name);
};
