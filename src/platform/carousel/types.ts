import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface CarouselHandle {
  /** Animates only if the slide is next to the current one. */
  scrollTo(index: number): void;
}

export interface CarouselProps<Item> {
  /** Accessibility label. Without it, slides can only be changed by swiping. */
  label?: string;
  ref?: Ref<CarouselHandle>;
  items: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  width: number;
  height: number;
  initialIndex?: number;
  loop?: boolean;
  /** In milliseconds. Paused for screen readers, reduced motion and keyboard focus. */
  autoplayInterval?: number;
  /** Plays backwards, and keeps the slides in left-to-right order in Arabic. */
  reverse?: boolean;
  /** Of the transition to the next slide, in milliseconds. */
  duration?: number;
  /** Whether it can be swiped. */
  enabled?: boolean;
  /** Called when the transition to another slide has ended. */
  onSettle?: (index: number) => void;
  /** The scroll position in slides: 1.5 is halfway between the second and the third. */
  onProgress?: (position: number) => void;
  style?: StyleProp<ViewStyle>;
}
