/*
 * Draws grey tiles in two columns while products load: one row of two for a horizontal list,
 * otherwise three rows.
 */
import { StyleSheet, View } from 'react-native';

import { palette, Skeleton, useFrameSize } from '#/components';

/**
 * At a width of 360, a tile is (360 - 36) / 2 = 162 wide and its three lower bars are 147. Two
 * tiles and the gap of 12 take 336.
 */
export function ProductListVerticalShimmer({ horizontal = false }: { horizontal?: boolean }) {
  const { width } = useFrameSize();
  return (
    <View style={styles.tiles} aria-busy>
      {Array.from({ length: horizontal ? 2 : 6 }, (_, index) => (
        <View key={index} style={[styles.tile, { width: (width - 36) / 2 }]}>
          <Skeleton width="100%" height={164} />
          {[8, 8, 40].map((height, line) => (
            <Skeleton key={line} width={(width - 66) / 2} height={height} />
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: {
    height: 260,
    alignItems: 'center',
    gap: 10,
    borderWidth: 1,
    borderColor: palette.grey,
    borderRadius: 4,
    overflow: 'hidden',
  },
});
