/*
 * Translates between the shop's stored reviews and the GraphQL types for ratings. For reading,
 * ratingOf fetches a product's reviews and passes each through toReview, which also builds the
 * URLs of photos and videos. For writing, submitReview resolves the product, replaces missing
 * input with defaults and hands the result to addReview.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/catalogue';

import { text } from '../../data/text';
import type { CatalogueProduct } from '../../data/products';
import { protocolRelativeUrl } from '../../http/requestContext';
import type { RequestContext } from '../../http/requestContext';
import type { SchemaType } from '../../http/graphql';
import { findProduct } from '../../shop/catalogue';
import { addReview, reviewsOf, summarise } from '../../shop/catalogue/reviews';
import type { Review } from '../../shop/catalogue/reviews';
import { ApiError } from '../../shop/state';

export function ratingOf(
  product: CatalogueProduct,
  context: RequestContext,
): SchemaType<Types, 'Rating'> {
  // The summary and the list come from the same array, so the totals agree with the reviews
  // returned.
  const reviews = reviewsOf(context.shop, product);
  return {
    ...summarise(reviews),
    reviews: reviews.map((review) => toReview(review, product, context)),
  };
}

/**
 * The IDs come from the review's own SKU, but the name and URL key come from the product passed
 * in. Uploaded photos are addressed by their index in review.photos, so the second photo of review
 * "r1" is /media/reviews/r1/1; that order has to stay stable for the URLs to keep working. Entries
 * in review.media are paths already, and their type is derived from the extension: video for .mp4,
 * otherwise WebP.
 */
const toReview = (review: Review, { name, urlKey }: CatalogueProduct, context: RequestContext) => ({
  _id: review.id,
  orderId: review.orderId,
  typeIdentifier: 'product',
  typeId: review.sku,
  rating: review.rating,
  title: review.title,
  sellerId: '',
  itemInfo: {
    itemId: {
      _id: review.sku,
      fields: { name: { lang: name }, url_key: { lang: { en: urlKey, ar: urlKey } } },
    },
  },
  review: review.text,
  wentWrong: review.wentWrong,
  reviewBy: { name: review.by },
  media: [
    ...review.photos.map(({ name: file, type }, index) => ({
      name: file,
      type,
      url: protocolRelativeUrl(context, `/media/reviews/${review.id}/${index}`),
    })),
    ...(review.media ?? []).map((path) => ({
      name: path.split('/').at(-1),
      type: path.endsWith('.mp4') ? 'video/mp4' : 'image/webp',
      url: protocolRelativeUrl(context, path),
    })),
  ],
  reviewDate: review.date,
  reviewStatus: 'approved',
});

export function submitReview(
  input: SchemaType<Types, 'RatingReviewInput'>,
  { shop }: RequestContext,
) {
  const product = findProduct(shop, input.typeId ?? '');
  // Stops before addReview, so a review of an unknown product isn't stored.
  if (!product)
    throw new ApiError(
      text('We couldn’t find the requested product', 'لم نعثر على المنتج المطلوب'),
    );
  // The design number and SKU are copied from the product found, not from the input. GraphQL lists
  // may contain null, so wentWrong keeps just its strings and photos just the real File objects.
  const review = addReview(shop, {
    design: product.design.no,
    sku: product.sku,
    orderId: input.orderId ?? undefined,
    rating: input.rating ?? 0,
    title: input.title ?? '',
    text: input.review ?? '',
    wentWrong: (input.wentWrong ?? []).filter((each) => typeof each === 'string'),
    by: input.reviewBy?.name ?? '',
    photos: (input.media ?? []).flatMap((each) => (each?.file instanceof File ? each.file : [])),
  });
  return { success: true, _id: review.id };
}
