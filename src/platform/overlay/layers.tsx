import { createContext, use, useEffectEvent, useId, useLayoutEffect } from 'react';

import { useTurn } from './turn';
import type { OverlayProps } from './types';

/** The overlays that are drawn; the latest is on top. */
const open: { id: string; onBack: () => void | false }[] = [];

const Around = createContext<string | undefined>(undefined);

/** Draws an overlay once it may open, above all that are there by then. */
export function Layer({ coversAll, ...layer }: Omit<OverlayProps, 'label'>) {
  return useTurn(coversAll) ? <OpenLayer {...layer} /> : null;
}

function OpenLayer({ onBack, children }: Pick<OverlayProps, 'onBack' | 'children'>) {
  const id = useId();
  const answer = useEffectEvent(() => onBack?.());
  useLayoutEffect(() => {
    const layer = { id, onBack: () => answer() };
    open.push(layer);
    return () => void open.splice(open.indexOf(layer), 1);
  }, [id]);
  return <Around value={id}>{children}</Around>;
}

/** Asks the overlays from the top until one takes the press, and gives whether one did. */
export const pressBack = () => open.toReversed().some(({ onBack }) => onBack() !== false);

/**
 * The result tells whether no overlay lies over what asks. Touches of an overlay are told to all
 * that it is a part of, though that lies under it.
 */
export function useWithinReach() {
  const around = use(Around);
  return () => open.at(-1)?.id === around;
}
