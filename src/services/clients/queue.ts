/**
 * Runs work one after the other, in the order of the calls. A call with the same `question` as the
 * last one in line gets the answer of that one.
 */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  let asked: string | undefined;

  return function inTurn<Result>(work: () => Promise<Result>, question?: string): Promise<Result> {
    if (question && question === asked) return last as Promise<Result>;
    const done = last.then(work, work);
    last = done;
    asked = question;
    const forget = () => {
      if (last === done) asked = undefined;
    };
    done.then(forget, forget);
    return done;
  };
}
