/** Runs work one after the other, in the order of the calls. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();

  return function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
    const done = last.then(work, work);
    last = done;
    return done;
  };
}
