import { createContext, type ReactNode, use, useState } from 'react';

type Kept = Map<string, unknown>;

const KeptOfItem = createContext<Kept | undefined>(undefined);

/** What the items of a list keep while they are not drawn. */
export const useItemStates = () => useState(() => new Map<string, Kept>())[0];

interface ItemStateProviderProps {
  memory: Map<string, Kept>;
  /** The item's key. */
  name: string;
  children: ReactNode;
}

export function ItemStateProvider({ memory, name, children }: ItemStateProviderProps) {
  const kept = memory.get(name) ?? new Map();
  memory.set(name, kept);
  return <KeptOfItem value={kept}>{children}</KeptOfItem>;
}

/**
 * A state that is still there when its item comes back into view: a folded group, the picture that
 * was chosen. `name` tells it from others of the same item.
 */
export function useItemState<Value>(name: string, initial: Value) {
  const kept = use(KeptOfItem);
  const [value, setValue] = useState(() => (kept?.has(name) ? (kept.get(name) as Value) : initial));
  return [
    value,
    (next: Value) => {
      kept?.set(name, next);
      setValue(next);
    },
  ] as const;
}
