import { StyleSheet, View } from 'react-native';

import { ProductImageView, palette, Seperator, VelmoraText } from '#/components';
import { createPrice, getPrice } from '#/core/format';
import { getProductImageUrl } from '#/core/links';

import { PriceLine } from '../../buy/PriceLine';
import { getBoxesPrice } from './boxes';
import { SavingsLabel } from './SavingsLabel';
import { SurfaceFields, type SurfaceProps } from './SurfaceFields';
import { formatCoverage, formatPackSize, useSurfaceTexts } from './texts';

/** A tile of a group, with its own area and price. */
export function GroupedTile(props: SurfaceProps) {
  const { tile, surface } = props;
  const texts = useSurfaceTexts(true);
  const unitPrice = getPrice(tile);
  const price = getBoxesPrice(tile, surface);
  return (
    <View style={styles.card}>
      <View style={styles.tile}>
        <ProductImageView source={getProductImageUrl(tile.image, 291)} style={styles.image} />
        <View style={styles.text}>
          <VelmoraText variant="T13">{tile.name}</VelmoraText>
          <PriceLine
            price={unitPrice}
            unit={tile.unit}
            nowPriceSizeVariant="T14"
            wasPriceSizVariant="T12"
          />
          <SavingsLabel price={unitPrice} label={texts.youSaved} />
        </View>
      </View>
      <SurfaceFields {...props} texts={texts} />
      <Seperator />
      <View style={styles.result}>
        <View style={styles.text}>
          <VelmoraText variant="T12" italic>
            {formatCoverage(texts.boxCovering, props)}
          </VelmoraText>
          <VelmoraText variant="T12" italic>
            {formatPackSize(texts.eachPackContains, tile)}
          </VelmoraText>
        </View>
        {price.now > 0 && (
          <PriceLine price={price} nowPriceSizeVariant="T14" wasPriceSizVariant="T12" />
        )}
      </View>
    </View>
  );
}

export function GroupTotal({ rows }: { rows: Pick<SurfaceProps, 'tile' | 'surface'>[] }) {
  const texts = useSurfaceTexts(true);
  const prices = rows.map(({ tile, surface }) => getBoxesPrice(tile, surface));
  const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
  const price = createPrice(
    sum(prices.map(({ now }) => now)),
    sum(prices.map(({ was }) => was)),
    prices[0]?.currency,
  );
  return (
    <View style={styles.total}>
      <VelmoraText variant="T13" italic>
        {formatCoverage(texts.boxCovering, ...rows)}
      </VelmoraText>
      {price.now > 0 && <PriceLine price={price} />}
      <SavingsLabel price={price} label={texts.youSaved} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 10, borderRadius: 5, backgroundColor: palette.gray_20 },
  tile: { flexDirection: 'row', gap: 10 },
  image: { width: 97, height: 97, borderRadius: 4 },
  text: { flex: 1, gap: 4 },
  result: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  total: { gap: 6, paddingHorizontal: 10 },
});
