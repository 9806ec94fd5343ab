import { createContext, type ReactNode, use, useState } from 'react';

import { createObservable, type Observable } from '../observable';

type ItemState = Map<string, unknown>;

const ItemStateContext = createContext<ItemState | undefined>(undefined);

/** Stores the state of list items while they’re unmounted. */
export const useItemStates = () => useState(() => new Map<string, ItemState>())[0];

interface ItemStateProviderProps {
  itemStates: Map<string, ItemState>;
  itemKey: string;
  children: ReactNode;
}

export function ItemStateProvider({ itemStates, itemKey, children }: ItemStateProviderProps) {
  const itemState = itemStates.get(itemKey) ?? new Map();
  itemStates.set(itemKey, itemState);
  return <ItemStateContext value={itemState}>{children}</ItemStateContext>;
}

/** Like `useState`, but persists while the list item is off screen. `name` is unique within the item. */
export function useItemState<Value>(name: string, initial: Value) {
  const itemState = use(ItemStateContext);
  const [state] = useState(() => {
    const saved = itemState?.get(name) as Observable<Value> | undefined;
    return saved ?? createObservable(initial);
  });
  const value = state.useValue();
  const setValue = (next: Value | ((previous: Value) => Value)) => {
    itemState?.set(name, state);
    state.set(next instanceof Function ? next(state.get()) : next);
  };
  return [value, setValue] as const;
}
