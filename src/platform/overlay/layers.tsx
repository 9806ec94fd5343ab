import { createContext, type ReactNode, use, useEffectEvent, useId, useLayoutEffect } from 'react';

import { noop, LastPressedContext } from '#/platform/focus/lastPressed';
import { createObservable } from '#/platform/observable';

import { useCanOpenOverlay } from './overlayQueue';
import type { OverlayProps } from './types';

interface OpenLayer {
  id: string;
  onBack: () => void | false;
}

/** The overlays that are drawn; the latest is on top. */
const open = createObservable<OpenLayer[]>([]);

const Around = createContext<string | undefined>(undefined);

/** Draws an overlay once it may open, above all that are there by then. */
export function Layer({ isBlocking, ...layer }: Omit<OverlayProps, 'label'>) {
  return useCanOpenOverlay(isBlocking) ? <DrawnLayer {...layer} /> : null;
}

function DrawnLayer({ onBack, children }: Pick<OverlayProps, 'onBack' | 'children'>) {
  const id = useId();
  const answer = useEffectEvent(() => onBack?.());
  useLayoutEffect(() => {
    const layer = { id, onBack: () => answer() };
    open.set([...open.get(), layer]);
    return () => open.set(open.get().filter((other) => other !== layer));
  }, [id]);
  return (
    <Around value={id}>
      <LastPressedContext value={noop}>{children}</LastPressedContext>
    </Around>
  );
}

/** Asks the overlays from the top until one takes the press, and gives whether one did. */
export const handleBackPress = () =>
  [...open.get()].reverse().some(({ onBack }) => onBack() !== false);

/**
 * The result tells whether no overlay lies over what asks. Touches of an overlay are told to all
 * that it is a part of, though that lies under it.
 */
export function useIsTopLayer() {
  const around = use(Around);
  return () => open.get().at(-1)?.id === around;
}

const notice = createObservable<ReactNode>(undefined);

/** What is shown above everything else, from now on and for as long as who calls this is drawn. */
export function useSetToastLayer(children: ReactNode) {
  useLayoutEffect(() => {
    notice.set(children);
    return () => notice.set(undefined);
  }, [children]);
}

/**
 * The notice where nothing lies over the place that asks. The page and each overlay draw it: beside
 * an open overlay, neither a finger nor a screen reader reaches anything.
 */
export function useToastLayer() {
  const around = use(Around);
  const shown = notice.useValue();
  return open.useValue().at(-1)?.id === around ? shown : undefined;
}
