import type { ReactNode } from 'react';
import {
  type AccessibilityRole,
  type AccessibilityState,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

import { useFocusRestore } from '#/platform/focus';
import { getContrastOutline, HitSlop, Pressable, type PressableProps } from '#/platform/press';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  /**
   * Replaces the content for screen readers. For controls that show only an icon, or too little
   * text.
   */
  label?: string;
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The base of all pressable controls. */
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
  const focusProps = useFocusRestore(onPress);
  return (
    <Pressable
      accessibilityRole={accessibilityRole}
      accessibilityLabel={label}
      {...toAriaProps(accessibilityState, accessibilityRole)}
      {...rest}
      {...focusProps}
      style={({ pressed }) => [
        styles.control,
        getContrastOutline(style),
        style,
        pressed && { opacity: activeOpacity },
      ]}
    >
      <HitSlop by={rest.hitSlop} />
      {children}
    </Pressable>
  );
}

/** The web only supports `aria-*` props. There, a selected button is a pressed one. */
const toAriaProps = ({ selected, ...state }: AccessibilityState, role: AccessibilityRole) => ({
  ...Object.fromEntries(Object.entries(state).map(([name, value]) => [`aria-${name}`, value])),
  ...(role === 'button' && selected !== undefined
    ? { accessibilityState: { selected }, 'aria-pressed': selected }
    : { 'aria-selected': selected }),
});

/** On the web, a double click must not select the label’s text. */
const styles = StyleSheet.create({ control: { userSelect: 'none' } as ViewStyle });
