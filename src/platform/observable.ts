import { useSyncExternalStore } from 'react';

export type Observable<Value> = ReturnType<typeof createObservable<Value>>;

/** A value outside of React, with a hook that renders the component again when it changes. */
export function createObservable<Value>(value: Value) {
  const listeners = new Set<() => void>();
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  return {
    subscribe,
    get: () => value,
    set(next: Value) {
      value = next;
      for (const listener of listeners) listener();
    },
    useValue: () => useSyncExternalStore(subscribe, () => value),
  };
}
