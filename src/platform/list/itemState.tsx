import { createContext, type ReactNode, use, useState } from 'react';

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
  const [value, setValue] = useState(() =>
    itemState?.has(name) ? (itemState.get(name) as Value) : initial,
  );
  return [
    value,
    (next: Value) => {
      itemState?.set(name, next);
      setValue(next);
    },
  ] as const;
}
