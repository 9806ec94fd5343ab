import { useAccessibilityAnnouncement } from '#/components';
import { pluralize } from '#/core/format';

import { useFilterTexts } from './texts';

/** The number of results as text, announced to screen readers. Undefined while loading. */
export function useResultCount(count?: number) {
  const { itemsLabel } = useFilterTexts();
  const resultCount = count === undefined ? undefined : pluralize(count, itemsLabel);
  useAccessibilityAnnouncement(resultCount);
  return resultCount;
}
