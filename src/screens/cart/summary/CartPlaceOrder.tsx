import { StyleSheet, View } from 'react-native';

import { OriginalPrice, palette, useAccessibilityAnnouncement, VelmoraText } from '#/components';
import { formatMoney } from '#/core/format';

interface CartPlaceOrderProps {
  header?: string;
  /** Displayed before the saved amount. */
  subLabel?: string;
  currencyCode: string;
  /** The formatted totals, with and without the discounts. */
  subTotalWithDiscount: string;
  subTotal: string;
  youSaved: number;
}

/** The total above the checkout or place-order button. */
export function CartPlaceOrder(props: CartPlaceOrderProps) {
  const { header, subLabel = '', currencyCode, subTotalWithDiscount, subTotal, youSaved } = props;
  const total = `${currencyCode} ${subTotalWithDiscount}`;
  useAccessibilityAnnouncement(header ? `${header}: ${total}` : total);
  return (
    <View style={styles.total}>
      {header ? (
        <VelmoraText variant="T13" mediumText>
          {header}
        </VelmoraText>
      ) : null}
      <View style={styles.amounts}>
        <VelmoraText variant="base" mediumText color={palette.red}>
          {total}
        </VelmoraText>
        {youSaved > 0 && (
          <OriginalPrice variant="T13" color={palette.grey_5}>
            {subTotal}
          </OriginalPrice>
        )}
      </View>
      {youSaved > 0 && (
        <VelmoraText variant="T12" color={palette.green_4}>
          {`${subLabel} ${formatMoney(currencyCode, youSaved)}`}
        </VelmoraText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  total: { gap: 3 },
  amounts: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
});
