/*
 * Defines the catalogue's GraphQL queries and its one mutation. The resolvers interpret the
 * arguments, look up products, ideas or coupons, and leave the shaping of larger answers to the
 * neighbouring modules. Where a query carries its own language or country, these are applied to
 * the request context first, so that everything built from it follows them.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/catalogue';

import { ideas } from '../../data/ideas';
import { websiteUrl, withLocale } from '../../http/requestContext';
import { graphqlService } from '../../http/graphql';
import type { SchemaType } from '../../http/graphql';
import { publicCouponsIn } from '../../shop/cart/coupons';
import { allProducts, findProduct } from '../../shop/catalogue';
import { deliveryEstimateFor } from '../../shop/delivery';
import { toIdea } from './ideas';
import { toProductDetail } from './product';
import { submitReview } from './reviews';

/**
 * GraphQL clients may omit an argument or send null, so each field allows both.
 */
interface ProductInput {
  id?: string | null;
  urlKey?: string | null;
  language?: string | null;
  country?: string | null;
  fields?: (string | null)[] | null;
}

export const catalogueService = graphqlService<Types>('catalogue', {
  Query: {
    /** The ID takes precedence: after a colour change, the app still sends the original URL key. */
    getProductDetailForMobile({ id, urlKey, fields, ...locale }: ProductInput, requestContext) {
      const context = withLocale(requestContext, locale);
      // Accepts a bare key as well as a path: "/p/teal-sofa?utm_source=mail" loses its query
      // string, splits into "", "p" and "teal-sofa", and the last non-empty part is the key. A
      // trailing slash therefore does no harm.
      const key = urlKey?.split('?')[0]?.split('/').findLast(Boolean);
      // An ID that matches nothing doesn't fall back to the URL key.
      const product = id
        ? findProduct(context.shop, id)
        : allProducts(context.shop).find((each) => each.urlKey === key);
      const requestedFields = (fields ?? []).filter((each) => each !== null);
      return product && toProductDetail(product, requestedFields, context);
    },

    getDeliveryTime({ loc }: { loc?: SchemaType<Types, 'locInput'> | null }, { shop }) {
      const { rec: zone, isRemoteArea: isRemote, isCityLimit: isCity } = loc ?? {};
      // An unknown or absent SKU still gets an estimate based on the seller alone, which is why a
      // stand-alone object with a sellerId is enough here.
      const product = findProduct(shop, loc?.sku ?? '') ?? { sellerId: loc?.sellerId ?? '' };
      return deliveryEstimateFor({ zone, isRemote, isCity }, product, shop);
    },

    listAllIdeas(
      input: { id?: string | null; limit?: number | null; page?: number | null },
      context,
    ) {
      const matches = input.id ? ideas.filter(({ id }) => id === input.id) : ideas;
      // A limit of 0 or less becomes 1, which also keeps the page count below from dividing by
      // zero.
      const limit = Math.max(1, input.limit ?? 20);
      // Pages count from zero: with a limit of 20, page 2 starts at index 40. A start beyond the
      // end gives an empty list, while the totals still describe all matches.
      const start = Math.max(0, input.page ?? 0) * limit;
      return {
        list: matches.slice(start, start + limit).map((idea) => toIdea(idea, context)),
        totalPages: Math.ceil(matches.length / limit),
        totalItems: matches.length,
      };
    },

    getCartCoupons(input: { country?: string | null }, requestContext) {
      const context = withLocale(requestContext, input);
      // Coupons without a code are kept here and get an empty codes list. Texts go out in both
      // languages, so the terms link is built once for each language, whatever the request's own.
      return publicCouponsIn(context.country).map(
        ({ id, code, title, description, badge, cards }) => ({
          _id: id,
          cartPageTitle: title,
          cartPageDescription: description,
          codes: code ? [code] : [],
          showInCartPage: true,
          isBankOffer: Boolean(cards),
          promoBadge: badge,
          tcUrl: {
            en: websiteUrl({ ...context, language: 'en' }, 'terms-and-conditions'),
            ar: websiteUrl({ ...context, language: 'ar' }, 'terms-and-conditions'),
          },
        }),
      );
    },
  },

  Mutation: {
    addRatingReview: (
      { ratingReview }: { ratingReview: SchemaType<Types, 'RatingReviewInput'> },
      context,
    ) => submitReview(ratingReview, context),
  },
});
