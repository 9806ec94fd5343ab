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

/** Asks what the goods are like: those of a shipment together, or one after the other. */
export function ProductReview({ order, onComplete }: ProductReviewProps) {
  const [isOneByOne, setOneByOne] = useState(false);
  const [place, setPlace] = useState(0);
  const [reviewed, setReviewed] = useState<string[]>([]);
  /** Each review begins with an empty form. */
  const [round, setRound] = useState(0);

  const shipments = getItemsToReview(order, reviewed);
  const all = shipments.flat();
  const current = Math.min(place, all.length - 1);
  const goods = (isOneByOne ? all.slice(current, current + 1) : shipments[0]) ?? [];

  function goOn(justReviewed: string[]) {
    if (getItemsToReview(order, [...reviewed, ...justReviewed]).length > 0) {
      setRound((count) => count + 1);
    } else {
      queueNextOrderForReview();
      onComplete();
    }
  }
  return (
    <ProductReviewForm
      key={`${isOneByOne} ${place} ${round}`}
      orderNumber={order.OrderNumber}
      items={goods}
      isSingleProduct={isOneByOne}
      onSwitch={() => setOneByOne(!isOneByOne)}
      onReviewed={(skus) => setReviewed((before) => [...before, ...skus])}
      onComplete={goOn}
    >
      {isOneByOne ? (
        <OneOfMany item={goods[0]} place={current} count={all.length} onMove={setPlace} />
      ) : (
        <ProductThumbnails items={goods} />
      )}
    </ProductReviewForm>
  );
}

interface OneOfManyProps {
  item?: ReviewableItem;
  place: number;
  count: number;
  onMove: (place: number) => void;
}

const words = {
  en: { previous: 'Previous product', next: 'Next product' },
  ar: { previous: 'المنتج السابق', next: 'المنتج التالي' },
};

/** The product in question, and the ways to the others. */
function OneOfMany({ item, place, count, onMove }: OneOfManyProps) {
  const texts = useReviewTexts();
  const language = useLanguage();
  const { previous, next } = words[language];
  if (!item) return null;
  const { sku, name, image, delivery_date } = item;
  return (
    <View style={styles.one}>
      <View style={styles.header}>
        <VelmoraText variant="T14" mediumText flex>
          {texts.youReceivedThisItem}
        </VelmoraText>
        {count > 1 && (
          <>
            <IconButton
              icon="chevronStart"
              label={previous}
              disabled={place === 0}
              onPress={() => onMove(place - 1)}
              style={place === 0 && styles.off}
            />
            <IconButton
              icon="chevronEnd"
              label={next}
              disabled={place === count - 1}
              onPress={() => onMove(place + 1)}
              style={place === count - 1 && styles.off}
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
  one: { gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  off: { opacity: 0.3 },
});
