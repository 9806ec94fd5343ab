import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LineItem, IconButton, useLanguage, VelmoraText } from '#/components';
import { formatDate } from '#/core/format';
import type { ReviewableOrder } from '#/core/orders';

import { getItemsToReview, type ReviewableItem } from './pendingReviews';
import { ProductThumbnails } from './ProductThumbnails';
import { queueNextOrderForReview } from './nudge';
import { ProductReviewForm } from './ProductReviewForm';
import { useReviewTexts } from './texts';

interface ProductReviewProps {
  order: ReviewableOrder;
  onComplete: () => void;
}

/** Reviews the products of each shipment together, or one by one. */
export function ProductReview({ order, onComplete }: ProductReviewProps) {
  const [isOneByOne, setOneByOne] = useState(false);
  const [index, setIndex] = useState(0);
  const [reviewed, setReviewed] = useState<string[]>([]);
  /** Resets the form after each review. */
  const [formKey, setFormKey] = useState(0);

  const shipments = getItemsToReview(order, reviewed);
  const allItems = shipments.flat();
  const currentIndex = Math.min(index, allItems.length - 1);
  const items = (isOneByOne ? allItems.slice(currentIndex, currentIndex + 1) : shipments[0]) ?? [];

  function handleComplete(newlyReviewed: string[]) {
    if (getItemsToReview(order, [...reviewed, ...newlyReviewed]).length > 0) {
      setFormKey((count) => count + 1);
    } else {
      queueNextOrderForReview();
      onComplete();
    }
  }
  return (
    <ProductReviewForm
      key={`${isOneByOne} ${index} ${formKey}`}
      orderNumber={order.OrderNumber}
      items={items}
      isSingleProduct={isOneByOne}
      onSwitch={() => setOneByOne(!isOneByOne)}
      onReviewed={(skus) => setReviewed((previouslyReviewed) => [...previouslyReviewed, ...skus])}
      onComplete={handleComplete}
    >
      {isOneByOne ? (
        <ProductPager
          item={items[0]}
          index={currentIndex}
          count={allItems.length}
          onMove={setIndex}
        />
      ) : (
        <ProductThumbnails items={items} />
      )}
    </ProductReviewForm>
  );
}

interface ProductPagerProps {
  item?: ReviewableItem;
  index: number;
  count: number;
  onMove: (index: number) => void;
}

const pagerTexts = {
  en: { previous: 'Previous product', next: 'Next product' },
  ar: { previous: 'المنتج السابق', next: 'المنتج التالي' },
};

/** The current product, with buttons for the previous and next one. */
function ProductPager({ item, index, count, onMove }: ProductPagerProps) {
  const texts = useReviewTexts();
  const language = useLanguage();
  const { previous, next } = pagerTexts[language];
  if (!item) return null;
  const { sku, name, image, delivery_date } = item;
  return (
    <View style={styles.pager}>
      <View style={styles.header}>
        <VelmoraText variant="T14" mediumText flex>
          {texts.youReceivedThisItem}
        </VelmoraText>
        {count > 1 && (
          <>
            <IconButton
              icon="chevronStart"
              label={previous}
              disabled={index === 0}
              onPress={() => onMove(index - 1)}
              style={index === 0 && styles.disabled}
            />
            <IconButton
              icon="chevronEnd"
              label={next}
              disabled={index === count - 1}
              onPress={() => onMove(index + 1)}
              style={index === count - 1 && styles.disabled}
            />
          </>
        )}
      </View>
      <LineItem
        image={image}
        name={name}
        details={[
          sku && `${texts.skuLabel}: ${sku}`,
          delivery_date && `${texts.deliveredOn}: ${formatDate(delivery_date, 'll', language)}`,
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pager: { gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  disabled: { opacity: 0.3 },
});
