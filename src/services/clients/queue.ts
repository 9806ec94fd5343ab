/** Does one thing after the other, so that answers come in the order of the questions. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();

  return function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
    const done = last.then(work, work);
    last = done;
    return done;
  };
}
