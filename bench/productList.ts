/*
 * Measures the product list with the catalogue padded to 1,000 listed products, for frame time and
 * for heap growth. Both benchmarks go through `withManyProducts`, which changes the catalogue of
 * the shared backend and restores it afterwards. For the frame time, a first visit to the app
 * yields the layout of one row, from which the rows of the plain image list are built; then both
 * sites get the same flings. The memory benchmark needs no second site, because its baseline is an
 * earlier scroll position on the same page.
 */
import type { Page } from '@playwright/test';

import type { CatalogueProduct } from '../backend/data/products';
import { range } from '../backend/shop/catalogue';
import { type Bench, type Benchmark, measurePairs } from './bench';
import { fling, injectRows, readImageRows, type ImageRow } from './fling';

const COUNT = 1000;

/** Frame time in a long product list, compared with a plain list of the same images. */
export const productList: Benchmark = {
  name: 'Fling through 1,000 products',
  maxRatio: 1.05,
  unit: 'ms per frame',
  run: (bench) =>
    withManyProducts(bench, async (products) => {
      const rows = await bench.visit(
        'app',
        (page) => createImageRows(page, products),
        visitOptions,
      );
      return measurePairs(5, async () => ({
        baseline: await bench.visit('imageList', flingDown, {
          cpuThrottlingRate,
          before: injectRows(rows),
        }),
        app: await bench.visit('app', flingDown, visitOptions),
      }));
    }),
};

/** Heap size after the last product, compared with the first hundred. */
export const productListMemory: Benchmark = {
  name: 'Memory after 1,000 products',
  maxRatio: 1.4,
  unit: 'MB',
  run: (bench) =>
    withManyProducts(bench, () =>
      measurePairs(5, () =>
        bench.visit(
          'app',
          async (page) => {
            // Both sizes come from one page, so the ratio shows what the remaining 900 products
            // add to the heap. The smaller position has to be measured first, as the page only
            // scrolls down.
            await scrollToProduct(page, 100);
            const baseline = await getHeapSize(page);
            await scrollToProduct(page, COUNT);
            return { baseline, app: await getHeapSize(page) };
          },
          visitOptions,
        ),
      ),
    ),
};

/** Below the default, because rendering the tiles inevitably drops frames on the slowest phones. */
const cpuThrottlingRate = 2;
const visitOptions = { path: '/shop/products', cpuThrottlingRate };

/** Fills the catalogue up with copies, because the local backend has fewer products. */
async function withManyProducts<Result>(
  { backend }: Bench,
  run: (products: CatalogueProduct[]) => Promise<Result>,
): Promise<Result> {
  const catalogue = range(backend.shop);
  const originals = [...catalogue.values()].filter(({ isListed }) => isListed);
  // The index keeps the SKUs of repeated copies distinct. With 40 originals there are 960 copies,
  // and copy 45 is product 5 with the prefix `45-`. From 1,000 originals on, the list of copies is
  // empty.
  const copies = Array.from({ length: COUNT - originals.length }, (_, index) => {
    const product = originals[index % originals.length] as CatalogueProduct;
    return { ...product, sku: `${index}-${product.sku}` };
  });
  for (const product of copies) catalogue.set(product.sku, product);
  // Later benchmarks use the same backend, so the copies have to go even if a measurement throws.
  try {
    return await run([...originals, ...copies]);
  } finally {
    for (const { sku } of copies) catalogue.delete(sku);
  }
}

const waitForTiles = (page: Page) =>
  page
    .getByRole('button', { name: /^ADD TO CART/ })
    .first()
    .waitFor();

/** Uses the layout of the first row for all products. */
async function createImageRows(page: Page, products: CatalogueProduct[]): Promise<ImageRow[]> {
  await waitForTiles(page);
  const first = (await readImageRows(page)).find(({ height }) => height > 0);
  if (!first) throw new Error('The list has no rows');
  // A row holds two products: 1,000 products give 500 rows, and image 1 of row 3 shows product 7.
  // The query string of the measured image is kept, so that the baseline requests its images with
  // the same parameters.
  return Array.from({ length: products.length / 2 }, (_, row) => ({
    ...first,
    images: first.images.map((image, index) => ({
      ...image,
      source: `${products[2 * row + index]?.images[0]}${/\?.*/.exec(image.source)?.[0] ?? ''}`,
    })),
  }));
}

const flingDown = async (page: Page) => {
  await page.locator('img').first().waitFor({ state: 'attached' });
  return fling(page, Array(8).fill(3000));
};

async function scrollToProduct(page: Page, count: number) {
  await waitForTiles(page);
  await page.mouse.move(200, 500);
  // Row indexes start at 0, so 100 products end at row 49. While no row is rendered, `Math.max()`
  // gives `-Infinity` and scrolling goes on.
  while ((await page.evaluate<number>(lastRowIndex)) < count / 2 - 1) {
    await page.mouse.wheel(0, 3000);
    await page.waitForTimeout(50);
  }
}

/** The keys of list rows contain their index. */
const lastRowIndex = `Math.max(
  ...[...document.querySelectorAll('[data-key*="+"]')].map(({ dataset }) => +dataset.key.split('+')[1]),
)`;

async function getHeapSize(page: Page) {
  const protocol = await page.context().newCDPSession(page);
  await protocol.send('Performance.enable');
  // Without a collection first, garbage that happens to be left over would count as used memory.
  await protocol.send('HeapProfiler.collectGarbage');
  const { metrics } = await protocol.send('Performance.getMetrics');
  return (metrics.find(({ name }) => name === 'JSHeapUsedSize')?.value ?? NaN) / 1e6;
}
