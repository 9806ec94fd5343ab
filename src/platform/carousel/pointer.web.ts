import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { ViewInstance } from 'react-native';

import { getDomElement } from '#/platform/element';
import { ignoreDragClicks } from '#/platform/mouse/ignoreDragClicks';
import { useIsTopLayer } from '#/platform/overlay';

/** Above the slides, so that the focus ring is visible. */
export const sliderOverlayStyle = { zIndex: 1, pointerEvents: 'none' } as const;

/** Supports trackpads, and mouse drags without accidental clicks. */
export function useWheelAndMouse(
  view: RefObject<ViewInstance | null>,
  onStep: (step: 1 | -1) => void,
) {
  const isTopLayer = useIsTopLayer();
  const step = useEffectEvent(onStep);
  const canScroll = useEffectEvent(isTopLayer);

  useEffect(() => {
    const element = getDomElement(view);
    let lastWheelTime = 0;

    /** One slide per trackpad swipe. By default the browser would navigate back. */
    function handleWheel(event: WheelEvent) {
      if (!canScroll() || Math.abs(event.deltaX) <= Math.abs(event.deltaY)) return;
      event.preventDefault();
      if (event.timeStamp - lastWheelTime > 150) step(event.deltaX > 0 ? 1 : -1);
      lastWheelTime = event.timeStamp;
    }

    // Prevents the browser from scrolling to a focused slide, which would misalign the track.
    element.style.overflow = 'clip';
    const stopIgnoringClicks = ignoreDragClicks(element);
    element.addEventListener('wheel', handleWheel, { passive: false });
    return () => {
      stopIgnoringClicks();
      element.removeEventListener('wheel', handleWheel);
    };
  }, [view]);
}
