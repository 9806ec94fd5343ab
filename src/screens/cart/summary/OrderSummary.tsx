import { StyleSheet, View } from 'react-native';

import { palette, Seperator, VelmoraText } from '#/components';
import { formatMoney } from '#/core/format';
import { ASSEMBLY_CHARGES } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { ExtraCharges } from '../assembly/ExtraCharges';
import { ChargeItem } from './ChargeItem';
import { getAmountToPay, type SummaryState } from './charges';
import { DiscountItem } from './DiscountItem';
import { GeneralCharges } from './GeneralCharges';
import { useSummaryTexts } from './texts';

const configDefaults = { showAssemblyChargeInOrderSummaryV3: true };

export function OrderSummary(state: SummaryState) {
  const texts = useSummaryTexts();
  const { showAssemblyChargeInOrderSummaryV3: hasAssembly } = useConfig(
    SCREEN_NAME_CHECKOUT,
    ASSEMBLY_CHARGES,
    configDefaults,
  );
  const cart = useAppSelector(({ cart: { cartData } }) => cartData);
  const currency = cart.countryInfo?.currency;
  const common = { currency };
  return (
    <View style={styles.panel}>
      <VelmoraText variant="small" mediumText accessibilityRole="header">
        {texts.header}
      </VelmoraText>
      <View style={styles.line}>
        <VelmoraText variant="xxsmall" mediumText>
          {texts.subHeader}
        </VelmoraText>
        <VelmoraText variant="xxsmall" mediumText>
          {formatMoney(currency, cart.subTotal ?? 0)}
        </VelmoraText>
      </View>

      {texts.sections.map((section) => (
        <ChargeItem key={section.id} section={section} cart={cart} {...state} />
      ))}
      {hasAssembly && <ExtraCharges label={texts.assemblyCharges} cart={cart} />}
      {cart.cartMeta?.couponwiseDiscount?.map((coupon, index) => (
        <DiscountItem key={coupon.couponRuleId ?? index} item={coupon} {...common} />
      ))}
      <GeneralCharges
        {...common}
        label={texts.giftCardLabel}
        amount={cart.giftCard?.redeemedAmount}
        type="redeem"
      />
      <GeneralCharges {...common} label={texts.expressLabel} amount={cart.shipment?.charge} />
      <GeneralCharges
        {...common}
        label={texts.tovraRewards}
        amount={cart.tovraReward?.redeemedAmount}
        type="redeem"
      />
      <GeneralCharges
        {...common}
        label={texts.installationChargesLabel}
        amount={cart.optionsTotal}
      />
      <GeneralCharges
        {...common}
        label={texts.onlineWalletLabel}
        amount={cart.wallet?.redeemedAmount}
        type="redeem"
      />

      <Seperator />
      <View style={styles.line}>
        <View>
          <VelmoraText variant="base" mediumText>
            {texts.footerLabel}
          </VelmoraText>
          {texts.subFooterLabel ? (
            <VelmoraText
              variant="T11"
              color={palette.grey_7}
            >{`(${texts.subFooterLabel})`}</VelmoraText>
          ) : null}
        </View>
        <VelmoraText variant="base" mediumText>
          {formatMoney(currency, getAmountToPay(cart, state).toPay)}
        </VelmoraText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 6, paddingHorizontal: 15, paddingVertical: 20, backgroundColor: palette.white },
  line: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 5 },
});
