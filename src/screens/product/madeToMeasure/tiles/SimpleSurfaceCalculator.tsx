import { StyleSheet, View } from 'react-native';

import { palette, Seperator, VelmoraText } from '#/components';

import { PriceLine } from '../../buy/PriceLine';
import { getBoxesPrice } from './boxes';
import { SavingsLabel } from './SavingsLabel';
import { SurfaceFields, type SurfaceProps } from './SurfaceFields';
import { formatCoverage, formatPackSize, useSurfaceTexts } from './texts';

export function SimpleSurfaceCalculator(props: SurfaceProps) {
  const { tile, surface } = props;
  const texts = useSurfaceTexts(false);
  const price = getBoxesPrice(tile, surface);
  return (
    <View style={styles.card}>
      <VelmoraText variant="T12" italic>
        {formatPackSize(texts.eachPackContains, tile)}
      </VelmoraText>
      <SurfaceFields {...props} texts={texts} />
      <Seperator />
      <VelmoraText variant="T13" italic>
        {formatCoverage(texts.boxCovering, props)}
      </VelmoraText>
      {price.now > 0 && (
        <>
          <PriceLine price={price} />
          <SavingsLabel price={price} label={texts.youSaved} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 10, borderRadius: 5, backgroundColor: palette.gray_20 },
});
