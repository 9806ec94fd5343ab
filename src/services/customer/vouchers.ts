import { customerGraphql } from '#/core/graphql';
import { availableCoupon } from '#/core/records/customer';

import { BrivoGraphqlClient } from '../clients/customer';
import { ignoreEmptyListError } from '../clients/emptyList';
import { toResult } from '../clients/result';

const GET_AVAILABLE_COUPONS = customerGraphql(
  `mutation {
    getAvailableCoupons {
      couponsList { ...availableCoupon }
    }
  }`,
  [availableCoupon],
);

export const getVouchersAndCouponsList = () =>
  toResult(async () => {
    const response = await BrivoGraphqlClient.request(GET_AVAILABLE_COUPONS, {}).catch(
      ignoreEmptyListError,
    );
    return response?.getAvailableCoupons?.couponsList ?? [];
  });
