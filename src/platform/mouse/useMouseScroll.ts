import { type RefObject, useEffect } from 'react';
import type { ScrollView } from 'react-native';

import { ignoreDragClicks, CLICK_TOLERANCE } from './ignoreDragClicks';

/** Lets a mouse drag a row as a finger does: most computers have no other way to scroll sideways. */
export function useMouseScroll(list: RefObject<ScrollView | null>) {
  useEffect(() => {
    const row = list.current?.getScrollableNode() as HTMLElement;
    const acceptClicks = ignoreDragClicks(row);
    const release = dragSideways(row);
    return () => {
      acceptClicks();
      release();
    };
  }, [list]);
}

function dragSideways(row: HTMLElement) {
  let from: { x: number; scrolled: number } | undefined;

  function press(event: PointerEvent) {
    if (event.pointerType === 'mouse') from = { x: event.clientX, scrolled: row.scrollLeft };
  }
  function move(event: PointerEvent) {
    if (!from) return;
    const distance = event.clientX - from.x;
    if (Math.abs(distance) > CLICK_TOLERANCE) row.scrollLeft = from.scrolled - distance;
  }
  const stop = () => (from = undefined);

  row.style.userSelect = 'none';
  row.addEventListener('pointerdown', press);
  window.addEventListener('pointermove', move);
  window.addEventListener('pointerup', stop);
  return () => {
    row.removeEventListener('pointerdown', press);
    window.removeEventListener('pointermove', move);
    window.removeEventListener('pointerup', stop);
  };
}
