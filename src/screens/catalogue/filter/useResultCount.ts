import { useAccessibilityAnnouncement } from '#/components';
import { pluralize } from '#/core/format';

import { useFilterTexts } from './texts';

/** How many products the filters leave, which is read out. Nothing until that is known. */
export function useResultCount(count?: number) {
  const { itemsLabel } = useFilterTexts();
  const left = count === undefined ? undefined : pluralize(count, itemsLabel);
  useAccessibilityAnnouncement(left);
  return left;
}
