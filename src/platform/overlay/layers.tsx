import { createContext, type ReactNode, use, useEffectEvent, useId, useLayoutEffect } from 'react';

import { noop, LastPressedContext } from '#/platform/focus/lastPressed';
import { createObservable } from '#/platform/observable';

import { useCanOpenOverlay } from './overlayQueue';
import type { OverlayProps } from './types';

interface OpenLayer {
  id: string;
  onBack: () => void | false;
}

/** The last one is on top. */
export const openLayers = createObservable<OpenLayer[]>([]);

const LayerContext = createContext<string | undefined>(undefined);

/** Mounts an overlay on top of the others, once no blocking overlay is open. */
export function Layer({ isBlocking, ...layer }: Omit<OverlayProps, 'label'>) {
  return useCanOpenOverlay(isBlocking) ? <MountedLayer {...layer} /> : null;
}

function MountedLayer({ onBack, children }: Pick<OverlayProps, 'onBack' | 'children'>) {
  const id = useId();
  const handleBack = useEffectEvent(() => onBack?.());
  useLayoutEffect(() => {
    const layer = { id, onBack: () => handleBack() };
    openLayers.set([...openLayers.get(), layer]);
    return () => openLayers.set(openLayers.get().filter((other) => other !== layer));
  }, [id]);
  return (
    <LayerContext value={id}>
      <LastPressedContext value={noop}>{children}</LastPressedContext>
    </LayerContext>
  );
}

/** Calls `onBack` from the top overlay down until one handles it. Returns whether one did. */
export const handleBackPress = () =>
  [...openLayers.get()].reverse().some(({ onBack }) => onBack() !== false);

/**
 * Returns a function that checks whether the component is in the top layer. Needed because touches in an
 * overlay bubble through the React tree to components below it.
 */
export function useIsTopLayer() {
  const layerId = use(LayerContext);
  return () => openLayers.get().at(-1)?.id === layerId;
}

const toast = createObservable<ReactNode>(undefined);

/** Sets the content of the toast layer until the component unmounts. */
export function useSetToastLayer(children: ReactNode) {
  useLayoutEffect(() => {
    toast.set(children);
    return () => toast.set(undefined);
  }, [children]);
}

/**
 * Returns the toast if the component is in the top layer. The page and every overlay render it, because
 * nothing outside an open overlay is accessible.
 */
export function useToastLayer() {
  const layerId = use(LayerContext);
  const currentToast = toast.useValue();
  return openLayers.useValue().at(-1)?.id === layerId ? currentToast : undefined;
}
