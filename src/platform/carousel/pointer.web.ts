import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';

/** What a mouse and a touch pad do on a computer. */
export function usePointer(view: RefObject<View | null>, onStep: (step: 1 | -1) => void) {
  const step = useEffectEvent(onStep);

  useEffect(() => {
    const element = view.current as unknown as HTMLElement;
    let lastTurn = 0;
    let pressedAt = 0;

    /** Two fingers sideways, which would otherwise leave the page. One push turns it once. */
    function turn(event: WheelEvent) {
      if (Math.abs(event.deltaX) <= Math.abs(event.deltaY)) return;
      event.preventDefault();
      if (event.timeStamp - lastTurn > 150) step(event.deltaX > 0 ? 1 : -1);
      lastTurn = event.timeStamp;
    }

    /** A mouse that has dragged a slide still clicks on it in the end. */
    const press = ({ clientX }: PointerEvent) => (pressedAt = clientX);
    function click(event: MouseEvent) {
      if (event.detail === 0 || Math.abs(event.clientX - pressedAt) <= 10) return;
      event.preventDefault();
      event.stopPropagation();
    }

    element.addEventListener('wheel', turn, { passive: false });
    element.addEventListener('pointerdown', press, true);
    element.addEventListener('click', click, true);
    return () => {
      element.removeEventListener('wheel', turn);
      element.removeEventListener('pointerdown', press, true);
      element.removeEventListener('click', click, true);
    };
  }, [view]);
}
