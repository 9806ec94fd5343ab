import type { ReactNode } from 'react';
import {
  type AccessibilityRole,
  type AccessibilityState,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

import { useFocusRestore } from '#/platform/focus';
import { HitSlop } from '#/platform/press';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  /**
   * What the control does, for those who hear the screen. They hear all words on it without a label,
   * and the label in their place: it is for controls that show an icon, or too little.
   */
  label?: string;
  /** The opacity while a finger is on it. */
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Whatever can be pressed. */
export function Touchable({
  label,
  activeOpacity = 0.6,
  style,
  accessibilityRole = 'button',
  accessibilityState = {},
  children,
  onPress,
  ...rest
}: TouchableProps) {
  const kept = useFocusRestore(onPress);
  return (
    <Pressable
      accessibilityRole={accessibilityRole}
      accessibilityLabel={label}
      {...ariaOf(accessibilityState, accessibilityRole)}
      {...rest}
      {...kept}
      style={({ pressed }) => [styles.control, style, pressed && { opacity: activeOpacity }]}
    >
      <HitSlop by={rest.hitSlop} />
      {children}
    </Pressable>
  );
}

/** Browsers know a state by these names alone, and a chosen button as a pressed one. */
const ariaOf = (state: AccessibilityState, role: AccessibilityRole) => ({
  ...Object.fromEntries(Object.entries(state).map(([name, value]) => [`aria-${name}`, value])),
  ...(role === 'button' && state.selected !== undefined && { 'aria-pressed': state.selected }),
});

/** Two quick clicks in a browser press it twice, and do not mark its words. */
const styles = StyleSheet.create({ control: { userSelect: 'none' } as ViewStyle });
