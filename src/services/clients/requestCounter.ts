/**
 * Counts the questions of one kind. Each may ask later on whether it is still the latest: the
 * answer to an older one must not take the place of what the shopper asked for since.
 */
export function createRequestCounter() {
  let latest = 0;

  return function ask() {
    const question = (latest += 1);
    return function isLatest() {
      return question === latest;
    };
  };
}
