import { useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

import { localisation } from '#/platform/localisation';

/**
 * Props for a `HorizontalScrollView` that scrolls to its end when items are added. Its content needs
 * `flexGrow`: in right-to-left layouts, iOS would move narrower content to the left.
 */
export function useScrollToEnd() {
  const ref = useRef<ScrollViewInstance>(null);
  return {
    ref,
    onContentSizeChange() {
      // `scrollToEnd` scrolls to the right, also in right-to-left layouts.
      if (localisation.isRightToLeft) ref.current?.scrollTo({ x: 0 });
      else ref.current?.scrollToEnd();
    },
  };
}
