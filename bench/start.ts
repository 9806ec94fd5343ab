/*
 * Loads the empty app and the real one in turn, 25 times, and compares the paint times that the
 * browser itself records.
 */
import type { Page } from '@playwright/test';

import { type Benchmark, measurePairs } from './bench';

/** First contentful paint, compared with an empty app. */
export const start: Benchmark = {
  name: 'First content',
  maxRatio: 1.15,
  unit: 'ms',
  run: (bench) =>
    measurePairs(25, async () => ({
      baseline: await bench.visit('empty', firstContentfulPaint),
      app: await bench.visit('app', firstContentfulPaint),
    })),
};

export const firstContentfulPaint = async (page: Page) => {
  const name = 'first-contentful-paint';
  // The entry doesn't exist before the first paint, and reading it too early would return 0.
  await page.waitForFunction((paint) => performance.getEntriesByName(paint).length > 0, name);
  return page.evaluate((paint) => performance.getEntriesByName(paint)[0]?.startTime ?? 0, name);
};
