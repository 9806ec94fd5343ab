import { StyleSheet, View } from 'react-native';

import { AmountRow, Icon, palette, PriceBreakdown, VelmoraText } from '#/components';
import { MY_ORDERS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { formatMoney } from '#/core/format';
import type { OrderRecord } from '#/core/records/orders';
import { useTexts } from '#/core/settings';

import { orderSummaryItems, getPaymentText, getSummaryRow } from './summary';
import { useDetailTexts } from './texts';

const defaults = { orderSummaryItems };

export function OrderPayment({ order }: { order: OrderRecord }) {
  const texts = useDetailTexts();
  if (!order.paymentInfo?.paymentMode) return null;
  return (
    <View style={styles.block}>
      <View style={styles.heading}>
        <Icon name="card" size={18} />
        <VelmoraText variant="T16">{texts.paymentMethod}</VelmoraText>
      </View>
      <VelmoraText variant="T13">{getPaymentText(order, texts.walletlabel)}</VelmoraText>
    </View>
  );
}

/** The price breakdown. Click & collect orders only show the total. */
export function OrderTotals({ order, isCnc }: { order: OrderRecord; isCnc: boolean }) {
  const texts = useDetailTexts();
  const { orderSummaryItems: items } = useTexts(SCREEN_NAME_MY_ACCOUNT, MY_ORDERS, defaults);
  const { currency, subTotal, grandTotal } = order;
  const total = { label: texts.youPayed, value: formatMoney(currency, grandTotal ?? 0) };
  return (
    <View style={styles.block}>
      {isCnc ? (
        <AmountRow {...total} variant="base" mediumText />
      ) : (
        <PriceBreakdown
          title={texts.orderSummery}
          rows={[
            { label: texts.subtotal, value: formatMoney(currency, subTotal ?? 0) },
            ...items.map((item) => getSummaryRow(order, item)),
          ]}
          total={total}
          note={texts.inclusiveOfAllTaxes}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8, padding: 16, backgroundColor: palette.white },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
