import { StyleSheet, View } from 'react-native';

import { Icon, palette, TextLink, useLanguage, VelmoraText } from '#/components';
import { CUSTOMIZE_MATTRESS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { isolateLtr, getPrice, replaceVariables } from '#/core/format';
import { openUrl } from '#/core/links';
import { useTexts } from '#/core/settings';
import { store, useAppSelector } from '#/core/store';
import { setMattressDimensions } from '#/core/store/pdp';
import { getSiteUrl } from '#/screens/account/webPage/siteUrl';

import { PriceLine } from '../../buy/PriceLine';
import { useProductPage } from '../../page';
import { CalculatorTextInput } from '../CalculatorTextInput';
import { isStandardSize } from './customizedVariant';
import { toSquareMetres, useMeasurementSettings } from './mattressSize';

const defaults = {
  measurmentsLabel: 'Measurments',
  howToMeasureLabel: ' How to measure your mattress?',
  clickeHereLabel: 'Click Here',
  mattressDimensionsLabel: 'Mattress Size {dimension}',
  widthErrorlabel: 'Width should be grater than 50',
  heightErrorLabel: 'Height should be greater than 50',
  customExistlabel: 'This item is already available in predefined size',
};

const translations = {
  en: { width: 'Width', length: 'Length' },
  ar: { width: 'العرض', length: 'الطول' },
};

/** Inputs for the size of a custom mattress, with its price. */
export function MattressMeasurements() {
  const texts = useTexts(SCREEN_NAME_PDP, CUSTOMIZE_MATTRESS, defaults, 'mobileAppSpecific');
  const strings = translations[useLanguage()];
  const { product } = useProductPage();
  const { defaultWidth, defaultLength, currentCalculatorUnit, current } = useMeasurementSettings();
  const { width, length, uom } = useAppSelector(({ pdp }) => pdp.userSelectedMattressDimensions);

  const isTooSmall = (value: string, minimum: string) => !(Number(value) >= Number(minimum));
  // No errors until the page has set the initial size.
  const isTooNarrow = uom !== null && isTooSmall(width, defaultWidth);
  const isTooShort = uom !== null && isTooSmall(length, defaultLength);
  const updateSize = (change: { width: string } | { length: string }) => {
    const size = { width, length, ...change };
    const isValid =
      !isTooSmall(size.width, defaultWidth) &&
      !isTooSmall(size.length, defaultLength) &&
      !isStandardSize(product, size);
    store.dispatch(
      setMattressDimensions({ ...size, uom: current, addToCartbuttonStatus: isValid }),
    );
  };

  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Icon name="size" size={22} />
        <VelmoraText variant="T16" bold accessibilityRole="header">
          {texts.measurmentsLabel}
        </VelmoraText>
      </View>
      <MeasuringGuide label={texts.howToMeasureLabel.trim()} button={texts.clickeHereLabel} />
      <View style={styles.fields}>
        <CalculatorTextInput
          header={strings.width}
          value={width}
          onChangeText={(value) => updateSize({ width: value })}
          unit={currentCalculatorUnit}
          error={isTooNarrow ? texts.widthErrorlabel : undefined}
        />
        <CalculatorTextInput
          header={strings.length}
          value={length}
          onChangeText={(value) => updateSize({ length: value })}
          unit={currentCalculatorUnit}
          error={isTooShort ? texts.heightErrorLabel : undefined}
        />
      </View>
      <Result template={texts.mattressDimensionsLabel} />
      {isStandardSize(product, { width, length }) && (
        <VelmoraText variant="T12" center style={styles.notice}>
          {texts.customExistlabel}
        </VelmoraText>
      )}
    </View>
  );
}

function MeasuringGuide({ label, button }: { label: string; button: string }) {
  const country = useAppSelector(({ auth }) => auth.country);
  const guidePath = useMeasurementSettings().postLinkString[country];
  if (!guidePath) return null;
  return (
    <View style={styles.row}>
      <Icon name="help" size={16} />
      <VelmoraText variant="T12">{label}</VelmoraText>
      <TextLink
        label={button}
        accessibilityLabel={`${label} ${button}`}
        onPress={() => void openUrl(getSiteUrl(guidePath))}
      />
    </View>
  );
}

/** "Mattress Size W 150 X L 200 (3.00 m²)", and its price. */
function Result({ template }: { template: string }) {
  const { product } = useProductPage();
  const { unitCommonFactor, areaUnit } = useMeasurementSettings();
  const dimensions = useAppSelector(({ pdp }) => pdp.userSelectedMattressDimensions);
  const area = toSquareMetres(dimensions, unitCommonFactor);
  if (area <= 0) return null;
  const size = `W ${dimensions.width} X L ${dimensions.length} (${area.toFixed(2)} ${areaUnit})`;
  return (
    <View style={styles.result}>
      <VelmoraText variant="T13" mediumText center>
        {replaceVariables(template, { dimension: isolateLtr(size) })}
      </VelmoraText>
      <PriceLine price={getPrice(product, area)} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 10, borderRadius: 5, backgroundColor: palette.gray_20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  fields: { flexDirection: 'row', gap: 12 },
  result: {
    alignItems: 'center',
    gap: 6,
    padding: 10,
    borderRadius: 5,
    backgroundColor: palette.white,
  },
  notice: { padding: 8, backgroundColor: '#FFF9E0' },
});
