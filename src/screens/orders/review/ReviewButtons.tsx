import { SmallButton } from '#/components';
import { labelFor } from '#/core/format';
import type { OrderListItem } from '#/core/records/orders';
import { errorToast } from '#/core/report';
import { navigate, rememberScreen } from '#/core/routes';
import { openSheet, type Sheets } from '#/core/sheets';
import { store } from '#/core/store';
import { ordersHaveChanged } from '#/core/store/myAccount';
import { useBusy } from '#/core/useBusy';
import { pageOfSite } from '#/screens/account/webPage/site';
import { getOrderListForReview } from '#/services/orders';

import { useOrderSwitches, useOrderTexts } from '../texts';
import { goodsToReview, shipmentsToRate } from './awaited';

type ReviewKind = 'delivery' | 'product' | 'seller';

/** The reviews that a delivered order still waits for. Sellers deliver in the modes 2 to 5. */
export function reviewsAwaited(order: OrderListItem): ReviewKind[] {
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
  reviewsAwaited(order).map((kind) => <ReviewButton key={kind} kind={kind} order={order} />);

function ReviewButton({ kind, order }: { kind: ReviewKind; order: OrderListItem }) {
  const texts = useOrderTexts();
  const switches = useOrderSwitches();
  const row = kinds[kind];
  const label = texts[row.label];
  const [isOpening, open] = useBusy(async () => {
    if ('mode' in row && !switches[row.hidden]) return openReview(order.referenceNo, row.mode);
    const reference = encodeURIComponent(order.referenceNo);
    navigate('MY_ACCOUNT_WEB_VIEW', {
      url: pageOfSite(`my-account/${kind}-review?ref=${reference}&isApp=1`),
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
  const isStillHere = rememberScreen();
  const { country } = store.getState().auth;
  const { success, data } = await getOrderListForReview({ country, orderNo });
  if (!success) return errorToast();
  if (!isStillHere()) return;

  const [order] = data;
  const awaited = mode === 'delivery_review' ? shipmentsToRate : goodsToReview;
  if (order && awaited(order).length > 0) openSheet('review', { order, mode });
  else store.dispatch(ordersHaveChanged());
}
