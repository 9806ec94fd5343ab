import { SmallButton } from '#/components';
import { labelFor } from '#/core/format';
import type { OrderListItem } from '#/core/records/orders';
import { errorToast } from '#/core/report';
import { navigate, createScreenCheck } from '#/core/routes';
import { openSheet, type Sheets } from '#/core/sheets';
import { store } from '#/core/store';
import { ordersChanged } from '#/core/store/myAccount';
import { useAsyncAction } from '#/core/useAsyncAction';
import { getSiteUrl } from '#/screens/account/webPage/siteUrl';
import { getOrderListForReview } from '#/services/orders';

import { useOrderConfig, useOrderTexts } from '../texts';
import { getItemsToReview, getShipmentsToRate } from './pendingReviews';

type ReviewKind = 'delivery' | 'product' | 'seller';

/** The reviews that a delivered order still waits for. Sellers deliver in the modes 2 to 5. */
export function getPendingReviews(order: OrderListItem): ReviewKind[] {
  if (!order.items?.some(({ status }) => status?.toLowerCase() === 'delivered')) return [];
  const isFromSeller = ['2', '3', '4', '5'].includes(order.deliveryMode ?? '');
  return [
    ...(order.isAllShipmentReviewed ? [] : (['delivery'] as const)),
    ...(order.isAllProductReviewed ? [] : (['product'] as const)),
    ...(isFromSeller ? (['seller'] as const) : []),
  ];
}

/** The words of each, and the switch that sends the shopper to the web site for it. */
const kinds = {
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
  const switches = useOrderConfig();
  const row = kinds[kind];
  const label = texts[row.label];
  const [isOpening, open] = useAsyncAction(async () => {
    if ('mode' in row && !switches[row.hidden]) return openReview(order.referenceNo, row.mode);
    const reference = encodeURIComponent(order.referenceNo);
    navigate('MY_ACCOUNT_WEB_VIEW', {
      url: getSiteUrl(`my-account/${kind}-review?ref=${reference}&isApp=1`),
      header: label,
      description: texts[row.description],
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

/** Asks for the order first: what is in it may have been reviewed elsewhere. */
async function openReview(orderNo: string, mode: Sheets['review']['mode']) {
  const isStillHere = createScreenCheck();
  const { country } = store.getState().auth;
  const { success, data } = await getOrderListForReview({ country, orderNo });
  if (!success) return errorToast();
  if (!isStillHere()) return;

  const [order] = data;
  const awaited = mode === 'delivery_review' ? getShipmentsToRate : getItemsToReview;
  if (order && awaited(order).length > 0) openSheet('review', { order, mode });
  else store.dispatch(ordersChanged());
}
