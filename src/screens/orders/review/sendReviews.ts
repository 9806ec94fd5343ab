import { store } from '#/core/store';
import { ordersChanged } from '#/core/store/myAccount';
import type { DeviceFile } from '#/platform/form';
import { createProductReview } from '#/services/catalogue';
import { getSignedInCustomer } from '#/services/customer';
import { getOrderListForReview } from '#/services/orders';

import { getItemsToReview } from './pendingReviews';
import { formatFullName } from './texts';

export interface Review {
  rating: number;
  title: string;
  review: string;
  photos: DeviceFile[];
}

/** Gives the products whose review has failed. */
export async function sendReviews(
  skus: string[],
  orderId: string,
  review: Review,
): Promise<string[]> {
  const customer = await getSignedInCustomer();
  const { rating, title, review: text, photos } = review;
  const shared = {
    orderId,
    typeIdentifier: 'product',
    rating,
    title: title || null,
    sellerId: '',
    review: text || null,
    wentWrong: [],
    reviewBy: { name: formatFullName(customer), email: customer?.email, customerId: customer?._id },
    ...(photos.length > 0 && { media: photos.map((file) => ({ file })) }),
  };
  const answers = await Promise.all(
    skus.map((typeId) => createProductReview({ ratingReview: { ...shared, typeId } })),
  );
  store.dispatch(ordersChanged());
  return skus.filter((_, place) => !answers[place]?.success);
}

/** No answer does not mean no: what seemed to fail must not stand twice on the product's page. */
export async function findUnreviewedSkus(skus: string[], orderNo: string): Promise<string[]> {
  const { country } = store.getState().auth;
  const { data } = await getOrderListForReview({ country, orderNo });
  const order = data?.[0];
  if (!order) return skus;
  const awaited = getItemsToReview(order).flat();
  return skus.filter((each) => awaited.some(({ sku }) => sku === each));
}
