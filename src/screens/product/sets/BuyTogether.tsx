import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MainButton, palette, Seperator, VelmoraText } from '#/components';
import { BUY_FAMILY, BUY_TOGETHER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { formatMoney } from '#/core/format';
import { useTexts } from '#/core/settings';
import { HorizontalList } from '#/platform/list';

import { useProductPage } from '../page';
import { GroupProductItem } from './GroupProductItem';
import type { SetProduct } from './SetItemTile';
import { useAddSetToCart } from './useAddSetToCart';

const defaults = {
  boughtTogether: 'Often Bought Together',
  headerLabel: 'Buy together at',
  completeTheCollection: 'Complete the Collection',
  completeSet: 'Complete set at',
  buttonLabel: 'I WANT THIS SET',
};

/** The products and texts of each section. */
const sectionTypes = {
  [BUY_TOGETHER]: { members: 'buyTogether', title: 'boughtTogether', total: 'headerLabel' },
  [BUY_FAMILY]: { members: 'buyFamily', title: 'completeTheCollection', total: 'completeSet' },
} as const;

/** The product with matching ones, which can be added to the cart together. */
export function BuyTogether({ name }: { name: keyof typeof sectionTypes }) {
  const texts = useTexts(SCREEN_NAME_PDP, name, defaults);
  const sectionType = sectionTypes[name];
  const { set, change } = useSet(sectionType.members);
  return (
    <View style={styles.section}>
      <VelmoraText variant="T19" mediumText accessibilityRole="header" style={styles.title}>
        {texts[sectionType.title]}
      </VelmoraText>
      <HorizontalList
        items={set}
        keyExtractor={({ _id }) => _id ?? ''}
        renderItem={(item) => (
          <GroupProductItem item={item} onChange={(qty) => change(item, qty)} />
        )}
        contentStyle={styles.tiles}
      />
      <Total set={set} label={texts[sectionType.total]} buttonLabel={texts.buttonLabel} />
    </View>
  );
}

/** Starts with one of the product itself, and the suggested quantities of the others. */
function useSet(members: 'buyTogether' | 'buyFamily') {
  const { product } = useProductPage();
  const [quantities, setQuantities] = useState<Record<string, number>>({});
  const set: SetProduct[] = [{ ...product, qty: 1 }, ...(product[members] ?? [])];
  return {
    set: set.map((each) => ({ ...each, qty: quantities[each._id ?? ''] ?? each.qty ?? 1 })),
    change: ({ _id }: SetProduct, qty: number) =>
      setQuantities((previous) => ({ ...previous, [_id ?? '']: qty })),
  };
}

interface TotalProps {
  set: SetProduct[];
  label: string;
  buttonLabel: string;
}

const trail = { sub_source: 'i_want_this_set' };

function Total({ set, label, buttonLabel }: TotalProps) {
  const { price, isAdding, add } = useAddSetToCart(set, trail);
  if (price.now <= 0) return null;
  return (
    <View style={styles.total}>
      <VelmoraText variant="T20" mediumText center>
        {label}
      </VelmoraText>
      <Seperator extraStyle={styles.rule} />
      <VelmoraText variant="T20" bold center color={palette.red_2}>
        {formatMoney(price.currency, price.now)}
      </VelmoraText>
      <MainButton
        isSmall
        label={buttonLabel}
        processing={isAdding}
        showLotieLoader
        onPress={add}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: 16, gap: 12 },
  title: { marginHorizontal: 14 },
  tiles: { gap: 10, paddingHorizontal: 10 },
  total: {
    gap: 10,
    marginHorizontal: 10,
    paddingVertical: 14,
    borderWidth: 1,
    borderColor: '#E2EBF9',
    borderRadius: 4,
    backgroundColor: '#F4F7FD',
  },
  rule: { backgroundColor: '#E2EBF9' },
  button: { marginHorizontal: 50 },
});
