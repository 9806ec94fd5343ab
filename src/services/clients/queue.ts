import { logError } from '#/core/report';
import { waitAtMost } from '#/core/wait';

/** Runs work one after the other, in the order of the calls. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();

  return function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
    const done = last.then(work);
    last = last.then(() => endOf(done));
    return done;
  };
}

/** Milliseconds. Every call of a service ends sooner. */
const PATIENCE = 3 * 60_000;

/** Work that waits for more of its own queue would hold up everything behind it for ever. */
async function endOf(work: Promise<unknown>) {
  let hasEnded = false;
  const end = () => void (hasEnded = true);
  await waitAtMost(PATIENCE, work.then(end, end));
  if (!hasEnded) logError(new Error('The work of a queue seems to wait for what stands behind it'));
}
