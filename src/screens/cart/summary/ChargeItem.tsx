import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AmountRow, palette, TextLink, Touchable, VelmoraText } from '#/components';
import { formatMoney } from '#/core/format';
import { MY_CART_ORDER_SUMMARY } from '#/core/constants/componentKeys/cart';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { openUrl } from '#/core/links';
import type { CartOutput } from '#/core/records/cart';
import { useConfig, getByPath } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { isChargeShown, shippingAmount, type SummaryState } from './charges';
import { GeneralCharges } from './GeneralCharges';
import { ShippingFeeSheet } from './ShippingFeeSheet';
import { type OrderSummarySection, useSummaryTexts } from './texts';

interface ChargeItemProps extends SummaryState {
  section: OrderSummarySection;
  cart: Partial<CartOutput>;
}

/** A row of the summary that is defined in the settings. */
export function ChargeItem({ section, cart, ...state }: ChargeItemProps) {
  const { freeLabel } = useSummaryTexts();
  const value = getByPath(cart, section.idV2) ?? 0;
  if (!isChargeShown(section, value, state)) return null;

  const { id, idV2, label = '' } = section;
  const currency = cart.countryInfo?.currency;
  if (id === 'shipping_amount') return <Shipping label={label} cart={cart} />;
  if (idV2 === 'discountApplied') {
    return (
      <GeneralCharges label={label} amount={Number(value)} currency={currency} type="redeem" />
    );
  }
  return (
    <AmountRow
      variant="T13"
      label={label}
      value={value === 0 ? freeLabel : formatMoney(currency, Number(value))}
    />
  );
}

function Shipping({ label, cart }: { label: string; cart: Partial<CartOutput> }) {
  const texts = useSummaryTexts();
  const [isOpen, setOpen] = useState(false);
  const amount = shippingAmount(cart);
  if (!amount) return <AmountRow variant="T13" label={label} value={texts.freeLabel} />;
  return (
    <View>
      <AmountRow
        variant="T13"
        label={label}
        value={formatMoney(cart.countryInfo?.currency, amount)}
      >
        <TextLink label={texts.detailsLabel} color={palette.grey_7} onPress={() => setOpen(true)} />
      </AmountRow>
      <ShippingTerms />
      <ShippingFeeSheet cart={cart} visible={isOpen} onClose={() => setOpen(false)} />
    </View>
  );
}

const configDefaults = { shippingTandC: {} as Partial<Record<string, string>> };

function ShippingTerms() {
  const { clickHereFor, shipiingtAndC } = useSummaryTexts();
  const country = useAppSelector((state) => state.auth.country);
  const { shippingTandC } = useConfig(SCREEN_NAME_MY_CART, MY_CART_ORDER_SUMMARY, configDefaults);
  const url = shippingTandC[country];
  if (!url) return null;
  return (
    <Touchable
      label={shipiingtAndC}
      // Only extended downwards, as there’s another button above.
      hitSlop={{ bottom: 14 }}
      onPress={() => openUrl(url)}
      style={styles.terms}
    >
      <VelmoraText variant="T12">
        {`(${clickHereFor} `}
        <VelmoraText variant="T12" underline color={palette.grey_7}>
          {shipiingtAndC}
        </VelmoraText>
        )
      </VelmoraText>
    </Touchable>
  );
}

const styles = StyleSheet.create({ terms: { alignSelf: 'flex-start' } });
