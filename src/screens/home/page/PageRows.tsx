import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { type ReactElement, useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loader, LoadFailure, useFrameSize } from '#/components';
import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { errorToast } from '#/core/report';
import { useConfig } from '#/core/settings';
import { store } from '#/core/store';
import { setCurrentViewableRowsIndexes } from '#/core/store/analytic';
import { List } from '#/platform/list';

import type { ContentScreen } from '../contentTypes';
import { HomeScreenShimmer } from './HomeScreenShimmer';
import { renderRow } from './renderRow';
import type { RefreshablePage } from './useContentPage';

export interface PageRowsProps extends RefreshablePage {
  screenName: ContentScreen;
  footer?: ReactElement;
  /** Height of the overlay that covers the last rows. */
  bottomInset: number;
}

export function PageRows({
  page,
  errorMessage,
  isLoading,
  refresh,
  screenName,
  footer,
  bottomInset,
}: PageRowsProps) {
  const { width } = useFrameSize();
  const reportVisibleRows = useReportVisibleRows();
  const [isRefreshing, setRefreshing] = useState(false);

  async function refreshRows() {
    setRefreshing(true);
    const { success } = await refresh();
    setRefreshing(false);
    // The previous rows stay visible, so nothing else would show that the refresh failed.
    if (!success) errorToast();
  }

  if (!page) {
    return errorMessage && !isLoading ? (
      <LoadFailure onRetry={refresh} style={styles.fill} />
    ) : (
      <PagePlaceholder />
    );
  }
  return (
    <List
      hasMixedItems
      items={page.selectRows ?? []}
      keyExtractor={({ rowName }, index) => `${rowName}${index}`}
      renderItem={(rowData, rowIndex) => renderRow({ rowData, rowIndex, screenName, width })}
      visiblePercentThreshold={20}
      usesViewAreaThreshold
      onVisibleItemsChange={reportVisibleRows}
      onRefresh={refreshRows}
      refreshing={isRefreshing}
      footer={footer}
      style={styles.fill}
      contentStyle={{ paddingBottom: 25 + bottomInset }}
    />
  );
}

const defaultConfig = { useNormalLoader: false };

function PagePlaceholder() {
  const { useNormalLoader: usesSpinner } = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  return <View style={styles.fill}>{usesSpinner ? <Loader /> : <HomeScreenShimmer />}</View>;
}

/** Stores the focused screen’s visible rows, for video autoplay and promotion impressions. */
function useReportVisibleRows() {
  const navigation = useNavigation();
  const visible = useRef<number[]>([]);
  const report = (rows: number[]) => void store.dispatch(setCurrentViewableRowsIndexes(rows));
  useFocusEffect(useCallback(() => report(visible.current), []));
  return (rows: number[]) => {
    visible.current = rows;
    if (navigation.isFocused()) report(rows);
  };
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
