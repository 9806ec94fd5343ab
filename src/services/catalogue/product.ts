import { getGenericErrorText } from '#/core/constants/errors';
import { catalogueGraphql, type VariablesOf } from '#/core/graphql';
import { deliveryEstimate, productDetail } from '#/core/records/catalogue';
import { logError, showToast } from '#/core/report';
import { store } from '#/core/store';
import { HttpError } from '#/platform/http';

import { CatalogGraphqlClient, CatalogUploadGraphqlClient } from '../clients/catalogue';
import { RejectedError, logErrorAs, toResult } from '../clients/result';

const GET_PRODUCT_DETAIL_FOR_MOBILE = catalogueGraphql(
  `query (
    $urlKey: String
    $id: String
    $language: String
    $country: String
    $fields: [String]
    $getFamilyVariants: Boolean
  ) {
    getProductDetailForMobile(
      urlKey: $urlKey
      id: $id
      language: $language
      country: $country
      fields: $fields
      getFamilyVariants: $getFamilyVariants
    ) { ...productDetail }
  }`,
  [productDetail],
);

/** One product by its id or url key, with the attributes named in `fields`; null when unknown. */
export const getProductDetailForMobile = (
  variables: VariablesOf<typeof GET_PRODUCT_DETAIL_FOR_MOBILE>,
) =>
  toResult(
    async () => {
      const document = GET_PRODUCT_DETAIL_FOR_MOBILE;
      const answer = await CatalogGraphqlClient.request(document, variables);
      return answer.getProductDetailForMobile;
    },
    reportedAndShown('GET_PRODUCT_DETAIL_FOR_MOBILE', variables),
  );

const GET_DELIVERY_TIME = catalogueGraphql(
  `query ($loc: locInput) {
    getDeliveryTime(loc: $loc) { ...deliveryEstimate }
  }`,
  [deliveryEstimate],
);

/** When a product could be at a place. Without a seller there is nobody to ask. */
export const getProductDeliveryTime = (
  loc: NonNullable<VariablesOf<typeof GET_DELIVERY_TIME>['loc']>,
) =>
  toResult(async () => {
    if (!loc.sellerId) throw new RejectedError();
    const answer = await CatalogGraphqlClient.request(GET_DELIVERY_TIME, { loc });
    return answer.getDeliveryTime;
  }, logError);

const ADD_RATING_REVIEW = catalogueGraphql(`
  mutation ADD_RATING_REVIEW($ratingReview: RatingReviewInput) {
    addRatingReview(ratingReview: $ratingReview)
  }
`);

/** Photos go along as files, each a `DeviceFile` under `file` of `media`. */
export const createProductReview = (variables: VariablesOf<typeof ADD_RATING_REVIEW>) =>
  toResult(
    async () => {
      const answer = await CatalogUploadGraphqlClient.request(ADD_RATING_REVIEW, variables);
      return answer.addRatingReview;
    },
    reportedAndShown('ADD_RATING_REVIEW', variables),
  );

/** For what the shopper waits to see: a toast says why it does not come. */
const reportedAndShown = (operation: string, variables: object) => (failure: unknown) => {
  logErrorAs(operation, { variables })(failure);
  // What a failed call says is for developers.
  const message = failure instanceof HttpError ? '' : (failure as Error).message;
  showToast({ message: message || getGenericErrorText(store.getState().auth.language) });
};
