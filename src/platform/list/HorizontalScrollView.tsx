import type { Ref } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';

interface HorizontalScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollViewInstance>;
}

/** A row of a few items. Use `HorizontalList` for long rows. */
export const HorizontalScrollView = (props: HorizontalScrollViewProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    // On iPhones, a tap on the status bar only scrolls the page up if it has a single scroll view for that.
    scrollsToTop={false}
    // Taps work immediately instead of only closing the keyboard.
    keyboardShouldPersistTaps="handled"
    {...props}
  />
);
