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
import type { ShownPage } from './useContentPage';

export interface PageRowsProps extends ShownPage {
  screenName: ContentScreen;
  footer?: ReactElement;
  /** How high something lies over the last rows. */
  bottomInset: number;
}

/** The rows of a page, as its editor wrote them. */
export function PageRows({
  page,
  errorMessage,
  isLoading,
  refresh,
  screenName,
  ...foot
}: PageRowsProps) {
  const { width } = useFrameSize();
  const tellVisibleRows = useVisibleRows();
  const [isRefreshing, setRefreshing] = useState(false);

  async function refreshRows() {
    setRefreshing(true);
    const { success } = await refresh();
    setRefreshing(false);
    // The old rows stay: without a word they would look like new ones.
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
      onVisibleItemsChange={tellVisibleRows}
      onRefresh={refreshRows}
      refreshing={isRefreshing}
      footer={foot.footer}
      style={styles.fill}
      contentStyle={{ paddingBottom: 25 + foot.bottomInset }}
    />
  );
}

const switches = { useNormalLoader: false };

function PagePlaceholder() {
  const { useNormalLoader: isPlain } = useConfig(SCREEN_NAME_HOME, PAGE, switches);
  return <View style={styles.fill}>{isPlain ? <Loader /> : <HomeScreenShimmer />}</View>;
}

/** Films play and promotions count only in rows that are in view, on the screen that is open. */
function useVisibleRows() {
  const navigation = useNavigation();
  const visible = useRef<number[]>([]);
  const tell = (rows: number[]) => void store.dispatch(setCurrentViewableRowsIndexes(rows));
  useFocusEffect(useCallback(() => tell(visible.current), []));
  return (rows: number[]) => {
    visible.current = rows;
    if (navigation.isFocused()) tell(rows);
  };
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
