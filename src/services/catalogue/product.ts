import { getGenericErrorText } from '#/core/constants/errors';
import { catalogueGraphql, type VariablesOf } from '#/core/graphql';
import { deliveryEstimate, productDetail } from '#/core/records/catalogue';
import { logError, showToast } from '#/core/report';
import { store } from '#/core/store';

import { CatalogGraphqlClient, CatalogUploadGraphqlClient } from '../clients/catalogue';
import { getServiceMessage, RejectedError, logErrorAs, toResult } from '../clients/result';
import { hideTechnicalError } from '../clients/technicalErrors';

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

/**
 * Finds a product by ID or URL key, with the attributes listed in `fields`. Null if there is none.
 * Errors are shown, unless `isSilent`.
 */
export const getProductDetailForMobile = (
  variables: VariablesOf<typeof GET_PRODUCT_DETAIL_FOR_MOBILE>,
  isSilent = false,
) =>
  toResult(
    async () => {
      const document = GET_PRODUCT_DETAIL_FOR_MOBILE;
      const response = await CatalogGraphqlClient.request(document, variables);
      return response.getProductDetailForMobile;
    },
    (isSilent ? logErrorAs : logAndShowError)('GET_PRODUCT_DETAIL_FOR_MOBILE', { variables }),
  );

const GET_DELIVERY_TIME = catalogueGraphql(
  `query ($loc: locInput) {
    getDeliveryTime(loc: $loc) { ...deliveryEstimate }
  }`,
  [deliveryEstimate],
);

/** Delivery times depend on the seller, so there’s no estimate without one. */
export const getProductDeliveryTime = (
  loc: NonNullable<VariablesOf<typeof GET_DELIVERY_TIME>['loc']>,
) =>
  toResult(async () => {
    if (!loc.sellerId) throw new RejectedError();
    const response = await CatalogGraphqlClient.request(GET_DELIVERY_TIME, { loc });
    return response.getDeliveryTime;
  }, logError);

const ADD_RATING_REVIEW = catalogueGraphql(`
  mutation ADD_RATING_REVIEW($ratingReview: RatingReviewInput) {
    addRatingReview(ratingReview: $ratingReview)
  }
`);

/** Photos are uploaded as `DeviceFile`s in `media[].file`. */
export const createProductReview = (variables: VariablesOf<typeof ADD_RATING_REVIEW>) =>
  toResult(
    async () => {
      const response = await CatalogUploadGraphqlClient.request(ADD_RATING_REVIEW, variables);
      return response.addRatingReview;
    },
    logAndShowError('ADD_RATING_REVIEW', { variables }),
  );

const logAndShowError = (operation: string, params: object) => (failure: unknown) => {
  logErrorAs(operation, params)(failure);
  const message = hideTechnicalError(getServiceMessage(failure));
  showToast({ message: message || getGenericErrorText(store.getState().auth.language) });
};
