import { StyleSheet, View } from 'react-native';

import { Loader, palette, Seperator, Touchable } from '#/components';
import { push } from '#/core/routes';
import { useBusy } from '#/core/useBusy';

import { LineControls } from './LineControls';
import { AddFreeItem, DeliveryWarning, LineDetails } from './LineDetails';
import { LinePicture } from './LinePicture';
import type { CartRow } from './rows';
import { CartInstallationOption } from './services/CartInstallationOption';
import { useCardSwitches } from './settings';

/** One line of the cart: the product, what it costs, and what can be done with it. */
export function ShopCartElement({ row }: { row: CartRow }) {
  const { line, type } = row;
  const { enableInstallationFeature } = useCardSwitches();
  const [isBusy, change] = useBusy((work: () => Promise<unknown>) => work());
  const openProduct = () =>
    push('PDP', {
      productId: line.sku ?? '',
      productDetail: line,
      previous_screen: 'my cart',
    });

  return (
    <View style={[styles.card, type === 'general' && styles.framed]}>
      <View style={isBusy && styles.busy}>
        <View>
          {/* Lies under the texts, so that each of them is also heard on its own. */}
          <Touchable
            label={line.product?.name ?? ''}
            onPress={openProduct}
            style={StyleSheet.absoluteFill}
          />
          <View pointerEvents="none" style={styles.body}>
            <View style={styles.product}>
              <LinePicture row={row} />
              <LineDetails row={row} />
            </View>
            <DeliveryWarning line={line} />
          </View>
        </View>
        <AddFreeItem row={row} />
        <Seperator />
        <LineControls line={line} change={change} />
        {enableInstallationFeature && line.product?.installationOptions?.length ? (
          <CartInstallationOption line={line} change={change} />
        ) : null}
      </View>
      {isBusy && (
        <View style={StyleSheet.absoluteFill}>
          <Loader size="sm" color="#B00009" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 4,
    backgroundColor: palette.white,
  },
  framed: { borderColor: '#E7E7E7' },
  busy: { opacity: 0.5 },
  body: { gap: 10, padding: 10 },
  product: { flexDirection: 'row', gap: 10 },
});
