import { useSyncExternalStore } from 'react';

export type Observable<Value> = ReturnType<typeof createObservable<Value>>;

/** A value outside of components that is drawn anew wherever it is used. */
export function createObservable<Value>(value: Value) {
  const followers = new Set<() => void>();
  const follow = (changed: () => void) => {
    followers.add(changed);
    return () => void followers.delete(changed);
  };
  return {
    get: () => value,
    set(next: Value) {
      value = next;
      for (const changed of followers) changed();
    },
    useValue: () => useSyncExternalStore(follow, () => value),
  };
}
