import { StyleSheet, View } from 'react-native';

import {
  OriginalPrice,
  palette,
  TextLink,
  Touchable,
  UpdateProductQty,
  useFrameSize,
  VelmoraText,
} from '#/components';
import { BUY_FAMILY } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { labelFor, formatList, formatRoundedMoney, getPrice } from '#/core/format';
import type { RelatedProduct } from '#/core/records/catalogue';
import { showFeedbackToast } from '#/core/report';
import { push } from '#/core/routes';
import { useTexts } from '#/core/settings';

import { SetItemImage, OutOfStockBadge, SetItemTile } from './SetItemTile';
import type { CollectionEntry } from './useCollection';
import { VariantLists } from './VariantLists';

interface CollectionItemProps {
  entry: CollectionEntry;
  /** Reserves space for the link that removes a selected item. */
  hasRemoveLink: boolean;
  onQuantityChange: (qty: number) => void;
  onVariantChange: (variant: RelatedProduct) => void;
}

const defaults = {
  t_add: 'ADD',
  t_remove: 'Remove',
  t_outOfStock: 'Out of stock',
  t_noStock: 'Selected quantity not available',
};
export function CollectionItem({
  entry,
  hasRemoveLink,
  onQuantityChange,
  onVariantChange,
}: CollectionItemProps) {
  const texts = useTexts(SCREEN_NAME_PDP, BUY_FAMILY, defaults);
  const { width } = useFrameSize();
  const { product, qty } = entry;
  const { now, was, currency } = getPrice(product);
  const isSoldOut = !product.inventoryStock?.inStock;

  return (
    <View style={styles.container}>
      <SetItemTile width={width / 2.4}>
        <Touchable
          label={formatList([product.name, isSoldOut ? texts.t_outOfStock : null])}
          onPress={() => push('PDP', { productId: product._id ?? undefined })}
        >
          <SetItemImage product={product} size={width / 2.4 - 2} />
          {isSoldOut && <OutOfStockBadge label={texts.t_outOfStock} />}
        </Touchable>
        <View style={styles.details}>
          <VelmoraText variant="T13" numberOfLines={2}>
            {product.name}
          </VelmoraText>
          <View style={styles.price}>
            <VelmoraText variant="T15" bold color={palette.red}>
              {formatRoundedMoney(currency, now)}
            </VelmoraText>
            <OriginalPrice variant="T12" color={palette.gray_18}>
              {formatRoundedMoney(currency, was)}
            </OriginalPrice>
          </View>
          <VariantLists entry={entry} onSelect={onVariantChange} />
          {!isSoldOut && <Quantity {...{ entry, onQuantityChange }} />}
        </View>
      </SetItemTile>
      {hasRemoveLink && (
        <View style={styles.remove}>
          {qty > 0 && (
            <TextLink
              variant="T13"
              label={texts.t_remove}
              accessibilityLabel={labelFor(texts.t_remove, product.name)}
              onPress={() => onQuantityChange(0)}
            />
          )}
        </View>
      )}
    </View>
  );
}

/** Aligned to the bottom of the card. */
function Quantity({
  entry,
  onQuantityChange,
}: Pick<CollectionItemProps, 'entry' | 'onQuantityChange'>) {
  const texts = useTexts(SCREEN_NAME_PDP, BUY_FAMILY, defaults);
  const { product, qty } = entry;
  if (qty === 0) {
    return (
      <Touchable
        label={labelFor(texts.t_add, product.name)}
        onPress={() => onQuantityChange(1)}
        style={[styles.quantity, styles.add]}
      >
        <VelmoraText variant="T13" mediumText>
          {texts.t_add}
        </VelmoraText>
      </Touchable>
    );
  }
  return (
    <UpdateProductQty
      canReduceToZero
      counter={qty}
      product={product.name}
      onPlusPress={() => {
        if (qty === product.inventoryStock?.qty) {
          showFeedbackToast({ type: 'error', message: texts.t_noStock });
        } else onQuantityChange(qty + 1);
      }}
      onMinusPress={() => onQuantityChange(qty - 1)}
      extraMainViewStyle={styles.quantity}
    />
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  details: { flexGrow: 1, gap: 6, padding: 8 },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  quantity: { height: 40, marginTop: 'auto' },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: palette.black,
    borderRadius: 5,
  },
  remove: { height: 32, alignItems: 'center', justifyContent: 'center' },
});
