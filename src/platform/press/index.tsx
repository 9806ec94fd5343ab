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

/**
 * On iPhones, React Native measures the wrong position in horizontal rows of right-to-left layouts, so a
 * finger that moves would seem to have left the button.
 */
const pressRetentionOffset =
  device.os === 'ios' && localisation.isRightToLeft
    ? { left: Infinity, right: Infinity }
    : undefined;

export const Pressable = (props: ComponentProps<typeof NativePressable>) => (
  <NativePressable
    pressRetentionOffset={pressRetentionOffset}
    // Otherwise, VoiceOver taps the middle of the button, and so presses whatever covers it.
    onAccessibilityTap={props.disabled ? undefined : (props.onPress as () => void)}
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
