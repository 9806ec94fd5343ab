import { StyleSheet, View } from 'react-native';

import { OriginalPrice, MainButton, palette, Seperator, VelmoraText } from '#/components';
import { BUY_FAMILY } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { formatRoundedMoney, type Price, replaceVariables, youSavedLabel } from '#/core/format';
import { useTexts } from '#/core/settings';
import { store } from '#/core/store';
import { setCartAnalyticsData } from '#/core/store/analytic';
import { HorizontalList } from '#/platform/list';

import { CollectionItem } from './CollectionItem';
import { type CollectionEntry, useCollection } from './useCollection';
import { useAddSetToCart } from './useAddSetToCart';

const defaults = {
  t_completeCollection: 'Complete the Collection',
  t_buttonLabel1: 'ADD ITEM TO THE CART',
  t_buttonLabel2: 'ADD {qty} ITEM TO THE CART',
  t_buttonLabel3: 'ADD {qty} ITEMS TO THE CART',
  t_validationMesssage: 'Please add any item above to proceed',
};
/** Customers can combine the product with others from its collection. */
export function Collection() {
  const texts = useTexts(SCREEN_NAME_PDP, BUY_FAMILY, defaults);
  const { entries, setQuantity, selectVariant } = useCollection();
  const count = entries.reduce((sum, { qty }) => sum + qty, 0);
  return (
    <View style={styles.section}>
      <VelmoraText variant="T19" mediumText accessibilityRole="header" style={styles.title}>
        {texts.t_completeCollection}
      </VelmoraText>
      <HorizontalList
        items={entries}
        keyExtractor={({ id }) => id}
        renderItem={(entry) => (
          <CollectionItem
            entry={entry}
            hasRemoveLink={count > 0}
            onQuantityChange={(qty) => setQuantity(entry, qty)}
            onVariantChange={(variant) => void selectVariant(entry, variant)}
          />
        )}
        contentStyle={styles.cards}
      />
      {count === 0 && (
        <VelmoraText variant="T12" color={palette.red_2} style={styles.title}>
          {texts.t_validationMesssage}
        </VelmoraText>
      )}
      <Seperator extraStyle={styles.rule} />
      <Summary entries={entries} count={count} />
    </View>
  );
}

const trail = { sub_source: 'complete_the_collection' };

function Summary({ entries, count }: { entries: CollectionEntry[]; count: number }) {
  const texts = useTexts(SCREEN_NAME_PDP, BUY_FAMILY, defaults);
  const selection = entries.map((entry) => ({ ...entry.product, qty: entry.qty }));
  const { price, isAdding, add } = useAddSetToCart(selection, trail);
  const handlePress = () => {
    store.dispatch(setCartAnalyticsData({ ...store.getState().analytic.trackData, ...trail }));
    add();
  };
  const label = { 0: texts.t_buttonLabel1, 1: texts.t_buttonLabel2 }[count] ?? texts.t_buttonLabel3;
  return (
    <View style={styles.summary}>
      {count > 0 && <Total {...price} />}
      <MainButton
        isSmall
        label={replaceVariables(label, { qty: count })}
        disabled={count === 0}
        processing={isAdding}
        showLotieLoader
        onPress={handlePress}
        backgroundColor={count > 0 ? palette.black : palette.gray_18}
        style={styles.button}
      />
    </View>
  );
}

const Total = ({ now, was, saving, currency }: Price) => (
  <View style={styles.half}>
    <View style={styles.price}>
      <VelmoraText variant="T14" bold color={palette.red_2}>
        {formatRoundedMoney(currency, now)}
      </VelmoraText>
      {saving > 0 && (
        <OriginalPrice variant="T12" color={palette.gray_18}>
          {formatRoundedMoney(currency, was)}
        </OriginalPrice>
      )}
    </View>
    {saving > 0 && (
      <VelmoraText variant="T10" center color={palette.green_4}>
        {youSavedLabel({ wasPrice: was, nowPrice: now, currency })}
      </VelmoraText>
    )}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 10, paddingVertical: 10 },
  title: { marginHorizontal: 10 },
  cards: { gap: 10, paddingHorizontal: 10 },
  rule: { marginHorizontal: 10, backgroundColor: palette.grey_12 },
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 10,
    marginHorizontal: 10,
  },
  half: { flex: 1 },
  // Long labels wrap on narrow phones.
  button: { flex: 1.4, height: 'auto', minHeight: 44, paddingHorizontal: 8, paddingVertical: 4 },
  price: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 6 },
});
