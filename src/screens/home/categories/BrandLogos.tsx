import { COMPONENTS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CATEGORY } from '#/core/constants/screens';
import type { PageRow, PageTab } from '#/core/records/content';
import { type ByCountry, useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { CategoriesImageGrid } from './CategoriesImageGrid';

type Texts = Partial<Record<string, string>>;

/** A row delivered with the settings, for the tab whose title is in `menuTitle`. */
interface BrandLogoRow extends Omit<PageRow, 'title'> {
  menuTitle?: Texts;
  categoryTitle?: Texts;
}

const defaultConfig = {
  enableInApp: { ae: true } as ByCountry<boolean>,
  brandLogos: [] as BrandLogoRow[],
};

export function BrandLogos({ tab, width }: { tab: PageTab; width: number }) {
  const { country, language } = useAppSelector(({ auth }) => auth);
  const { enableInApp, brandLogos } = useConfig(
    SCREEN_NAME_CATEGORY,
    COMPONENTS.TOP_SELLING_BRANDS,
    defaultConfig,
  );
  const row = brandLogos.find(({ menuTitle }) =>
    Object.values(menuTitle ?? {}).includes(tab.title),
  );
  if (!row || !enableInApp[country] || !row.countriesEnabled?.includes(country)) return null;
  return (
    <CategoriesImageGrid rowData={{ ...row, title: row.categoryTitle?.[language] }} width={width} />
  );
}
