import { StyleSheet, View } from 'react-native';

import { palette, useLanguage, VelmoraText } from '#/components';
import { PDP_INSTALLATION_OPTIONS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { formatMoney, getDiscountPercent } from '#/core/format';
import { useTexts } from '#/core/settings';

import { PriceLine } from '../buy/PriceLine';
import { useProductPage } from '../page';
import { SectionFrame } from '../SectionFrame';
import { PdpInstallationOptions } from './PdpInstallationOptions';

const defaults = {
  totalAmoundDescriptionLabel: 'Inclusive of Total Price + Installation Fee',
  offLabel: 'OFF',
  youSavedLabel: 'You Saved',
};

export const InstallationSection = () => (
  <SectionFrame name={PDP_INSTALLATION_OPTIONS} style={styles.section}>
    <ProductServices type="general" />
  </SectionFrame>
);

/** The services of the page’s product, with the resulting total. */
export function ProductServices({ type }: { type: 'general' | 'grass-carpet' }) {
  const { product, services, setServices, productCount, customSize } = useProductPage();
  return (
    <PdpInstallationOptions
      // Resets the state for another product.
      key={product._id}
      product={product}
      currency={product.defaultPrice?.currency}
      quantity={type === 'general' ? productCount : (customSize?.area ?? 0)}
      selected={services}
      onChange={setServices}
      type={type}
    >
      {services.length > 0 && (type === 'general' || customSize) && <Amounts type={type} />}
    </PdpInstallationOptions>
  );
}

function Amounts({ type }: { type: 'general' | 'grass-carpet' }) {
  const texts = useTexts(SCREEN_NAME_PDP, PDP_INSTALLATION_OPTIONS, defaults);
  const { price } = useProductPage();
  const isArabic = useLanguage() === 'ar';
  const percent = `${getDiscountPercent(price, 'up')}%`;
  const off = isArabic ? `${texts.offLabel} ${percent}` : `${percent} ${texts.offLabel}`;
  return (
    <View>
      <PriceLine price={price} nowPriceSizeVariant="T26" />
      {type === 'general' ? (
        <VelmoraText variant="T13">{texts.totalAmoundDescriptionLabel}</VelmoraText>
      ) : (
        price.saving > 0 && (
          <VelmoraText variant="T13" mediumText color={palette.green_6}>
            {`${off} - ${texts.youSavedLabel} ${formatMoney(price.currency, price.saving)}`}
          </VelmoraText>
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { padding: 10 } });
