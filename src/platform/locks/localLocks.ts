const taken = new Set<string>();
const last = new Map<string, Promise<unknown>>();

/** For what no other run of the app can know of. */
export const localLocks = {
  async acquire(name: string): Promise<(() => void) | undefined> {
    if (taken.has(name)) return undefined;
    taken.add(name);
    return () => void taken.delete(name);
  },

  runExclusive<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
    const done = (last.get(name) ?? Promise.resolve()).then(work, work);
    last.set(name, done);
    return done;
  },
};
