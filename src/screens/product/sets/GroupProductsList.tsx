import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { GROUPED_PRODUCTS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { getTotalPrice } from '#/core/format';
import type { GroupedProduct } from '#/core/records/catalogue';
import { useTexts } from '#/core/settings';
import { HorizontalList } from '#/platform/list';
import { TovraWidget } from '#/screens/account/loyalty/TovraWidget';

import { getSelectedItems } from '../buy/setItems';
import { useProductPage } from '../page';
import { SectionFrame } from '../SectionFrame';
import { GroupProductItem } from './GroupProductItem';

const defaults = { title: '' };

/** The items of a set. The bar at the bottom adds them to the cart. */
export function GroupProductsList() {
  const { title } = useTexts(SCREEN_NAME_PDP, GROUPED_PRODUCTS, defaults);
  const { groupProductsListData: items, setGroupProductsListData } = useProductPage();
  const change = (item: GroupedProduct, qty: number) =>
    setGroupProductsListData(items.map((each) => (each === item ? { ...each, qty } : each)));

  return (
    <SectionFrame name={GROUPED_PRODUCTS} style={styles.section}>
      <VelmoraText
        variant="T16"
        bold
        numberOfLines={2}
        accessibilityRole="header"
        style={styles.title}
      >
        {title}
      </VelmoraText>
      <HorizontalList
        items={items}
        keyExtractor={({ _id }) => _id ?? ''}
        renderItem={(item) => (
          <GroupProductItem item={item} onChange={(qty) => change(item, qty)} />
        )}
        contentStyle={styles.list}
      />
      <View style={styles.points}>
        <TovraWidget amount={getTotalPrice(getSelectedItems(items)).now} isMarginTop />
      </View>
    </SectionFrame>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12, paddingTop: 14, paddingBottom: 27, backgroundColor: palette.white },
  title: { marginHorizontal: 10 },
  list: { gap: 10, paddingHorizontal: 10 },
  points: { marginHorizontal: 10 },
});
