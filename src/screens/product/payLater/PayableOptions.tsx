import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, palette, Touchable, VelmoraText } from '#/components';
import { PAYABLE_OPTIONS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { getPrice, getTotalPrice } from '#/core/format';
import { openUrl } from '#/core/links';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { useProductPage } from '../page';
import { SectionFrame } from '../SectionFrame';
import { PayCard } from './PayCard';
import type { BnplProviderConfig } from './provider';

const defaults = {
  mainHeader: 'Buy now pay later / Easy EMI',
  subHeader: '3/6/9 and 12 Months 0% EMI available',
  easyEmiLabelV2: { ae: 'EMI available above AED 999' } as ByCountry<string>,
  learnMoreLabelV2: { ae: 'Learn more' } as ByCountry<string>,
  list: {} as ByCountry<BnplProviderConfig[]>,
};
const defaultConfig = {
  componentSwitcher: { ae: true } as ByCountry<boolean>,
  switchEasyEmi: { ae: true } as ByCountry<boolean>,
  easyEmiLinkV2: {} as ByCountry<string>,
};

/** The instalment plans for the product, collapsed by default. */
export function PayableOptions() {
  const texts = useTexts(SCREEN_NAME_PDP, PAYABLE_OPTIONS, defaults);
  const { componentSwitcher } = useConfig(SCREEN_NAME_PDP, PAYABLE_OPTIONS, defaultConfig);
  const country = useAppSelector(({ auth }) => auth.country);
  const [isOpen, setOpen] = useState(false);
  const amount = useAmount();
  if (componentSwitcher[country] !== true) return null;
  return (
    <SectionFrame name={PAYABLE_OPTIONS} style={styles.section}>
      <Touchable
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setOpen(!isOpen)}
        style={styles.header}
      >
        <View style={styles.text}>
          <VelmoraText variant="T16" mediumText>
            {texts.mainHeader}
          </VelmoraText>
          <VelmoraText variant="T12" color="#727272">
            {texts.subHeader}
          </VelmoraText>
        </View>
        <Icon name="chevronDown" size={18} style={isOpen && styles.up} />
      </Touchable>
      {isOpen && (
        <>
          <EmiAvailable />
          {texts.list[country]?.map((provider) => (
            <PayCard key={provider.id} provider={provider} amount={amount} />
          ))}
        </>
      )}
    </SectionFrame>
  );
}

/** Includes selected items that are sold out. */
function useAmount() {
  const { product, productCount, groupProductsListData } = useProductPage();
  const { now } = product.groupedProducts?.length
    ? getTotalPrice(groupProductsListData)
    : getPrice(product, productCount);
  return { total: now, currency: product.selectedPrice?.currency };
}

/** A link to the page about card instalments. */
function EmiAvailable() {
  const texts = useTexts(SCREEN_NAME_PDP, PAYABLE_OPTIONS, defaults);
  const { switchEasyEmi, easyEmiLinkV2 } = useConfig(
    SCREEN_NAME_PDP,
    PAYABLE_OPTIONS,
    defaultConfig,
  );
  const country = useAppSelector(({ auth }) => auth.country);
  const label = texts.easyEmiLabelV2[country] ?? '';
  const link = easyEmiLinkV2[country];
  if (!switchEasyEmi[country]) return null;
  return (
    <Touchable onPress={() => link && void openUrl(link)} style={styles.notice}>
      <Icon name="calendar" size={20} color={palette.blue} />
      <VelmoraText variant="T13" style={styles.text}>
        {`${label} `}
        <VelmoraText variant="T11" underline>
          {texts.learnMoreLabelV2[country]}
        </VelmoraText>
      </VelmoraText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: { gap: 9, padding: 10, backgroundColor: palette.white },
  header: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flex: 1, gap: 3 },
  up: { transform: [{ rotate: '180deg' }] },
  notice: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderWidth: 1,
    borderColor: '#E3EBF9',
    borderRadius: 4,
    backgroundColor: '#F3F7FE',
  },
});
