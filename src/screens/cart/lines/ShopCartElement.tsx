import { StyleSheet, View } from 'react-native';

import { Loader, palette, Seperator } from '#/components';
import { useAsyncAction } from '#/core/useAsyncAction';

import { AddFreeItem } from './AddFreeItem';
import { CartItemContainer } from './CartItemContainer';
import { LineControls } from './LineControls';
import type { CartRow } from './rows';
import { CartInstallationOption } from './services/CartInstallationOption';
import { useLineConfig } from './settings';

/** A line of the cart, with its controls and services. */
export function ShopCartElement({ row }: { row: CartRow }) {
  const { line, type } = row;
  const { enableInstallationFeature } = useLineConfig();
  const [isBusy, change] = useAsyncAction((task: () => Promise<unknown>) => task());

  return (
    <View style={[styles.card, type === 'general' && styles.framed]}>
      <View style={isBusy && styles.busy}>
        <CartItemContainer row={row} />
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
});
