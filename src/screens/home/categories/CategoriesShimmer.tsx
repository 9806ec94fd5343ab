import { StyleSheet, View } from 'react-native';

import { Skeleton, useFrameSize } from '#/components';

import { useSideTabWidth } from './SideTabBar';

/** Holds the place of the departments while they are on their way. */
export function CategoriesShimmer() {
  const side = useSideTabWidth();
  const width = useFrameSize().width - side - 20;
  const tile = (width - 20) / 3;
  return (
    <View style={styles.page}>
      <View style={[styles.tabs, { width: side }]}>
        {Array.from({ length: 12 }, (_, place) => (
          <Skeleton key={place} width={side - 24} height={14} />
        ))}
      </View>
      <View style={styles.rows}>
        <Skeleton width={width} height={width * 0.56} />
        {Array.from({ length: 12 }, (_, place) => (
          <Skeleton key={place} width={tile} height={tile} />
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
