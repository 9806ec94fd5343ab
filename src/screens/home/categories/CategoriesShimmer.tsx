import { StyleSheet, View } from 'react-native';

import { Skeleton, useFrameSize } from '#/components';

import { useSideTabWidth } from './SideTabBar';

export function CategoriesShimmer() {
  const tabWidth = useSideTabWidth();
  const width = useFrameSize().width - tabWidth - 20;
  const tile = (width - 20) / 3;
  return (
    <View style={styles.page}>
      <View style={[styles.tabs, { width: tabWidth }]}>
        {Array.from({ length: 12 }, (_, index) => (
          <Skeleton key={index} width={tabWidth - 24} height={14} />
        ))}
      </View>
      <View style={styles.rows}>
        <Skeleton width={width} height={width * 0.56} />
        {Array.from({ length: 12 }, (_, index) => (
          <Skeleton key={index} width={tile} height={tile} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  tabs: { gap: 42, paddingVertical: 21, paddingHorizontal: 8 },
  rows: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 10, padding: 10 },
});
