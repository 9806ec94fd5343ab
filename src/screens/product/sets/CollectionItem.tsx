import { StyleSheet, View } from 'react-native';

import {
  FormerPrice,
  palette,
  TextLink,
  Touchable,
  UpdateProductQty,
  useFrameSize,
  VelmoraText,
} from '#/components';
import { BUY_FAMILY } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { labelFor, listed, moneyInList, priceOf } from '#/core/format';
import type { RelatedProduct } from '#/core/records/catalogue';
import { showFeedbackToast } from '#/core/report';
import { push } from '#/core/routes';
import { useTexts } from '#/core/settings';

import { Picture, SoldOutChip, Tile } from './Tile';
import type { CollectionEntry } from './useCollection';
import { VariantLists } from './VariantLists';

interface CollectionItemProps {
  entry: CollectionEntry;
  /** Something is chosen, so that the chosen ones have a link that takes them out again. */
  hasRemoveLink: boolean;
  onQuantity: (qty: number) => void;
  onVariant: (variant: RelatedProduct) => void;
}

const defaults = {
  t_add: 'ADD',
  t_remove: 'Remove',
  t_outOfStock: 'Out of stock',
  t_noStock: 'Selected quantity not available',
};
/** One product of the collection, with its colours and sizes and how many are wanted. */
export function CollectionItem({
  entry,
  hasRemoveLink,
  onQuantity,
  onVariant,
}: CollectionItemProps) {
  const texts = useTexts(SCREEN_NAME_PDP, BUY_FAMILY, defaults);
  const { width } = useFrameSize();
  const { product, qty } = entry;
  const { now, was, currency } = priceOf(product);
  const isSoldOut = !product.inventoryStock?.inStock;

  return (
    <View style={styles.place}>
      <Tile width={width / 2.4}>
        <Touchable
          label={listed([product.name, isSoldOut ? texts.t_outOfStock : null])}
          onPress={() => push('PDP', { productId: product._id ?? undefined })}
        >
          <Picture product={product} size={width / 2.4 - 2} />
          {isSoldOut && <SoldOutChip label={texts.t_outOfStock} />}
        </Touchable>
        <View style={styles.details}>
          <VelmoraText variant="T13" numberOfLines={2}>
            {product.name}
          </VelmoraText>
          <View style={styles.price}>
            <VelmoraText variant="T15" bold color={palette.red}>
              {moneyInList(currency, now)}
            </VelmoraText>
            <FormerPrice variant="T12" color={palette.gray_18}>
              {moneyInList(currency, was)}
            </FormerPrice>
          </View>
          <VariantLists entry={entry} onChoose={onVariant} />
          {!isSoldOut && <Quantity {...{ entry, onQuantity }} />}
        </View>
      </Tile>
      {hasRemoveLink && (
        <View style={styles.remove}>
          {qty > 0 && (
            <TextLink
              variant="T13"
              label={texts.t_remove}
              accessibilityLabel={labelFor(texts.t_remove, product.name)}
              onPress={() => onQuantity(0)}
            />
          )}
        </View>
      )}
    </View>
  );
}

/** Stands at the foot of the card, however high its neighbours are. */
function Quantity({ entry, onQuantity }: Pick<CollectionItemProps, 'entry' | 'onQuantity'>) {
  const texts = useTexts(SCREEN_NAME_PDP, BUY_FAMILY, defaults);
  const { product, qty } = entry;
  if (qty === 0) {
    return (
      <Touchable
        label={labelFor(texts.t_add, product.name)}
        onPress={() => onQuantity(1)}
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
        } else onQuantity(qty + 1);
      }}
      onMinusPress={() => onQuantity(qty - 1)}
      extraMainViewStyle={styles.quantity}
    />
  );
}

const styles = StyleSheet.create({
  place: { flex: 1 },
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
