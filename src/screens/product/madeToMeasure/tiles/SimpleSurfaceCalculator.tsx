import { StyleSheet, View } from 'react-native';

import { palette, Seperator, VelmoraText } from '#/components';

import { PriceLine } from '../../buy/PriceLine';
import { priceOfBoxes } from './boxes';
import { Saving } from './Saving';
import { SurfaceFields, type SurfaceProps } from './SurfaceFields';
import { covering, packText, useSurfaceTexts } from './texts';

export function SimpleSurfaceCalculator(props: SurfaceProps) {
  const { tile, surface } = props;
  const texts = useSurfaceTexts(false);
  const price = priceOfBoxes(tile, surface);
  return (
    <View style={styles.card}>
      <VelmoraText variant="T12" italic>
        {packText(texts.eachPackContains, tile)}
      </VelmoraText>
      <SurfaceFields {...props} texts={texts} />
      <Seperator />
      <VelmoraText variant="T13" italic>
        {covering(texts.boxCovering, surface, tile.unit)}
      </VelmoraText>
      {price.now > 0 && (
        <>
          <PriceLine price={price} />
          <Saving price={price} label={texts.youSaved} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 10, borderRadius: 5, backgroundColor: palette.gray_20 },
});
