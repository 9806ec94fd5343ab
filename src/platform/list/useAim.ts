import { type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';

import { elementOf } from '#/platform/element';

interface Aim {
  index: number;
  covered: number;
}

/**
 * Scrolls a list to an item. What lies between may turn out higher once it is drawn: the item stays
 * the aim until the shopper scrolls on.
 */
export function useAim(list: RefObject<View | null>, placeOf: (index: number) => number) {
  const aim = useRef<Aim>(null);

  useEffect(() => {
    const scroller = elementOf(list);
    const letGo = () => void (aim.current = null);
    const signs = ['pointerdown', 'wheel', 'keydown'];
    for (const sign of signs) scroller.addEventListener(sign, letGo, { passive: true });
    return () => {
      for (const sign of signs) scroller.removeEventListener(sign, letGo);
    };
  }, [list]);

  function go({ index, covered }: Aim, behavior: ScrollBehavior) {
    const top = Math.max(0, placeOf(index) - covered);
    elementOf(list).scrollTo({ top, behavior });
  }

  return {
    scrollTo(index: number, animated = true, covered = 0) {
      aim.current = { index, covered };
      go(aim.current, animated ? 'smooth' : 'instant');
    },
    /** To be called when items have changed their heights. */
    correct() {
      if (aim.current) go(aim.current, 'smooth');
    },
  };
}
