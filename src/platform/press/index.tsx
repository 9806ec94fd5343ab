import type { GestureResponderEvent, Insets, StyleProp, ViewStyle } from 'react-native';

export { adjustable } from './adjustable';

/** The touch’s distance from the control’s left edge. */
export const getPressX = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.locationX;

/** Browsers only. Phones support the `hitSlop` prop. */
export const HitSlop = (_props: { by?: Insets | number | null }) => null;

/** Browsers only. */
export const getContrastOutline = (_style: StyleProp<ViewStyle>): ViewStyle | undefined =>
  undefined;

/** Browsers only. On phones, a screen’s transition is too slow for the second tap to hit it. */
export const ignoreStrayDoubleTaps = () => {};

/** Browsers only. */
export const enableDesktopNavigation = () => {};
