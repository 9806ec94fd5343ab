import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components';
import { push } from '#/core/routes';

import { DeliveryWarning, LineDetails } from './LineDetails';
import { LineImage } from './LineImage';
import type { CartRow } from './rows';

interface CartItemContainerProps {
  row: CartRow;
  /** Shows the quantity as text, as it can’t be changed there. */
  isSummary?: boolean;
}

/** A line’s product and price. Opens the product page. */
export function CartItemContainer({ row, isSummary }: CartItemContainerProps) {
  const { line } = row;
  const openProduct = () =>
    push('PDP', {
      productId: line.sku ?? '',
      productDetail: line,
      previous_screen: 'my cart',
    });
  return (
    <View>
      {/* Behind the texts, so that screen readers can also read each of them separately. */}
      <Touchable
        label={line.product?.name ?? ''}
        onPress={openProduct}
        style={StyleSheet.absoluteFill}
      />
      <View pointerEvents="none" style={styles.body}>
        <View style={styles.product}>
          <LineImage row={row} />
          <LineDetails row={row} isSummary={isSummary} />
        </View>
        <DeliveryWarning line={line} isSummary={isSummary} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { gap: 10, padding: 10 },
  product: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
