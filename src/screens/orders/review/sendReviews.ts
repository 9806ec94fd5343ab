import { invalidateOrderData } from '#/core/queryKeys';
import type { DeviceFile } from '#/platform/form';
import { createProductReview } from '#/services/catalogue';
import { getSignedInCustomer } from '#/services/customer';

import { formatFullName } from './texts';

export interface Review {
  rating: number;
  title: string;
  review: string;
  photos: DeviceFile[];
}

/** Returns the SKUs whose review failed. */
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
  const results = await Promise.all(
    skus.map((typeId) => createProductReview({ ratingReview: { ...shared, typeId } })),
  );
  invalidateOrderData();
  return skus.filter((_, index) => !results[index]?.success);
}
