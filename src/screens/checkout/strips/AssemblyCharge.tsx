import { StyleSheet, View } from 'react-native';

import { Icon, outline, palette, TextLink, VelmoraText } from '#/components';
import { ASSEMBLY_CHARGES } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { espTransform, replaceVariables } from '#/core/format';
import type { CartOutput } from '#/core/records/cart';
import { useConfig, useTexts } from '#/core/settings';
import { openSheet } from '#/core/sheets';
import { assemblyHandler, offersAssembly } from '#/screens/cart/assembly/assemblyHandler';

import type { Checkout } from '../useCheckout';

const defaults = {
  freeAssemblyAvailable: 'Free Assembly/Installation applicable',
  freeAssemblyDescription: 'You are available free installation for this order....',
  nothingSelectedDescription:
    'Assembly/Installation Fee @ {currency} {totalAssemblyCharge} available',
  fullAdded: 'Assembly/Installation Fee @ {currency} {totalAssemblyApplied} added to your cart',
  assemblyChargeAdded:
    'Assembly/Installation Fee for {noOfProductsSelected} product(s) @ {currency} {toalAssemblyApplied} added to your cart',
  wouldYouLike: 'Would you like to',
  addAssemblyCharge: 'add assembly charges?',
  change: 'change assembly charges?',
  footNote: 'Installation or Assembly will be done with in 48 Hours of delivery',
};
const defaultConfig = { assemblyChargesEnabledV3: false, enableFootNote: false };

/** Offers assembly at the customer’s home, or shows what has been added. */
export function AssemblyCharge({ cart }: Checkout) {
  const texts = useTexts(SCREEN_NAME_CHECKOUT, ASSEMBLY_CHARGES, defaults);
  const { assemblyChargesEnabledV3, enableFootNote } = useConfig(
    SCREEN_NAME_CHECKOUT,
    ASSEMBLY_CHARGES,
    defaultConfig,
  );
  const state = getAssemblyState(cart);
  if (!assemblyChargesEnabledV3 || !state) return null;

  const { title, variables } = state;
  return (
    <View style={styles.strip}>
      <Icon name={title === 'nothingSelectedDescription' ? 'tools' : 'checkCircle'} size={22} />
      <View style={styles.text}>
        <VelmoraText variant="T13" mediumText>
          {replaceVariables(texts[title], variables)}
        </VelmoraText>
        {title === 'freeAssemblyAvailable' ? (
          <VelmoraText variant="T12">{texts.freeAssemblyDescription}</VelmoraText>
        ) : (
          <View style={styles.question}>
            <VelmoraText variant="T12">{texts.wouldYouLike}</VelmoraText>
            <TextLink
              label={
                title === 'nothingSelectedDescription' ? texts.addAssemblyCharge : texts.change
              }
              onPress={() => openSheet('assembly')}
            />
          </View>
        )}
        {enableFootNote && texts.footNote ? (
          <VelmoraText variant="T11" color={palette.grey_7} style={styles.footNote}>
            {texts.footNote}
          </VelmoraText>
        ) : null}
      </View>
    </View>
  );
}

type Title =
  'freeAssemblyAvailable' | 'nothingSelectedDescription' | 'fullAdded' | 'assemblyChargeAdded';

/** The strip’s text, or undefined if assembly isn’t available. */
export function getAssemblyState(
  cart: Partial<CartOutput>,
): { title: Title; variables: Record<string, string | number> } | undefined {
  const { sellerAllInfo: sellers, ...costs } = assemblyHandler(cart);
  const { assemblyCostForAllItems: availableCharge, totalInstallmentCost: appliedCharge } = costs;
  if (!sellers.some(offersAssembly) || (availableCharge === 0 && sellers.length > 1))
    return undefined;

  const paidSellers = sellers.filter(({ installationCharge }) => installationCharge > 0);
  const countItems = (group: typeof sellers) =>
    group.reduce((sum, { orderItems }) => sum + orderItems.length, 0);
  const selected = countItems(paidSellers.filter(({ isSelected }) => isSelected));
  return {
    title: getTitleKey(availableCharge, selected, countItems(paidSellers)),
    variables: {
      currency: cart.countryInfo?.currency ?? '',
      totalAssemblyCharge: espTransform(availableCharge, { atCheckout: true }),
      totalAssemblyApplied: espTransform(appliedCharge, { atCheckout: true }),
      toalAssemblyApplied: espTransform(appliedCharge, { atCheckout: true }),
      noOfProductsSelected: selected,
    },
  };
}

function getTitleKey(availableCharge: number, selected: number, total: number): Title {
  if (availableCharge === 0) return 'freeAssemblyAvailable';
  if (selected === 0) return 'nothingSelectedDescription';
  return selected === total ? 'fullAdded' : 'assemblyChargeAdded';
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    gap: 12,
    margin: 15,
    padding: 12,
    ...outline(6),
  },
  text: { flex: 1, gap: 4 },
  question: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
  footNote: { fontStyle: 'italic' },
});
