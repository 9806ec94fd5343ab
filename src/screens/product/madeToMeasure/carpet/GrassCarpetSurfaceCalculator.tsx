import { StyleSheet, View } from 'react-native';

import { Icon, palette, VelmoraText } from '#/components';
import { GRASS_CARPET_SURFACE_CALCULATOR } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { isolateLtr, getPrice } from '#/core/format';
import { useConfig, useTexts } from '#/core/settings';

import { PriceLine } from '../../buy/PriceLine';
import { ProductServices } from '../../installation/InstallationSection';
import { useProductPage } from '../../page';
import { SectionFrame } from '../../SectionFrame';
import { CalculatorTextInput } from '../CalculatorTextInput';
import { getCarpetArea } from './carpetSize';

const defaults = {
  measurementsLabel: 'Measurements',
  widthLabel: 'Width',
  lengthLabel: 'Length',
  meterLabel: 'Meter',
  totalAreaLabel: 'Total area',
  wastageLabel: 'wastage',
};
const defaultConfig = { totalUnit: 'm²' };

/** Inputs for the size of a grass carpet, with its price and installation options. */
export function GrassCarpetSurfaceCalculator() {
  const texts = useTexts(SCREEN_NAME_PDP, GRASS_CARPET_SURFACE_CALCULATOR, defaults);
  const { product, carpetDimensions, setCarpetDimensions } = useProductPage();
  return (
    <SectionFrame name={GRASS_CARPET_SURFACE_CALCULATOR} style={styles.section}>
      <View style={styles.row}>
        <Icon name="size" size={22} />
        <VelmoraText variant="T16" bold accessibilityRole="header">
          {texts.measurementsLabel}
        </VelmoraText>
      </View>
      <View style={styles.fields}>
        <CalculatorTextInput
          header={texts.widthLabel}
          value={carpetDimensions.width}
          onChangeText={(width) => setCarpetDimensions({ ...carpetDimensions, width })}
          isWhole
          unit={texts.meterLabel}
        />
        <CalculatorTextInput
          header={texts.lengthLabel}
          value={carpetDimensions.length}
          onChangeText={(length) => setCarpetDimensions({ ...carpetDimensions, length })}
          isWhole
          unit={texts.meterLabel}
        />
      </View>
      <View style={styles.result}>
        <Area />
        {getPrice(product).now > 0 && (
          <PriceLine price={getPrice(product, getCarpetArea(carpetDimensions).total)} />
        )}
      </View>
      {product.installationOptions?.length ? <ProductServices type="grass-carpet" /> : null}
    </SectionFrame>
  );
}

/** "Total area : 32m² (30m² + wastage: 2m²)" */
function Area() {
  const texts = useTexts(SCREEN_NAME_PDP, GRASS_CARPET_SURFACE_CALCULATOR, defaults);
  const { totalUnit } = useConfig(SCREEN_NAME_PDP, GRASS_CARPET_SURFACE_CALCULATOR, defaultConfig);
  const { measured, wastage, total } = getCarpetArea(useProductPage().carpetDimensions);
  const formatArea = (area: number) => isolateLtr(`${area}${totalUnit}`);
  return (
    <VelmoraText variant="T13">
      {`${texts.totalAreaLabel} : ${formatArea(total)} (${formatArea(measured)} + ${texts.wastageLabel}: ${formatArea(wastage)})`}
    </VelmoraText>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12, padding: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  fields: { flexDirection: 'row', gap: 12 },
  result: { gap: 6, padding: 10, borderRadius: 5, backgroundColor: palette.gray_20 },
});
