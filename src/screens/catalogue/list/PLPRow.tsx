import { StyleSheet, View } from 'react-native';

import { ProductTile } from '../cards/ProductTile';
import type { TileSettings } from '../records';
import { PlpBanner } from './PlpBanner';
import type { ListRow } from './rows';

interface PLPRowProps {
  row: ListRow;
  index: number;
  tiles: TileSettings;
}

/** A row of products, or a banner between rows. */
export function PLPRow({ row, index, tiles }: PLPRowProps) {
  if (row.rowType === 'horizontal-banner')
    return <PlpBanner key={row.bannerLink} uri={row.bannerLink} />;
  if (row.rowType !== 'column-grid') return null;
  return (
    <View style={styles.row}>
      {row.columns?.map((_column, columnIndex) => (
        <PLPBLockItem
          key={columnIndex}
          row={row}
          rowIndex={index}
          columnIndex={columnIndex}
          tiles={tiles}
        />
      ))}
    </View>
  );
}

interface PLPBLockItemProps {
  row: ListRow;
  rowIndex: number;
  columnIndex: number;
  tiles: TileSettings;
}

export function PLPBLockItem({ row, rowIndex, columnIndex, tiles }: PLPBLockItemProps) {
  const product = row.columns?.[columnIndex]?.product;
  if (!product) return null;
  return (
    <ProductTile
      {...tiles}
      product={product}
      plpMetaData={row.meta}
      hasMoreOptions={row.hasMoreOptions}
      hasPBadge={row.hasPBadge}
      rowIndex={rowIndex}
      columnIndex={columnIndex}
    />
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
