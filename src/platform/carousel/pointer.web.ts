import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';

import { getDomElement } from '#/platform/element';
import { ignoreDragClicks } from '#/platform/mouse/ignoreDragClicks';
import { useIsTopLayer } from '#/platform/overlay';

/** Over the slides, so that the frame around what has the focus can be seen. */
export const sliderOverlayStyle = { zIndex: 1, pointerEvents: 'none' } as const;

/** What a mouse and a touch pad do on a computer. */
export function useWheelAndMouse(view: RefObject<View | null>, onStep: (step: 1 | -1) => void) {
  const isWithinReach = useIsTopLayer();
  const step = useEffectEvent(onStep);
  const mayTurn = useEffectEvent(isWithinReach);

  useEffect(() => {
    const element = getDomElement(view);
    let lastTurn = 0;

    /**
     * Two fingers on a touch pad turn one slide for each push. Otherwise the browser would go back a page.
     */
    function turn(event: WheelEvent) {
      if (!mayTurn() || Math.abs(event.deltaX) <= Math.abs(event.deltaY)) return;
      event.preventDefault();
      if (event.timeStamp - lastTurn > 150) step(event.deltaX > 0 ? 1 : -1);
      lastTurn = event.timeStamp;
    }

    // A browser would scroll to a slide that is still on its way, and the track would stay askew.
    element.style.overflow = 'clip';
    const acceptClicks = ignoreDragClicks(element);
    element.addEventListener('wheel', turn, { passive: false });
    return () => {
      acceptClicks();
      element.removeEventListener('wheel', turn);
    };
  }, [view]);
}
