const queues = new Map<string, Promise<unknown>>();

/** Locks within this app instance or browser tab. */
export const localLocks = {
  runExclusive<Result>(name: string, task: () => Promise<Result>): Promise<Result> {
    const result = (queues.get(name) ?? Promise.resolve()).then(task, task);
    queues.set(name, result);
    return result;
  },
};
