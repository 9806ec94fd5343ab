import { type Benchmark, openBench } from './bench';
import { homePage } from './homePage';
import { productList, productListMemory } from './productList';
import { productPage, productPageImmediately } from './productPage';
import { start } from './start';

/** `npm run bench` runs them all, `npm run bench -- content` those with the word in their name. */
const measures: Benchmark[] = [
  start,
  homePage,
  productPageImmediately,
  productPage,
  productList,
  productListMemory,
];

async function run(word = '') {
  const bench = await openBench();
  let isGood = true;
  for (const { name, maxRatio, run: measure } of measures) {
    if (!name.toLowerCase().includes(word.toLowerCase())) continue;
    const { measured, baseline, unit } = await measure(bench);
    const times = measured / baseline;
    isGood &&= times <= maxRatio;
    const verdict = `${times.toFixed(2)} times, goal ${maxRatio}${times <= maxRatio ? '' : ': TOO SLOW'}`;
    console.log(
      `${name}: ${measured.toFixed(1)} ${unit} beside ${baseline.toFixed(1)}: ${verdict}`,
    );
  }
  await bench.close();
  process.exit(isGood ? 0 : 1);
}

void run(process.argv[2]);
