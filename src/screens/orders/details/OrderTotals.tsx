import { StyleSheet, View } from 'react-native';

import { AmountRow, Icon, palette, VelmoraText } from '#/components';
import { MY_ORDERS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { money } from '#/core/format';
import type { OrderRecord } from '#/core/records/orders';
import { useTexts } from '#/core/settings';

import { orderSummaryItems, paymentText, summaryRow } from './summary';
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
      <VelmoraText variant="T13">{paymentText(order, texts.walletlabel)}</VelmoraText>
    </View>
  );
}

/** What the order cost. A pickup shows only what was paid. */
export function OrderTotals({ order, isCnc }: { order: OrderRecord; isCnc: boolean }) {
  const texts = useDetailTexts();
  const { orderSummaryItems: items } = useTexts(SCREEN_NAME_MY_ACCOUNT, MY_ORDERS, defaults);
  const { currency, subTotal, grandTotal } = order;
  const total = (
    <AmountRow
      label={texts.youPayed}
      value={money(currency, grandTotal ?? 0)}
      variant="base"
      mediumText
    />
  );
  if (isCnc) return <View style={styles.block}>{total}</View>;
  return (
    <View style={styles.block}>
      <VelmoraText variant="small" mediumText accessibilityRole="header">
        {texts.orderSummery}
      </VelmoraText>
      <AmountRow label={texts.subtotal} value={money(currency, subTotal ?? 0)} mediumText />
      {items.map((item) => {
        const row = summaryRow(order, item);
        const color = row?.isRedeemed ? palette.green_4 : undefined;
        return row && <AmountRow key={item.id} label={row.label} value={row.value} color={color} />;
      })}
      <View style={styles.total}>{total}</View>
      <VelmoraText variant="T10" color={palette.grey_4}>
        {`(${texts.inclusiveOfAllTaxes})`}
      </VelmoraText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8, padding: 16, backgroundColor: palette.white },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  total: { marginTop: 12 },
});
