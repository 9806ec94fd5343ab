import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailure, Screen } from '#/components';
import { getCountryData } from '#/core/constants/countries';
import type { PageTab } from '#/core/records/content';
import { useAppSelector } from '#/core/store';
import { getCategoriesPage } from '#/services/content';

import { useContentPage } from '../page/useContentPage';
import { LogoCallBackSearchHeader } from '../strips';
import { CategoriesShimmer } from './CategoriesShimmer';
import { CategoryRows } from './CategoryRows';
import { handleTabPress } from './pressHandlers';
import { SideTabBar } from './SideTabBar';
import { useCategoriesAnalytics } from './useCategoriesAnalytics';

/** Tabs for all top-level categories, next to the content of the selected one. */
export function CategoriesScreen() {
  const country = useAppSelector(({ auth }) => auth.country);
  const pageId = getCountryData({ country })?.categoryPageID ?? 'UAE Category Page';
  const { page, errorMessage, isLoading, refresh } = useContentPage(pageId, getCategoriesPage);
  useCategoriesAnalytics(page);
  return (
    <Screen header={<LogoCallBackSearchHeader />}>
      {page ? (
        <Categories tabs={(page.selectTabs ?? []).filter(({ title }) => title)} />
      ) : errorMessage && !isLoading ? (
        <LoadFailure onRetry={refresh} style={styles.failure} />
      ) : (
        <CategoriesShimmer />
      )}
    </Screen>
  );
}

function Categories({ tabs }: { tabs: PageTab[] }) {
  const [selected, setSelected] = useState<PageTab>();
  // The selected tab is gone after a refresh or a change of country.
  const tab = tabs.find((each) => each === selected) ?? tabs[0];
  return (
    <View style={styles.categories}>
      <SideTabBar
        selectTabs={tabs}
        selectedCategorieData={tab}
        onselectCategorie={(pressedTab) => {
          handleTabPress(pressedTab);
          if (!pressedTab.extraData?.independentLink) setSelected(pressedTab);
        }}
      />
      {tab && <CategoryRows key={tabs.indexOf(tab)} tab={tab} />}
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { flex: 1 },
  categories: { flex: 1, flexDirection: 'row' },
});
