import { customerGraphql } from '#/core/graphql';
import { availableCoupon } from '#/core/records/customer';

import { BrivoGraphqlClient } from '../clients/customer';
import { toResult } from '../clients/result';

const GET_AVAILABLE_COUPONS = customerGraphql(
  `mutation {
    getAvailableCoupons {
      couponsList { ...availableCoupon }
    }
  }`,
  [availableCoupon],
);

/** The codes that the customer can redeem in the cart. */
export const getVouchersAndCouponsList = () =>
  toResult(async () => {
    const answer = await BrivoGraphqlClient.request(GET_AVAILABLE_COUPONS, {});
    return answer.getAvailableCoupons?.couponsList ?? [];
  });
