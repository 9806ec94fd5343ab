import type { ComponentProps } from 'react';
import {
  type Insets,
  Pressable as NativePressable,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

import { device } from '#/platform/device';
import { localisation } from '#/platform/localisation';

export { adjustable } from './adjustable';

export interface PressableProps extends Omit<ComponentProps<typeof NativePressable>, 'onPress'> {
  /** Has no event, because VoiceOver doesn’t send one. */
  onPress?: () => void;
}

const pressRetentionOffset =
  device.os === 'ios' && localisation.isRightToLeft
    ? { left: Infinity, right: Infinity }
    : undefined;

/**
 * A press ends if the finger leaves the button, but React Native may compare it with a wrong position: that of the
 * last render if the button has moved natively since, and any in horizontal rows of right-to-left layouts on iPhones.
 * Use `pressRetentionOffset` to enlarge the area, or render the button again.
 */
export const Pressable = (props: PressableProps) => (
  <NativePressable
    pressRetentionOffset={pressRetentionOffset}
    // Otherwise, VoiceOver taps the middle of the button, and so presses whatever covers it.
    onAccessibilityTap={props.disabled ? undefined : props.onPress}
    {...props}
  />
);

/**
 * A product’s image and its details open the same page, so screen readers and keyboards skip one of them.
 * On phones it’s the image, because VoiceOver would press the texts of the details where they were before
 * scrolling.
 */
export const productButtonProps: Record<'image' | 'details', ViewProps> = {
  image: { accessible: false, 'aria-hidden': true, tabIndex: -1 },
  details: { accessibilityRole: 'button' },
};

/** Browsers only. Phones support the `hitSlop` prop. */
export const HitSlop = (_props: { by?: Insets | number | null }) => null;

/** Browsers only. */
export const getContrastOutline = (_style: StyleProp<ViewStyle>): ViewStyle | undefined =>
  undefined;

/** Browsers only. On phones, a screen’s transition is too slow for the second tap to hit it. */
export const ignoreStrayDoubleTaps = () => {};

/** Browsers only. */
export const enableDesktopNavigation = () => {};
