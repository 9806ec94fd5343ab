import { useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

import { localisation } from '#/platform/localisation';

/** Props for a `HorizontalScrollView` that scrolls to its end when items are added. */
export function useScrollToEnd() {
  const ref = useRef<ScrollViewInstance>(null);
  return {
    ref,
    // The scroll offset is negative in right-to-left layouts.
    onContentSizeChange: (width: number) =>
      ref.current?.scrollTo({ x: localisation.isRightToLeft ? -width : width }),
  };
}
