import { parseLink } from '#/core/links';
import type { IdeaPost } from '#/core/records/catalogue';
import type { PlpFilter, Sort } from '#/core/records/listing';
import { readLinkFilters } from '#/screens/catalogue/list/linkFilters';

/** A mark on a picture. */
export type Hotspot = NonNullable<NonNullable<IdeaPost['images']>[number]['tags']>[number];

export interface HotspotList {
  title: Hotspot['title'];
  plpCategoryId: string;
  selectedFilters: PlpFilter[];
  selectedSortOption: Sort;
}

/** The products that a mark shows; those of a search are filtered and sorted by its link. */
export function getHotspots({ title, target, targetType }: Hotspot): HotspotList | undefined {
  if (!target || !['PLP', 'SEARCH'].includes(targetType ?? '')) return undefined;
  const { filters, sort } = readLinkFilters(
    targetType === 'SEARCH' ? parseLink(target) : undefined,
  );
  return { title, plpCategoryId: target, selectedFilters: filters, selectedSortOption: sort };
}
