import { existsSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { openStudio } from './jobs/browser';
import { createRenderJobs, type RenderJob } from './jobs';

/**
 * Renders missing images and videos: `npm run studio`. Add `-- sofa` to filter by file name, and
 * `--all` to render existing files again.
 */
const args = process.argv.slice(2);
const filter = args.find((arg) => !arg.startsWith('--')) ?? '';
const root = join(__dirname, '../..');
const exists = ({ path }: RenderJob) => existsSync(path);

void renderAll(
  createRenderJobs().filter(
    (job) => relative(root, job.path).includes(filter) && (args.includes('--all') || !exists(job)),
  ),
).then(writeIndex);

/** Renders in four parallel pages, each on one subject at a time to reuse its scene. */
async function renderAll(jobs: RenderJob[]) {
  if (jobs.length === 0) return;
  const subjects = [...new Set(jobs.map(({ subject }) => subject))].map((subject) =>
    jobs.filter((job) => job.subject === subject),
  );
  const studio = await openStudio();
  let doneCount = 0;
  const runWorker = async () => {
    const page = await studio.page();
    for (let subjectJobs = subjects.shift(); subjectJobs; subjectJobs = subjects.shift()) {
      for (const job of subjectJobs) {
        await job.render(page);
        console.log(`${++doneCount}/${jobs.length} ${relative(root, job.path)}`);
      }
    }
  };
  await Promise.all([runWorker(), runWorker(), runWorker(), runWorker()]);
  await studio.close();
}

function writeIndex() {
  const entries = createRenderJobs()
    .filter(exists)
    .flatMap(({ entry }) => entry ?? []);
  const lines = entries.map((entry) => `  ${JSON.stringify(entry)}`).join(',\n');
  writeFileSync(join(root, 'backend/media/index.json'), `[\n${lines}\n]\n`);
}
