import { StyleSheet, View } from 'react-native';

import { Skeleton } from '#/components';

import { COLUMNS, GAP, HEIGHT, useItemWidth } from './ThumbNails';

export function IdeasShimmer() {
  const width = useItemWidth();
  return (
    <View style={styles.grid}>
      {Array.from({ length: 8 * COLUMNS }, (_, index) => (
        <Skeleton key={index} width={width} height={HEIGHT} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: GAP,
    paddingHorizontal: 13,
    paddingVertical: 10,
    overflow: 'hidden',
  },
});
