import { type RefObject, useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';

import { getDomElement } from '#/platform/element';

interface ScrollTarget {
  key: string;
  topInset: number;
  updatedAt: number;
}

/** Time for the items in between to render. */
const SETTLE_MS = 5000;

/**
 * Scrolls a list to an item, and corrects the position while heights of items in between change. Any touch,
 * scroll or key press cancels this.
 */
export function useScrollTarget(
  list: RefObject<ViewInstance | null>,
  getOffset: (key: string) => number | undefined,
) {
  const target = useRef<ScrollTarget>(null);

  useEffect(() => {
    const scroller = getDomElement(list);
    const cancel = () => void (target.current = null);
    const events = ['pointerdown', 'wheel', 'keydown'];
    for (const event of events) scroller.addEventListener(event, cancel, { passive: true });
    return () => {
      for (const event of events) scroller.removeEventListener(event, cancel);
    };
  }, [list]);

  function scrollToTarget({ key, topInset }: ScrollTarget, behavior: ScrollBehavior) {
    const offset = getOffset(key);
    if (offset === undefined) return;
    getDomElement(list).scrollTo({ top: Math.max(0, offset - topInset), behavior });
  }

  return {
    scrollTo(key: string, animated = true, topInset = 0) {
      target.current = { key, topInset, updatedAt: Date.now() };
      scrollToTarget(target.current, animated ? 'smooth' : 'instant');
    },
    /** Call it when heights have changed. */
    correct() {
      if (!target.current || Date.now() - target.current.updatedAt > SETTLE_MS) return;
      target.current.updatedAt = Date.now();
      scrollToTarget(target.current, 'smooth');
    },
  };
}
