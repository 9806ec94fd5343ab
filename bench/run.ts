import { type Measure, openBench } from './bench';
import { homePage } from './homePage';
import { productList, productListMemory } from './productList';
import { productPage, productPageAtOnce } from './productPage';
import { start } from './start';

/** `npm run bench` runs them all, `npm run bench -- content` those with the word in their name. */
const measures: Measure[] = [
  start,
  homePage,
  productPageAtOnce,
  productPage,
  productList,
  productListMemory,
];

async function run(word = '') {
  const bench = await openBench();
  let isGood = true;
  for (const { name, goal, run: measure } of measures) {
    if (!name.toLowerCase().includes(word.toLowerCase())) continue;
    const { ours, least, unit } = await measure(bench);
    const times = ours / least;
    isGood &&= times <= goal;
    const verdict = `${times.toFixed(2)} times, goal ${goal}${times <= goal ? '' : ': TOO SLOW'}`;
    console.log(`${name}: ${ours.toFixed(1)} ${unit} beside ${least.toFixed(1)}: ${verdict}`);
  }
  await bench.close();
  process.exit(isGood ? 0 : 1);
}

void run(process.argv[2]);
