import type { GestureResponderEvent } from 'react-native';

/** How far from the left edge of a control it was pressed, in points. */
export const pressedAt = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.locationX;
