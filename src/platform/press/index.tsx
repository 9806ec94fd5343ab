import type { GestureResponderEvent, Insets } from 'react-native';

export { adjustable } from './adjustable';

/** How far from the left edge of a control it was pressed, in points. */
export const getPressX = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.locationX;

/** Widens what can be touched of a control. On phones `hitSlop` does that. */
export const HitSlop = (_props: { by?: Insets | number | null }) => null;

/** Phones need no care here: a new screen slides in too slowly for the second tap to hit it. */
export const ignoreStrayDoubleTaps = () => {};

/** Phones know by themselves what keys do. */
export const enableKeyboardNavigation = () => {};
