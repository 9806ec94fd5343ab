import type { Page } from '@playwright/test';

import type { CatalogueProduct } from '../backend/data/products';
import { range } from '../backend/shop/catalogue';
import { type Bench, type Benchmark, median } from './bench';
import { fling, injectRows, readImageRows, type ImageRow } from './fling';

const COUNT = 1000;

/** A fling through a long list of products, beside a list of the same pictures and nothing else. */
export const productList: Benchmark = {
  name: 'Fling through 1,000 products',
  maxRatio: 1.1,
  run: (bench) =>
    withFullShelves(bench, async (products) => {
      const rows = await bench.visit('shop', (page) => rowsIn(page, products), list);
      const times = { shop: [] as number[], bare: [] as number[] };
      for (let round = 0; round < 3; round += 1) {
        times.bare.push(
          await bench.visit('bare', flingOn, {
            cpuThrottlingRate: slower,
            before: injectRows(rows),
          }),
        );
        times.shop.push(await bench.visit('shop', flingOn, list));
      }
      return { measured: median(times.shop), baseline: median(times.bare), unit: 'ms a frame' };
    }),
};

/** What the list holds after its last product, beside what it held after the first hundred. */
export const productListMemory: Benchmark = {
  name: 'Memory after 1,000 products',
  maxRatio: 1.5,
  run: (bench) =>
    withFullShelves(bench, () =>
      bench.visit(
        'shop',
        async (page) => {
          await scrollPast(page, 100);
          const least = await memoryOf(page);
          await scrollPast(page, COUNT);
          return { measured: await memoryOf(page), baseline: least, unit: 'MB' };
        },
        list,
      ),
    ),
};

/** Every product has a dozen texts and buttons: on the slowest phones a few pictures do come late. */
const slower = 2;
const list = { path: '/shop/products', cpuThrottlingRate: slower };

/** The local shop has fewer products: some stand on its shelves more than once. */
async function withFullShelves<Result>(
  { backend }: Bench,
  work: (products: CatalogueProduct[]) => Promise<Result>,
): Promise<Result> {
  const shelves = range(backend.shop);
  const own = [...shelves.values()].filter(({ isListed }) => isListed);
  const more = Array.from({ length: COUNT - own.length }, (_, place) => {
    const product = own[place % own.length] as CatalogueProduct;
    return { ...product, sku: `${place}-${product.sku}` };
  });
  for (const product of more) shelves.set(product.sku, product);
  try {
    return await work([...own, ...more]);
  } finally {
    for (const { sku } of more) shelves.delete(sku);
  }
}

const firstTiles = (page: Page) =>
  page
    .getByRole('button', { name: /^ADD TO CART/ })
    .first()
    .waitFor();

/** All rows look like the first. */
async function rowsIn(page: Page, products: CatalogueProduct[]): Promise<ImageRow[]> {
  await firstTiles(page);
  const first = (await readImageRows(page)).find(({ height }) => height > 0);
  if (!first) throw new Error('The list has no rows');
  return Array.from({ length: products.length / 2 }, (_, row) => ({
    ...first,
    pictures: first.pictures.map((picture, place) => ({
      ...picture,
      source: `${products[2 * row + place]?.images[0]}${/\?.*/.exec(picture.source)?.[0] ?? ''}`,
    })),
  }));
}

const flingOn = async (page: Page) => {
  await page.locator('img').first().waitFor({ state: 'attached' });
  return fling(page, Array(8).fill(3000));
};

async function scrollPast(page: Page, count: number) {
  await firstTiles(page);
  await page.mouse.move(200, 500);
  while ((await page.evaluate<number>(lastRow)) < count / 2 - 1) {
    await page.mouse.wheel(0, 3000);
    await page.waitForTimeout(50);
  }
}

/** Rows carry their place in their names. */
const lastRow = `Math.max(
  ...[...document.querySelectorAll('[data-key*="+"]')].map(({ dataset }) => +dataset.key.split('+')[1]),
)`;

async function memoryOf(page: Page) {
  const protocol = await page.context().newCDPSession(page);
  await protocol.send('Performance.enable');
  await protocol.send('HeapProfiler.collectGarbage');
  const { metrics } = await protocol.send('Performance.getMetrics');
  return (metrics.find(({ name }) => name === 'JSHeapUsedSize')?.value ?? NaN) / 1e6;
}
