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

/** Asks about an order that has arrived: how the delivery went, or what its goods are like. */
export function DeliveryReviewPopup({ onClose, ...review }: SheetProps<'review'>) {
  const { height } = useFrameSize();
  const { rateYourExperiance } = useReviewTexts();
  const session = useAppSelector((state) => state.auth.session);
  const [askedIn] = useState(session);
  return (
    <VelmoraBottomSheet
      // Nobody else has a say in the order: a customer may sign out in another tab.
      visible={session === askedIn}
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

  const goesOn = isNudge && getItemsToReview(order).length > 0;
  return (
    <DeliveryReview
      order={order}
      onComplete={() => (goesOn ? setForm('product_review') : close())}
    />
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopStartRadius: 12, borderTopEndRadius: 12 },
});
