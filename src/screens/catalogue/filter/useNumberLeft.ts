import { useAnnounced } from '#/components';
import { counted } from '#/core/format';

import { useFilterTexts } from './texts';

/** How many products the filters leave, which is read out. Nothing until that is known. */
export function useNumberLeft(count?: number) {
  const { itemsLabel } = useFilterTexts();
  const left = count === undefined ? undefined : counted(count, itemsLabel);
  useAnnounced(left);
  return left;
}
