import { catalogueGraphql } from '#/core/graphql';
import { cartCoupon } from '#/core/records/catalogue';
import { logError } from '#/core/report';

import { CatalogGraphqlClient } from '../clients/catalogue';
import { toResult } from '../clients/result';

const GET_CART_PROMOTIONS = catalogueGraphql(
  `query getCartCoupons($country: String) {
    getCartCoupons(country: $country) { ...cartCoupon }
  }`,
  [cartCoupon],
);

/** The offers that the cart shows to everybody. */
export const getCartCoupons = ({ country }: { country: string }) =>
  toResult(async () => {
    const variables = { country: country.toUpperCase() };
    const answer = await CatalogGraphqlClient.request(GET_CART_PROMOTIONS, variables);
    return answer.getCartCoupons ?? [];
  }, logError);
