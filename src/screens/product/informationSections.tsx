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
import { lazyOnIdle } from './lazyOnIdle';
import type { Section } from './page';
import type { ProductWithFields } from './records';
import { ReviewHeader } from './reviews/ReviewHeader';

type Information = Omit<typeof import('./information'), 'IndividualReview'>;

/** These sections share a chunk, as most products show most of them. */
function lazySection(name: keyof Information) {
  const LazySection = lazyOnIdle(() => import('./information').then((chunk) => chunk[name]));
  return () => <LazySection />;
}

export const informationSections: Partial<Record<string, Section>> = {
  [REVIEW_HEADER]: { isShown: isRated, render: () => <ReviewHeader /> },
  [PDP_MESSAGE_STRIP]: {
    isShown: ({ product }) => Boolean(product.coreFields?.msg?.length),
    render: lazySection('ExtraInfoStrip'),
  },
  [PDP_EXPRESS_DELIVERY_MOBILE]: {
    isShown: (productData) => isSoldByPiece(productData) && store.getState().auth.country === 'ae',
    render: lazySection('ExpressDelivery'),
  },
  [SCREEN_NAME_STORE_INVENTORY]: {
    isShown: ({ product }) => Boolean(product.storeInventory?.some(({ inStock }) => inStock)),
    render: lazySection('PdpInStore'),
  },
  [PDP_CLICK_AND_COLLECT_STRIP]: {
    isShown: (productData) =>
      isSoldByPiece(productData) && Boolean(productData.otherProductFields.allow_click_and_collect),
    render: lazySection('ClickAndCollectStrip'),
  },
  [PDP_USP]: { isShown: isSoldByPiece, render: lazySection('ProductOptionsDetails') },
  [SOLD_BY]: {
    isShown: ({ product }) => Boolean(product.coreFields?.supplierInfo?.name),
    render: lazySection('SoldBy'),
  },
  [ORDER_RESOLUTION]: {
    isShown: ({ product }) => Boolean(product.coreFields?.customizedMsg),
    render: lazySection('OrderResolution'),
  },
  [SELF_INSTALLATION]: { render: lazySection('SelfInstallation') },
  [PDP_PROMOTION_BANNER]: { render: lazySection('PromotionBanner') },
  [PDP_PRODUCT_FEATURES_DESCRIPTION]: { render: lazySection('ProductAttributes') },
  [PDP_3D_COMPONENT]: { render: lazySection('ARModel') },
  [A1_COMPONENT]: { render: lazySection('A1Component') },
  [PRODUCT_WARNING_PDP]: { render: lazySection('ProductWarning') },
  [GLOBAL_OFFER_BANNER]: { render: lazySection('GlobalOffersBanner') },
  [PDP_VIDEO_CALL_STRIP]: { render: lazySection('VideoCallStrip') },
  [PDP_BULK_ORDERS_STRIP]: { render: lazySection('BulkOrder') },
  [REVIEW_DETAILS]: { isShown: isRated, render: lazySection('ReviewDetails') },
};

function isRated({ product }: ProductWithFields) {
  return Number(product.ratingReview?.ratingAverage) > 0;
}
