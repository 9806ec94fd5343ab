import { parseLink } from '#/core/links';
import type { IdeaPost } from '#/core/records/catalogue';
import type { PlpFilter, Sort } from '#/core/records/listing';
import { readLinkFilters } from '#/screens/catalogue/list/linkFilters';

export type Hotspot = NonNullable<NonNullable<IdeaPost['images']>[number]['tags']>[number];

export interface HotspotList {
  title: Hotspot['title'];
  plpCategoryId: string;
  selectedFilters: PlpFilter[];
  selectedSortOption: Sort;
}

/** The product list behind a hotspot. Search links also contain filters and the sort order. */
export function getHotspotList({ title, target, targetType }: Hotspot): HotspotList | undefined {
  if (!target || !['PLP', 'SEARCH'].includes(targetType ?? '')) return undefined;
  const { filters, sort } = readLinkFilters(
    targetType === 'SEARCH' ? parseLink(target) : undefined,
  );
  return { title, plpCategoryId: target, selectedFilters: filters, selectedSortOption: sort };
}
