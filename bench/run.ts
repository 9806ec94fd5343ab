/*
 * Runs the selected benchmarks one after another against a single set of sites and one browser,
 * and prints a line for each. The exit code is 1 as soon as one ratio exceeds its limit, though
 * the remaining benchmarks still run.
 */
import { type Benchmark, median, openBench } from './bench';
import { homePage } from './homePage';
import { productList, productListMemory } from './productList';
import { productPage, productPageImmediately } from './productPage';
import { start } from './start';

/** `npm run bench` runs all benchmarks, `npm run bench -- memory` those with this word in the name. */
const benchmarks: Benchmark[] = [
  start,
  homePage,
  productPageImmediately,
  productPage,
  productList,
  productListMemory,
];

async function run(filter = '') {
  const bench = await openBench();
  let hasPassed = true;
  for (const { name, maxRatio, unit, run: measure } of benchmarks) {
    if (!name.toLowerCase().includes(filter.toLowerCase())) continue;
    const pairs = await measure(bench);
    // The ratio is taken within each pair before the median, so a slow moment that hits both
    // halves of a pair cancels out. It can differ from the quotient of the two printed medians.
    const ratio = median(pairs.map(({ app, baseline }) => app / baseline));
    const appValue = median(pairs.map(({ app }) => app));
    const baselineValue = median(pairs.map(({ baseline }) => baseline));
    hasPassed &&= ratio <= maxRatio;
    const verdict = `ratio ${ratio.toFixed(2)}, limit ${maxRatio}${ratio <= maxRatio ? '' : ': TOO SLOW'}`;
    console.log(
      `${name}: ${appValue.toFixed(1)} ${unit}, baseline ${baselineValue.toFixed(1)}: ${verdict}`,
    );
  }
  await bench.close();
  process.exit(hasPassed ? 0 : 1);
}

void run(process.argv[2]);
