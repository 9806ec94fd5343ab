import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useFrameSize, VelmoraBottomSheet } from '#/components';
import type { SheetProps } from '#/core/sheets';
import { useAppSelector } from '#/core/store';
import { useCloseSheet } from '#/platform/sheet';

import { getItemsToReview } from './pendingReviews';
import { DeliveryReview } from './DeliveryReview';
import { ProductReview } from './ProductReview';
import { useReviewTexts } from './texts';

/** Reviews the delivery or the products of a delivered order. */
export function DeliveryReviewPopup({ onClose, ...review }: SheetProps<'review'>) {
  const { height } = useFrameSize();
  const { rateYourExperiance } = useReviewTexts();
  const session = useAppSelector((state) => state.auth.session);
  const [initialSession] = useState(session);
  return (
    <VelmoraBottomSheet
      // Close if the customer signs out in another tab.
      visible={session === initialSession}
      type="simple"
      header={rateYourExperiance}
      heigtPercentage={(height - 100) / height}
      closeOnPressBack
      closeOnDragDown
      onCloseHandler={onClose}
      extraStyle={styles.sheet}
    >
      <Forms {...review} />
    </VelmoraBottomSheet>
  );
}

function Forms({ order, mode, isNudge = false }: Omit<SheetProps<'review'>, 'onClose'>) {
  const [form, setForm] = useState(mode);
  const close = useCloseSheet();
  if (form === 'product_review') return <ProductReview order={order} onComplete={close} />;

  const hasProductReview = isNudge && getItemsToReview(order).length > 0;
  return (
    <DeliveryReview
      order={order}
      onComplete={() => (hasProductReview ? setForm('product_review') : close())}
    />
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopStartRadius: 12, borderTopEndRadius: 12 },
});
