import { StyleSheet, View } from 'react-native';

import { Icon, palette, Touchable, VelmoraText } from '#/components';
import { PDP_PRICE_AND_QUANTITY } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { formatMoney, getPrice } from '#/core/format';
import { logError } from '#/core/report';
import { useTexts } from '#/core/settings';
import { clipboard } from '#/platform/clipboard';
import { TovraWidget } from '#/screens/account/loyalty/TovraWidget';
import { isSoldByMeasure } from '#/screens/catalogue/productTypes';

import { useProductPage } from '../page';
import { SectionFrame } from '../SectionFrame';
import { formatUnitPrice, PriceLine } from './PriceLine';
import { OutOfStockLabel, useIsOutOfStock } from './OutOfStockLabel';

const defaults = {
  skuTitle: 'Item code',
  youSavedTitle: 'You saved',
  /** The minimum saving to show, as a percentage of the original price. */
  youSavedThreshold: 10,
};

export function ProductPriceAndUpdateQty() {
  const texts = useTexts(SCREEN_NAME_PDP, PDP_PRICE_AND_QUANTITY, defaults);
  const { product, otherProductFields } = useProductPage();
  const isSoldOut = useIsOutOfStock();
  const { _id } = product;
  if (!_id) return null;

  const isMadeToMeasure = isSoldByMeasure(otherProductFields);
  const unit = isMadeToMeasure ? otherProductFields.uom : undefined;
  const price = getPrice(product);
  const isSavingShown = price.saving > (price.was * texts.youSavedThreshold) / 100;

  return (
    <SectionFrame name={PDP_PRICE_AND_QUANTITY} style={styles.section}>
      <View style={styles.price}>
        <ProductCode title={texts.skuTitle} code={_id} />
        <PriceLine price={price} unit={unit} />
        {isSavingShown && (
          <VelmoraText variant="T13" color={palette.green_6}>
            {texts.youSavedTitle} {formatUnitPrice(formatMoney(price.currency, price.saving), unit)}
          </VelmoraText>
        )}
        {/* The total of a made-to-measure product depends on its size. */}
        {!isMadeToMeasure && <TovraWidget amount={price.now} />}
      </View>
      {isSoldOut && <OutOfStockLabel />}
    </SectionFrame>
  );
}

/** Copies the item code, which customers need in stores and on the phone. */
const ProductCode = ({ title, code }: { title: string; code: string }) => (
  <Touchable
    label={`${title}: ${code}`}
    hitSlop={{ top: 15, bottom: 15 }}
    onPress={() => void clipboard.write(code).catch(logError)}
    style={styles.code}
  >
    <VelmoraText variant="T12" color={palette.grey_7}>
      {title}: {code}
    </VelmoraText>
    <Icon name="copy" size={13} color={palette.grey_4} />
  </Touchable>
);

const styles = StyleSheet.create({
  section: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 10,
    paddingVertical: 10,
    backgroundColor: palette.white,
  },
  price: { flex: 1, gap: 4 },
  code: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 5 },
});
