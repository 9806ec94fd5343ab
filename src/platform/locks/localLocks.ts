const acquired = new Set<string>();
const queues = new Map<string, Promise<unknown>>();

/** Locks within this app instance or browser tab. */
export const localLocks = {
  async acquire(name: string): Promise<(() => void) | undefined> {
    if (acquired.has(name)) return undefined;
    acquired.add(name);
    return () => void acquired.delete(name);
  },

  runExclusive<Result>(name: string, task: () => Promise<Result>): Promise<Result> {
    const result = (queues.get(name) ?? Promise.resolve()).then(task, task);
    queues.set(name, result);
    return result;
  },
};
