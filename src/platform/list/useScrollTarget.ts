import { type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';

import { getDomElement } from '#/platform/element';

interface Aim {
  key: string;
  covered: number;
  /** When it last moved. */
  since: number;
}

/** Milliseconds in which what lies between has been drawn. */
const TIME_TO_SETTLE = 5000;

/**
 * Scrolls a list to an item. What lies between may turn out higher once it is drawn: the item stays
 * the aim for a while, or until the shopper scrolls on.
 */
export function useScrollTarget(
  list: RefObject<View | null>,
  placeOf: (key: string) => number | undefined,
) {
  const aim = useRef<Aim>(null);

  useEffect(() => {
    const scroller = getDomElement(list);
    const letGo = () => void (aim.current = null);
    const signs = ['pointerdown', 'wheel', 'keydown'];
    for (const sign of signs) scroller.addEventListener(sign, letGo, { passive: true });
    return () => {
      for (const sign of signs) scroller.removeEventListener(sign, letGo);
    };
  }, [list]);

  function go({ key, covered }: Aim, behavior: ScrollBehavior) {
    const place = placeOf(key);
    if (place === undefined) return;
    getDomElement(list).scrollTo({ top: Math.max(0, place - covered), behavior });
  }

  return {
    scrollTo(key: string, animated = true, covered = 0) {
      aim.current = { key, covered, since: Date.now() };
      go(aim.current, animated ? 'smooth' : 'instant');
    },
    /** To be called when items have changed their heights. */
    correct() {
      if (!aim.current || Date.now() - aim.current.since > TIME_TO_SETTLE) return;
      aim.current.since = Date.now();
      go(aim.current, 'smooth');
    },
  };
}
