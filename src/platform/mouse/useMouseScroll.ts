import { type RefObject, useEffect } from 'react';
import type { ScrollViewInstance } from 'react-native';

import { getScrollElement } from '#/platform/element';

import { ignoreDragClicks, CLICK_TOLERANCE } from './ignoreDragClicks';

/** Scrolls a horizontal list by dragging, because most mice can’t scroll horizontally. */
export function useMouseScroll(list: RefObject<ScrollViewInstance | null>) {
  useEffect(() => {
    const row = getScrollElement(list);
    const stopIgnoringClicks = ignoreDragClicks(row);
    const stopDragging = enableDragging(row);
    return () => {
      stopIgnoringClicks();
      stopDragging();
    };
  }, [list]);
}

function enableDragging(row: HTMLElement) {
  let start: { x: number; scrollLeft: number } | undefined;

  function handlePointerDown(event: PointerEvent) {
    if (event.pointerType === 'mouse') start = { x: event.clientX, scrollLeft: row.scrollLeft };
  }
  function handlePointerMove(event: PointerEvent) {
    if (!start) return;
    const distance = event.clientX - start.x;
    if (Math.abs(distance) > CLICK_TOLERANCE) row.scrollLeft = start.scrollLeft - distance;
  }
  const handlePointerUp = () => (start = undefined);

  // Safari only supports the prefixed property.
  row.style.userSelect = row.style.webkitUserSelect = 'none';
  row.addEventListener('pointerdown', handlePointerDown);
  window.addEventListener('pointermove', handlePointerMove);
  window.addEventListener('pointerup', handlePointerUp);
  return () => {
    row.removeEventListener('pointerdown', handlePointerDown);
    window.removeEventListener('pointermove', handlePointerMove);
    window.removeEventListener('pointerup', handlePointerUp);
  };
}
