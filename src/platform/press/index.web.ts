import type { GestureResponderEvent } from 'react-native';

/** How far from the left edge of a control it was pressed, in points. A key presses at its start. */
export function pressedAt({ nativeEvent, currentTarget }: GestureResponderEvent) {
  const { clientX } = nativeEvent as unknown as Partial<MouseEvent>;
  const { left } = (currentTarget as unknown as HTMLElement).getBoundingClientRect();
  return clientX ? clientX - left : 0;
}
