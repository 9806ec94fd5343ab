import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  OriginalPrice,
  Icon,
  palette,
  Touchable,
  UpdateProductQty,
  useFrameSize,
  useLanguage,
  VelmoraText,
} from '#/components';
import { PDP_HEADER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { formatRoundedMoney, getPrice } from '#/core/format';
import { useTexts } from '#/core/settings';

import { SetItemImage, type SetProduct, OutOfStockBadge, SetItemTile } from './SetItemTile';

interface GroupProductItemProps {
  /** Not selected if its quantity is 0. */
  item: SetProduct;
  /** Omit if the selection is fixed, as in a combo. */
  onChange?: (qty: number) => void;
}

const quantityLabels = { en: 'Qty', ar: 'الكمية' };
const defaults = { outOfStockLabel: 'Out of stock' };
export function GroupProductItem({ item, onChange }: GroupProductItemProps) {
  const { outOfStockLabel } = useTexts(SCREEN_NAME_PDP, PDP_HEADER, defaults);
  const { width } = useFrameSize();
  const language = useLanguage();
  const qty = Number(item.qty ?? 1);
  const isSoldOut = !item.inventoryStock?.qty;
  const isSelected = (qty > 0 || !onChange) && !isSoldOut;
  const { now, was, currency } = getPrice(item, qty || 1);

  return (
    <SetItemTile width={width / 2.4}>
      <SelectableArea isSelected={isSelected} onChange={isSoldOut ? undefined : onChange}>
        <View style={styles.image}>
          <SetItemImage product={item} size={width / 2.6} />
          <View style={[styles.box, isSelected && styles.ticked]}>
            {isSelected && <Icon name="check" size={14} color={palette.white} />}
          </View>
          {isSoldOut && <OutOfStockBadge label={outOfStockLabel} />}
        </View>
        <VelmoraText variant="T13" lineHeight="L18" numberOfLines={2} style={styles.name}>
          {item.name}
        </VelmoraText>
      </SelectableArea>
      {!onChange && (
        <VelmoraText variant="T13" style={styles.count}>
          {`${quantityLabels[language]} ${qty}`}
        </VelmoraText>
      )}
      <View style={styles.price}>
        <VelmoraText variant="T14" bold color={palette.red_2}>
          {formatRoundedMoney(currency, now)}
        </VelmoraText>
        <OriginalPrice variant="T12" color={palette.grey_4}>
          {formatRoundedMoney(currency, was)}
        </OriginalPrice>
      </View>
      {onChange && !isSoldOut && (
        <UpdateProductQty
          canReduceToZero
          counter={qty}
          product={item.name}
          onPlusPress={() => onChange(qty + 1)}
          onMinusPress={() => onChange(Math.max(0, qty - 1))}
          extraMainViewStyle={styles.quantity}
        />
      )}
    </SetItemTile>
  );
}

interface SelectableAreaProps {
  isSelected: boolean;
  onChange?: (qty: number) => void;
  children: ReactNode;
}

/** Toggles the selection when the image or the name is tapped. */
const SelectableArea = ({ isSelected, onChange, children }: SelectableAreaProps) => (
  <Touchable
    accessibilityRole="checkbox"
    accessibilityState={{ checked: isSelected, disabled: !onChange }}
    disabled={!onChange}
    onPress={() => onChange?.(isSelected ? 0 : 1)}
  >
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  image: { alignItems: 'center', paddingTop: 4 },
  box: {
    position: 'absolute',
    top: 6,
    start: 6,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 3,
    borderColor: palette.black,
    backgroundColor: palette.white,
  },
  ticked: { backgroundColor: palette.black },
  // Always two lines high, so that the prices are aligned.
  name: { height: 38, marginHorizontal: 8, marginTop: 6 },
  price: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: 6,
    margin: 8,
  },
  count: { marginTop: 4, marginHorizontal: 8 },
  quantity: { height: 40, marginTop: 'auto', marginHorizontal: 8, marginBottom: 8 },
});
