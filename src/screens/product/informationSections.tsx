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

import { isSoldByPiece } from './kinds';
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
} from './laterSections';
import type { Section } from './page';
import type { KnownProduct } from './records';
import { ReviewHeader } from './reviews/ReviewHeader';

/** What there is to know about a product before buying it. */
export const informationSections: Partial<Record<string, Section>> = {
  [REVIEW_HEADER]: { isShown: isRated, draw: () => <ReviewHeader /> },
  [PDP_MESSAGE_STRIP]: {
    isShown: ({ product }) => Boolean(product.coreFields?.msg?.length),
    draw: () => <ExtraInfoStrip />,
  },
  [PDP_EXPRESS_DELIVERY_MOBILE]: {
    isShown: (known) => isSoldByPiece(known) && store.getState().auth.country === 'ae',
    draw: () => <ExpressDelivery />,
  },
  [SCREEN_NAME_STORE_INVENTORY]: {
    isShown: ({ product }) => Boolean(product.storeInventory?.some(({ inStock }) => inStock)),
    draw: () => <PdpInStore />,
  },
  [PDP_CLICK_AND_COLLECT_STRIP]: {
    isShown: (known) =>
      isSoldByPiece(known) && Boolean(known.otherProductFields.allow_click_and_collect),
    draw: () => <ClickAndCollectStrip />,
  },
  [PDP_USP]: { isShown: isSoldByPiece, draw: () => <ProductOptionsDetails /> },
  [SOLD_BY]: {
    isShown: ({ product }) => Boolean(product.coreFields?.supplierInfo?.name),
    draw: () => <SoldBy />,
  },
  [ORDER_RESOLUTION]: {
    isShown: ({ product }) => Boolean(product.coreFields?.customizedMsg),
    draw: () => <OrderResolution />,
  },
  [SELF_INSTALLATION]: { draw: () => <SelfInstallation /> },
  [PDP_PROMOTION_BANNER]: { draw: () => <PromotionBanner /> },
  [PDP_PRODUCT_FEATURES_DESCRIPTION]: { draw: () => <ProductAttributes /> },
  [PDP_3D_COMPONENT]: { draw: () => <ARModel /> },
  [A1_COMPONENT]: { draw: () => <A1Component /> },
  [PRODUCT_WARNING_PDP]: { draw: () => <ProductWarning /> },
  [GLOBAL_OFFER_BANNER]: { draw: () => <GlobalOffersBanner /> },
  [PDP_VIDEO_CALL_STRIP]: { draw: () => <VideoCallStrip /> },
  [PDP_BULK_ORDERS_STRIP]: { draw: () => <BulkOrder /> },
  [REVIEW_DETAILS]: { isShown: isRated, draw: () => <ReviewDetails /> },
};

function isRated({ product }: KnownProduct) {
  return Number(product.ratingReview?.ratingAverage) > 0;
}
