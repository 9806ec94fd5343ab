import { StyleSheet, View } from 'react-native';

import { GoodsPicture, palette, Seperator, VelmoraText } from '#/components';
import { priced, priceOf } from '#/core/format';
import { productPicture } from '#/core/links';

import { PriceLine } from '../../buy/PriceLine';
import { numberTyped } from '../typed';
import { priceOfBoxes } from './boxes';
import { Saving } from './Saving';
import { SurfaceFields, type SurfaceProps } from './SurfaceFields';
import { covering, packText, useSurfaceTexts } from './texts';

/** One tile of a group, with its own surface. */
export function GroupedTile(props: SurfaceProps) {
  const { tile, surface } = props;
  const texts = useSurfaceTexts(true);
  const unitPrice = priceOf(tile);
  const price = priceOfBoxes(tile, surface);
  return (
    <View style={styles.card}>
      <View style={styles.tile}>
        <GoodsPicture source={productPicture(tile.picture, 291)} style={styles.picture} />
        <View style={styles.words}>
          <VelmoraText variant="T13">{tile.name}</VelmoraText>
          <PriceLine
            price={unitPrice}
            unit={tile.unit}
            nowPriceSizeVariant="T14"
            wasPriceSizVariant="T12"
          />
          <Saving price={unitPrice} label={texts.youSaved} />
        </View>
      </View>
      <SurfaceFields {...props} texts={texts} />
      <Seperator />
      <View style={styles.result}>
        <View style={styles.words}>
          <VelmoraText variant="T12" italic>
            {covering(texts.boxCovering, surface, tile.unit)}
          </VelmoraText>
          <VelmoraText variant="T12" italic>
            {packText(texts.eachPackContains, tile)}
          </VelmoraText>
        </View>
        {price.now > 0 && (
          <PriceLine price={price} nowPriceSizeVariant="T14" wasPriceSizVariant="T12" />
        )}
      </View>
    </View>
  );
}

/** All tiles of a group together. */
export function GroupTotal({ rows }: { rows: Pick<SurfaceProps, 'tile' | 'surface'>[] }) {
  const texts = useSurfaceTexts(true);
  const prices = rows.map(({ tile, surface }) => priceOfBoxes(tile, surface));
  const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
  const price = priced(
    sum(prices.map(({ now }) => now)),
    sum(prices.map(({ was }) => was)),
    prices[0]?.currency,
  );
  const surface = {
    boxes: String(sum(rows.map((row) => numberTyped(row.surface.boxes)))),
    area: sum(rows.map((row) => numberTyped(row.surface.area))).toFixed(2),
  };
  return (
    <View style={styles.total}>
      <VelmoraText variant="T13" italic>
        {covering(texts.boxCovering, surface, rows[0]?.tile.unit ?? '')}
      </VelmoraText>
      {price.now > 0 && <PriceLine price={price} />}
      <Saving price={price} label={texts.youSaved} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 10, borderRadius: 5, backgroundColor: palette.gray_20 },
  tile: { flexDirection: 'row', gap: 10 },
  picture: { width: 97, height: 97, borderRadius: 4 },
  words: { flex: 1, gap: 4 },
  result: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  total: { gap: 6, paddingHorizontal: 10 },
});
