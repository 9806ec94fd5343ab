import { StyleSheet, View } from 'react-native';

import { VelmoraBottomSheet, VelmoraText } from '#/components';
import type { ProductListItem } from '#/core/records/listing';
import { HorizontalList } from '#/platform/list';

import { AddAllToTheCartUI } from './AddAllToTheCartUI';
import { VelmoraProductCard } from './VelmoraProductCard';

interface ProductSheetProps {
  title: string;
  /** All products of the post, including those that aren’t in `products`. */
  skus: string[];
  products: ProductListItem[];
  isOpen: boolean;
  onClose: () => void;
}

export function ProductSheet({ title, skus, products, isOpen, onClose }: ProductSheetProps) {
  return (
    <VelmoraBottomSheet
      type="simple"
      header={title}
      closeOnPressBack
      visible={isOpen}
      onCloseHandler={onClose}
      extraStyle={styles.sheet}
    >
      <View style={styles.head}>
        <VelmoraText variant="T18" mediumText accessibilityRole="header">
          {title}
        </VelmoraText>
        <AddAllToTheCartUI skus={skus} />
      </View>
      <HorizontalList
        items={products}
        keyExtractor={({ id }) => id ?? ''}
        renderItem={(product) => <VelmoraProductCard productData={product} onGoToCart={onClose} />}
        bounces={false}
        style={styles.products}
        contentStyle={styles.content}
      />
    </VelmoraBottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 10, paddingTop: 10, backgroundColor: 'rgba(255, 255, 255, 0.7)' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 10,
  },
  // Lets the products scroll from edge to edge.
  products: { marginHorizontal: -10, marginBottom: 10 },
  content: { paddingHorizontal: 10 },
});
