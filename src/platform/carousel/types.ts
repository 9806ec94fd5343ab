import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface CarouselHandle {
  /** Shows a slide; one that is further away than the next comes without a motion. */
  scrollTo(index: number): void;
}

export interface CarouselProps<Item> {
  /** What the slides are, for those who turn them without a finger. Nobody else can where it is missing. */
  label?: string;
  ref?: Ref<CarouselHandle>;
  items: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  width: number;
  height: number;
  initialIndex?: number;
  /** The first slide follows the last one. */
  loop?: boolean;
  /** Moves on by itself, each time after so many milliseconds, unless that would be in the way. */
  autoplayInterval?: number;
  /** Plays from the last slide to the first, which stand from the left in every language. */
  reverse?: boolean;
  /** Milliseconds from one slide to the next. */
  duration?: number;
  /** Whether a finger moves it. */
  enabled?: boolean;
  /** Another slide has come to rest. */
  onSettle?: (index: number) => void;
  /** Where it stands, in slides: 1.5 is halfway from the second to the third. */
  onProgress?: (position: number) => void;
  style?: StyleProp<ViewStyle>;
}
