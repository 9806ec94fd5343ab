import {
  A1_COMPONENT,
  GLOBAL_OFFER_BANNER,
  ORDER_RESOLUTION,
  PDP_3D_COMPONENT,
  PDP_BULK_ORDERS_STRIP,
  PDP_CLICK_AND_COLLECT_STRIP,
  PDP_EXPRESS_DELIVERY_MOBILE,
  PDP_MESSAGE_STRIP,
  PDP_PRODUCT_FEATURES_DESCRIPTION,
  PDP_PROMOTION_BANNER,
  PDP_USP,
  PDP_VIDEO_CALL_STRIP,
  PRODUCT_WARNING_PDP,
  REVIEW_DETAILS,
  REVIEW_HEADER,
  SELF_INSTALLATION,
  SOLD_BY,
} from '#/core/constants/componentKeys';
import { SCREEN_NAME_STORE_INVENTORY } from '#/core/constants/screens';
import { store } from '#/core/store';

import { isSoldByPiece } from './productTypes';
import {
  A1Component,
  ARModel,
  BulkOrder,
  ClickAndCollectStrip,
  ExpressDelivery,
  ExtraInfoStrip,
  GlobalOffersBanner,
  OrderResolution,
  PdpInStore,
  ProductAttributes,
  ProductOptionsDetails,
  ProductWarning,
  PromotionBanner,
  ReviewDetails,
  SelfInstallation,
  SoldBy,
  VideoCallStrip,
} from './lazySections';
import type { Section } from './page';
import type { ProductWithFields } from './records';
import { ReviewHeader } from './reviews/ReviewHeader';

export const informationSections: Partial<Record<string, Section>> = {
  [REVIEW_HEADER]: { isShown: isRated, render: () => <ReviewHeader /> },
  [PDP_MESSAGE_STRIP]: {
    isShown: ({ product }) => Boolean(product.coreFields?.msg?.length),
    render: () => <ExtraInfoStrip />,
  },
  [PDP_EXPRESS_DELIVERY_MOBILE]: {
    isShown: (productData) => isSoldByPiece(productData) && store.getState().auth.country === 'ae',
    render: () => <ExpressDelivery />,
  },
  [SCREEN_NAME_STORE_INVENTORY]: {
    isShown: ({ product }) => Boolean(product.storeInventory?.some(({ inStock }) => inStock)),
    render: () => <PdpInStore />,
  },
  [PDP_CLICK_AND_COLLECT_STRIP]: {
    isShown: (productData) =>
      isSoldByPiece(productData) && Boolean(productData.otherProductFields.allow_click_and_collect),
    render: () => <ClickAndCollectStrip />,
  },
  [PDP_USP]: { isShown: isSoldByPiece, render: () => <ProductOptionsDetails /> },
  [SOLD_BY]: {
    isShown: ({ product }) => Boolean(product.coreFields?.supplierInfo?.name),
    render: () => <SoldBy />,
  },
  [ORDER_RESOLUTION]: {
    isShown: ({ product }) => Boolean(product.coreFields?.customizedMsg),
    render: () => <OrderResolution />,
  },
  [SELF_INSTALLATION]: { render: () => <SelfInstallation /> },
  [PDP_PROMOTION_BANNER]: { render: () => <PromotionBanner /> },
  [PDP_PRODUCT_FEATURES_DESCRIPTION]: { render: () => <ProductAttributes /> },
  [PDP_3D_COMPONENT]: { render: () => <ARModel /> },
  [A1_COMPONENT]: { render: () => <A1Component /> },
  [PRODUCT_WARNING_PDP]: { render: () => <ProductWarning /> },
  [GLOBAL_OFFER_BANNER]: { render: () => <GlobalOffersBanner /> },
  [PDP_VIDEO_CALL_STRIP]: { render: () => <VideoCallStrip /> },
  [PDP_BULK_ORDERS_STRIP]: { render: () => <BulkOrder /> },
  [REVIEW_DETAILS]: { isShown: isRated, render: () => <ReviewDetails /> },
};

function isRated({ product }: ProductWithFields) {
  return Number(product.ratingReview?.ratingAverage) > 0;
}
