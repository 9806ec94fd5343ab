import type { GestureResponderEvent, Insets } from 'react-native';

/** How far from the left edge of a control it was pressed, in points. */
export const pressedAt = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.locationX;

/** Phones know by themselves how far beside a control a touch still counts. */
export const Reach = (_props: { by?: Insets | number | null }) => null;

/** On phones nothing new lies under the finger so soon: screens slide in. */
export const joinDoubleTaps = () => {};
