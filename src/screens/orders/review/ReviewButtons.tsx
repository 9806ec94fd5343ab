import { SmallButton } from '#/components';
import { labelFor } from '#/core/format';
import type { OrderListItem } from '#/core/records/orders';
import { errorToast } from '#/core/report';
import { navigate, createScreenCheck } from '#/core/routes';
import { openSheet, type Sheets } from '#/core/sheets';
import { store } from '#/core/store';
import { invalidateOrderData } from '#/core/queryKeys';
import { useAsyncAction } from '#/core/useAsyncAction';
import { getSiteUrl } from '#/screens/account/webPage/siteUrl';
import { getOrderListForReview } from '#/services/orders';

import { useOrderConfig, useOrderTexts } from '../texts';
import { getItemsToReview, getShipmentsToRate } from './pendingReviews';

type ReviewKind = 'delivery' | 'product' | 'seller';

/** The outstanding reviews of a delivered order. Delivery modes 2 to 5 are used by sellers. */
export function getPendingReviews(order: OrderListItem): ReviewKind[] {
  if (!order.items?.some(({ status }) => status?.toLowerCase() === 'delivered')) return [];
  const isFromSeller = ['2', '3', '4', '5'].includes(order.deliveryMode ?? '');
  return [
    ...(order.isAllShipmentReviewed ? [] : (['delivery'] as const)),
    ...(order.isAllProductReviewed ? [] : (['product'] as const)),
    ...(isFromSeller ? (['seller'] as const) : []),
  ];
}

/** `hidden` is the setting that opens the website instead of the review sheet. */
const reviewKinds = {
  delivery: {
    label: 'reviewDelivery',
    description: 'reviewHowTheDeliveryWent',
    hidden: 'hideDeliveryReview',
    mode: 'delivery_review',
  },
  product: {
    label: 'reviewProduct',
    description: 'helpOthersKnowWhatToBuy',
    hidden: 'hideProductReview',
    mode: 'product_review',
  },
  seller: { label: 'reviewSeller', description: 'itemBoughtFromSeller' },
} as const;

export const ReviewButtons = ({ order }: { order: OrderListItem }) =>
  getPendingReviews(order).map((kind) => <ReviewButton key={kind} kind={kind} order={order} />);

function ReviewButton({ kind, order }: { kind: ReviewKind; order: OrderListItem }) {
  const texts = useOrderTexts();
  const config = useOrderConfig();
  const review = reviewKinds[kind];
  const label = texts[review.label];
  const [isOpening, open] = useAsyncAction(async () => {
    if ('mode' in review && !config[review.hidden])
      return openReview(order.referenceNo, review.mode);
    const reference = encodeURIComponent(order.referenceNo);
    navigate('MY_ACCOUNT_WEB_VIEW', {
      url: getSiteUrl(`my-account/${kind}-review?ref=${reference}&isApp=1`),
      header: label,
      description: texts[review.description],
    });
  });
  return (
    <SmallButton
      label={label}
      accessibilityLabel={labelFor(label, order.referenceNo)}
      onPress={open}
      addTocartLoader={isOpening}
    />
  );
}

/** Opens the review sheet for an order, unless it has already been reviewed. */
async function openReview(orderNo: string, mode: Sheets['review']['mode']) {
  const isStillOpen = createScreenCheck();
  const { country } = store.getState().auth;
  const { success, data } = await getOrderListForReview({ country, orderNo });
  if (!success) return errorToast();
  if (!isStillOpen()) return;

  const [order] = data;
  const getPending = mode === 'delivery_review' ? getShipmentsToRate : getItemsToReview;
  if (order && getPending(order).length > 0) openSheet('review', { order, mode });
  else invalidateOrderData();
}
