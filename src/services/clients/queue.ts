import { logError } from '#/core/report';
import { waitAtMost } from '#/core/wait';

/** Runs tasks one after another, in the order of the calls. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();

  return function enqueue<Result>(task: () => Promise<Result>): Promise<Result> {
    const result = last.then(task);
    last = last.then(() => waitForEnd(result));
    return result;
  };
}

/** Longer than the timeout of any request. */
const MAX_WAIT_MS = 3 * 60_000;

/** A task that awaits another one in its own queue would block the queue forever. */
async function waitForEnd(task: Promise<unknown>) {
  let hasEnded = false;
  const end = () => void (hasEnded = true);
  await waitAtMost(MAX_WAIT_MS, task.then(end, end));
  if (!hasEnded)
    logError(new Error('A queued task seems to be waiting for another one in its own queue'));
}
