import { StyleSheet, View } from 'react-native';

import {
  Icon,
  IconWithLabelButton,
  Loader,
  palette,
  UpdateProductQty,
  VelmoraText,
} from '#/components';
import { labelFor } from '#/core/format';
import type { CartItem } from '#/core/records/cart';
import { showToast } from '#/core/report';
import { openSheet } from '#/core/sheets';
import { store } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';

import { changeQuantity, removeItemFromCartHandler, saveToWishlist } from './changeLine';
import { useLineTexts } from './settings';
import { isMadeToMeasure } from './customSize';

interface LineControlsProps {
  line: CartItem;
  /** Runs a change to the line, one at a time. */
  change: (task: () => Promise<unknown>) => void;
}

export function LineControls({ line, change }: LineControlsProps) {
  const { removeLabel } = useLineTexts();
  return (
    <View style={styles.controls}>
      <View style={styles.row}>
        <Quantity line={line} change={change} />
        <View style={styles.end}>
          <SaveForLater line={line} />
          <IconWithLabelButton
            Icon={<Icon name="bin" size={16} />}
            label={removeLabel}
            accessibilityLabel={labelFor(removeLabel, line.product?.name)}
            onPress={() => change(() => removeItemFromCartHandler(line))}
            style={styles.button}
          />
        </View>
      </View>
    </View>
  );
}

function Quantity({ line, change }: LineControlsProps) {
  const { outOfStock, outOfStockError } = useLineTexts();
  const { inStock, qty: stock } = line.product?.inventoryStock ?? {};
  const quantity = line.qty ?? 0;
  if (!inStock) {
    return (
      <View style={styles.soldOut}>
        <VelmoraText variant="T12" color={palette.red_2}>
          {outOfStock}
        </VelmoraText>
      </View>
    );
  }

  const increase = () => {
    if ((stock ?? 0) > quantity) change(() => changeQuantity(line, 1));
    else showToast({ message: outOfStockError, type: 'error', position: 'top' });
  };
  return (
    <UpdateProductQty
      counter={quantity}
      product={line.product?.name}
      onPlusPress={increase}
      onMinusPress={() => change(() => changeQuantity(line, -1))}
      disabled={isMadeToMeasure(line)}
      extraMainViewStyle={styles.quantity}
    />
  );
}

function SaveForLater({ line }: Pick<LineControlsProps, 'line'>) {
  const texts = useLineTexts();
  const [isSaving, save] = useAsyncAction(() => saveToWishlist(line, texts));
  const onPress = () => {
    if (store.getState().auth.authToken) save();
    else openSheet('signIn', { afterSignIn: save });
  };
  return (
    <IconWithLabelButton
      Icon={
        isSaving ? (
          <View style={styles.saving}>
            <Loader size="sm" />
          </View>
        ) : (
          <Icon name="heart" size={16} />
        )
      }
      label={texts.moveToWishListLabelMobile}
      accessibilityLabel={labelFor(texts.moveToWishListLabelMobile, line.product?.name)}
      onPress={onPress}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  controls: { gap: 4, padding: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 4 },
  end: { flexDirection: 'row' },
  button: { minHeight: 44, alignItems: 'center' },
  // Shrinks on narrow phones.
  quantity: { flexBasis: 120, flexShrink: 1, height: 44 },
  soldOut: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.red_2,
  },
  saving: { width: 16, height: 16 },
});
