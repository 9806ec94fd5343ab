import { StyleSheet } from 'react-native';

import { Icon, palette, Touchable, VelmoraText } from '#/components';
import { MY_CART_EMI_PLAN } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { espTransform, formatMoney, replaceVariables } from '#/core/format';
import { openUrl } from '#/core/links';
import { type ByCountry, fillEmptyWithDefaults, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

const defaults = {
  firstDescription: '0% Interest',
  middleDescription: ' free installments for ',
  lastDescription: ' /month',
  firstDescriptionBelowThreshold: 'Add more {currency} {addMore} to get 0% Interest free EMI',
};
const configDefaults = {
  show: false,
  showInCheckout: false,
  noOfInstallments: 24,
  installmentAllowingThreshold: 999,
  installmentAllowingThresholdPrompt: 300,
  installmentDetailsLinks: {} as ByCountry<{ link?: string }>,
  emiBg: palette.blue as string,
  emiNudgeBg: palette.orange as string,
};

/**
 * Advertises interest-free instalments. In the cart, it also shows how much is missing for them.
 */
export function EasyEmiPlans({ atCheckout = false }: { atCheckout?: boolean }) {
  const texts = fillEmptyWithDefaults(
    defaults,
    useTexts(SCREEN_NAME_MY_CART, MY_CART_EMI_PLAN, defaults),
  );
  const emi = fillEmptyWithDefaults(
    configDefaults,
    useConfig(SCREEN_NAME_MY_CART, MY_CART_EMI_PLAN, configDefaults),
  );
  const country = useAppSelector(({ auth }) => auth.country);
  const { grandTotal, paymentMethod, countryInfo } = useAppSelector(({ cart }) => cart.cartData);
  const total = (grandTotal ?? 0) - (paymentMethod?.charge ?? 0);
  const missing = emi.installmentAllowingThreshold - total;
  const isShown = atCheckout
    ? emi.showInCheckout && missing < 0
    : emi.show && missing < emi.installmentAllowingThresholdPrompt;
  if (country !== 'ae' || !isShown) return null;

  const currency = countryInfo?.currency;
  const monthlyAmount = formatMoney(currency, total / emi.noOfInstallments);
  const nudge = replaceVariables(texts.firstDescriptionBelowThreshold, {
    addMore: espTransform(missing),
    currency,
  });
  const offer = [
    texts.firstDescription,
    texts.middleDescription,
    monthlyAmount,
    texts.lastDescription,
  ];
  const link = emi.installmentDetailsLinks[country]?.link;
  return (
    <Touchable
      label={missing > 0 ? nudge : offer.join('')}
      onPress={() => link && void openUrl(link)}
      style={[styles.strip, { backgroundColor: missing > 0 ? emi.emiNudgeBg : emi.emiBg }]}
    >
      <Icon name="calendar" size={18} color={palette.white} />
      <VelmoraText variant="T12" bold={missing > 0} color={palette.white} style={styles.text}>
        {missing > 0
          ? nudge
          : offer.map((text, index) => (
              <VelmoraText key={index} variant="T12" bold={index % 2 === 0} color={palette.white}>
                {text}
              </VelmoraText>
            ))}
      </VelmoraText>
      <Icon name="forward" size={14} color={palette.white} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  strip: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
  },
  text: { flex: 1, lineHeight: 18 },
});
