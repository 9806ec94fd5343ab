import { PLP_FILTER_AND_SORT_BAR } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import type { Sort } from '#/core/records/listing';
import { readTexts, useTexts } from '#/core/settings';

interface SortOption {
  label: string;
  value: Sort;
}

const defaults = {
  sortTitle: 'Sort',
  /** The first option is the default. */
  sortOptions: [] as SortOption[],
  filterTitle: 'Filter',
  cancelLabel: 'Cancel',
  resetBtnLabel: 'Reset',
  applyBtnLabel: 'APPLY',
  itemsLabel: 'items',
  /** Swatch colours by name. */
  colors: {} as Record<string, string | undefined>,
};

const setting = [SCREEN_NAME_PLP, PLP_FILTER_AND_SORT_BAR, defaults] as const;

export const useFilterTexts = () => useTexts(...setting);

export const isSameSort = (one: Sort, other: Sort) =>
  one.key === other.key && one.order === other.order;

export const getDefaultSort = (): Sort | undefined => readTexts(...setting).sortOptions[0]?.value;
