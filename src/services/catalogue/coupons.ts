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

export const getCartCoupons = ({ country }: { country: string }) =>
  toResult(async () => {
    const variables = { country: country.toUpperCase() };
    const response = await CatalogGraphqlClient.request(GET_CART_PROMOTIONS, variables);
    return response.getCartCoupons ?? [];
  }, logError);
