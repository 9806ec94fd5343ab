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

/** All departments of the shop: their names at the side, and what the chosen one has. */
export function CategoriesScreen() {
  const country = useAppSelector(({ auth }) => auth.country);
  const pageId = getCountryData({ country })?.categoryPageID ?? 'UAE Category Page';
  const { page, errorMessage, isLoading, refresh } = useContentPage(pageId, getCategoriesPage);
  useCategoriesAnalytics(page);
  return (
    <Screen header={<LogoCallBackSearchHeader />}>
      {page ? (
        <Departments tabs={(page.selectTabs ?? []).filter(({ title }) => title)} />
      ) : errorMessage && !isLoading ? (
        <LoadFailure onRetry={refresh} style={styles.failure} />
      ) : (
        <CategoriesShimmer />
      )}
    </Screen>
  );
}

function Departments({ tabs }: { tabs: PageTab[] }) {
  const [chosen, setChosen] = useState<PageTab>();
  // A new page starts with its first department.
  const tab = tabs.find((each) => each === chosen) ?? tabs[0];
  return (
    <View style={styles.departments}>
      <SideTabBar
        selectTabs={tabs}
        selectedCategorieData={tab}
        onselectCategorie={(pressed) => {
          handleTabPress(pressed);
          if (!pressed.extraData?.independentLink) setChosen(pressed);
        }}
      />
      {tab && <CategoryRows key={tabs.indexOf(tab)} tab={tab} />}
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { flex: 1 },
  departments: { flex: 1, flexDirection: 'row' },
});
