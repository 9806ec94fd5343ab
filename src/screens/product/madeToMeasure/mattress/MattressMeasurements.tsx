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

const sides = {
  en: { width: 'Width', length: 'Length' },
  ar: { width: 'العرض', length: 'الطول' },
};

/** Where the shopper types the size of a mattress, and sees what it costs. */
export function MattressMeasurements() {
  const texts = useTexts(SCREEN_NAME_PDP, CUSTOMIZE_MATTRESS, defaults, 'mobileAppSpecific');
  const words = sides[useLanguage()];
  const { product } = useProductPage();
  const { defaultWidth, defaultLength, currentCalculatorUnit, current } = useMeasurementSettings();
  const { width, length, uom } = useAppSelector(({ pdp }) => pdp.userSelectedMattressDimensions);

  const isTooSmall = (typed: string, smallest: string) => !(Number(typed) >= Number(smallest));
  // Before the page has begun with a size, nothing is wrong with it.
  const isTooNarrow = uom !== null && isTooSmall(width, defaultWidth);
  const isTooShort = uom !== null && isTooSmall(length, defaultLength);
  const type = (change: { width: string } | { length: string }) => {
    const size = { width, length, ...change };
    const canBeMade =
      !isTooSmall(size.width, defaultWidth) &&
      !isTooSmall(size.length, defaultLength) &&
      !isStandardSize(product, size);
    store.dispatch(
      setMattressDimensions({ ...size, uom: current, addToCartbuttonStatus: canBeMade }),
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
      <Guide label={texts.howToMeasureLabel.trim()} button={texts.clickeHereLabel} />
      <View style={styles.fields}>
        <CalculatorTextInput
          header={words.width}
          value={width}
          onChangeText={(typed) => type({ width: typed })}
          unit={currentCalculatorUnit}
          error={isTooNarrow ? texts.widthErrorlabel : undefined}
        />
        <CalculatorTextInput
          header={words.length}
          value={length}
          onChangeText={(typed) => type({ length: typed })}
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

function Guide({ label, button }: { label: string; button: string }) {
  const country = useAppSelector(({ auth }) => auth.country);
  const page = useMeasurementSettings().postLinkString[country];
  if (!page) return null;
  return (
    <View style={styles.row}>
      <Icon name="help" size={16} />
      <VelmoraText variant="T12">{label}</VelmoraText>
      <TextLink
        label={button}
        accessibilityLabel={`${label} ${button}`}
        onPress={() => void openUrl(getSiteUrl(page))}
      />
    </View>
  );
}

/** "Mattress Size W 150 X L 200 (3.00 m²)", and its price. */
function Result({ template }: { template: string }) {
  const { product } = useProductPage();
  const { unitCommonFactor, areaUnit } = useMeasurementSettings();
  const typed = useAppSelector(({ pdp }) => pdp.userSelectedMattressDimensions);
  const area = toSquareMetres(typed, unitCommonFactor);
  if (area <= 0) return null;
  const size = `W ${typed.width} X L ${typed.length} (${area.toFixed(2)} ${areaUnit})`;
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
