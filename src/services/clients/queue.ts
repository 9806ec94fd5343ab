/**
 * Does one thing after the other, so that answers come in the order of the questions. Who asks a
 * `question` that is the last in line already gets its answer.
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
