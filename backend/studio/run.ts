import { existsSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { openStudio } from './jobs/browser';
import { orders, type RenderJob } from './jobs';

/**
 * `npm run studio` makes the pictures and films that are missing, `-- sofa` only those with "sofa"
 * in their name, `-- sofa --all` makes them again.
 */
const args = process.argv.slice(2);
const filter = args.find((arg) => !arg.startsWith('--')) ?? '';
const root = join(__dirname, '../..');
const isThere = ({ path }: RenderJob) => existsSync(path);

void make(
  orders().filter(
    (order) =>
      relative(root, order.path).includes(filter) && (args.includes('--all') || !isThere(order)),
  ),
).then(writeIndex);

/** Four pages work side by side, each on one subject at a time. */
async function make(wanted: RenderJob[]) {
  if (wanted.length === 0) return;
  const subjects = [...new Set(wanted.map(({ subject }) => subject))].map((subject) =>
    wanted.filter((order) => order.subject === subject),
  );
  const studio = await openStudio();
  let done = 0;
  const work = async () => {
    const page = await studio.page();
    for (let next = subjects.shift(); next; next = subjects.shift()) {
      for (const order of next) {
        await order.make(page);
        console.log(`${++done}/${wanted.length} ${relative(root, order.path)}`);
      }
    }
  };
  await Promise.all([work(), work(), work(), work()]);
  await studio.close();
}

function writeIndex() {
  const entries = orders()
    .filter(isThere)
    .flatMap(({ entry }) => entry ?? []);
  const lines = entries.map((entry) => `  ${JSON.stringify(entry)}`).join(',\n');
  writeFileSync(join(root, 'backend/media/index.json'), `[\n${lines}\n]\n`);
}
