import { View } from 'react-native';

import {
  BUY_FAMILY,
  BUY_TOGETHER,
  CUSTOMIZE_MATTRESS,
  FREE_INSTALLATION,
  GRASS_CARPET_PRODUCT_FEATURES_MOBILE,
  GRASS_CARPET_SURFACE_CALCULATOR,
  GROUPED_PRODUCTS,
  MAKE_A_SET,
  PAYABLE_OPTIONS,
  PDP_INSTALLATION_OPTIONS,
  PDP_MORE_OPTIONS,
  PDP_MORE_OPTIONS_2,
  PDP_PRICE_AND_QUANTITY,
  PRODUCT_IMAGES,
  PRODUCT_NAME_PDP,
  RECENTLY_VIEWED_ITEMS,
  RECOMMENDATION_WIDGET_CUSTOMER_ALSO_BOUGHTED,
  RECOMMENDATION_WIDGET_OFTEN_BROUGHT_TOGETHER,
  RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS,
  RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS_FROM_SELLER,
  RECOMMENDATION_WIDGET_YOU_MAY_ALSO_LIKE,
  REVIEW_DETAILS,
  SALE_WIDGET_PDP,
  SURFACE_CALCULATOR_MOBILE,
} from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import type { ProductReview } from '#/core/records/catalogue';
import { readConfig } from '#/core/settings';
import { store } from '#/core/store';
import { setCurrentPdpImageContainerHeight } from '#/core/store/pdp';

import { ProductPriceAndUpdateQty } from './buy/ProductPriceAndUpdateQty';
import { VariantSelect } from './buy/VariantSelect';
import { ProductImageList } from './gallery/ProductImageList';
import { informationSections } from './informationSections';
import { isSoldByPiece } from './productTypes';
import { GeneralLabel, GeneralTag } from './labels';
import {
  BuyTogether,
  Collection,
  GrassCarpetFeatures,
  GrassCarpetSurfaceCalculator,
  GroupProductsList,
  IndividualReview,
  InstallationSection,
  MakeASet,
  MattressCalculator,
  PayableOptions,
  Recommendations,
  SurfaceCalculator,
} from './lazySections';
import { isCustomCarpet, isGrassCarpet } from './madeToMeasure/carpet/carpetSize';
import type { ProductPage, Section } from './page';
import type { ProductWithFields } from './records';
import { hasSaleWidget, isOnFlashSale, SaleWidgetPdp } from './sale/SaleWidgetPdp';

/**
 * Recommendations send requests and report ad impressions, so they aren’t rendered before the full
 * product has loaded.
 */
const hasLoaded = ({ isFullyLoaded }: ProductWithFields) => isFullyLoaded !== false;

const productRow: Section = {
  isShown: hasLoaded,
  render: ({ product }, key) => (
    <Recommendations key={product._id} variant={key} productId={product._id ?? ''} />
  ),
};

/** Tiles without the hint about other colours and sizes. */
const plainProductRow: Section = {
  isShown: hasLoaded,
  render: ({ product }, key) => (
    <Recommendations
      key={product._id}
      variant={key}
      productId={product._id ?? ''}
      disableRelatedProductVariant
    />
  ),
};

/**
 * The sections by their key in the screen settings, which also set their order. Import those that
 * are usually below the fold from `lazySections`.
 */
const sections: Partial<Record<string, Section>> = {
  [PRODUCT_IMAGES]: {
    render: () => (
      <View onLayout={({ nativeEvent }) => saveGalleryHeight(nativeEvent.layout.height)}>
        <ProductImageList />
      </View>
    ),
  },
  [PRODUCT_NAME_PDP]: { render: ({ product }) => <GeneralLabel label={product.name} /> },
  [PDP_PRICE_AND_QUANTITY]: {
    isShown: (productData) => !isGroup(productData) && !isOnFlashSale(productData),
    render: () => <ProductPriceAndUpdateQty />,
  },
  [SALE_WIDGET_PDP]: { isShown: hasSaleWidget, render: () => <SaleWidgetPdp /> },
  [FREE_INSTALLATION]: {
    isShown: ({ otherProductFields }) =>
      ['Free Installation', 'تركيب مجاني'].includes(otherProductFields.installation_type ?? ''),
    render: ({ otherProductFields }) => <GeneralTag label={otherProductFields.installation_type} />,
  },
  [PDP_MORE_OPTIONS]: {
    isShown: canChooseVariant,
    render: () => <VariantSelect name={PDP_MORE_OPTIONS} />,
  },
  [PDP_MORE_OPTIONS_2]: {
    isShown: canChooseVariant,
    render: () => <VariantSelect name={PDP_MORE_OPTIONS_2} />,
  },
  [CUSTOMIZE_MATTRESS]: {
    isShown: ({ otherProductFields }) => otherProductFields.customized_category === 'mattress',
    render: () => <MattressCalculator />,
  },
  [GRASS_CARPET_SURFACE_CALCULATOR]: {
    isShown: isCustomCarpet,
    render: () => <GrassCarpetSurfaceCalculator />,
  },
  [GRASS_CARPET_PRODUCT_FEATURES_MOBILE]: {
    isShown: isGrassCarpet,
    render: () => <GrassCarpetFeatures />,
  },
  [SURFACE_CALCULATOR_MOBILE]: {
    isShown: ({ otherProductFields }) =>
      otherProductFields.customized_uom === true &&
      otherProductFields.customized_category === 'tiles',
    render: () => <SurfaceCalculator />,
  },
  // Grass carpets offer installation in their calculator.
  [PDP_INSTALLATION_OPTIONS]: {
    isShown: (productData) =>
      Boolean(productData.product.installationOptions) && !isGrassCarpet(productData),
    render: () => <InstallationSection />,
  },
  [PAYABLE_OPTIONS]: { isShown: isSoldByPiece, render: () => <PayableOptions /> },
  [GROUPED_PRODUCTS]: {
    isShown: (productData) => isSoldByPiece(productData) && isGroup(productData),
    render: () => <GroupProductsList />,
  },
  [MAKE_A_SET]: { isShown: hasFamily, render: ({ product }) => <MakeASet key={product._id} /> },
  [BUY_TOGETHER]: {
    isShown: (productData) =>
      isSoldByPiece(productData) && Boolean(productData.product.buyTogether?.length),
    render: ({ product }) => <BuyTogether key={product._id} name={BUY_TOGETHER} />,
  },
  [BUY_FAMILY]: {
    isShown: hasFamily,
    render: ({ product }) =>
      hasCollectionBuilder() ? (
        <Collection key={product._id} />
      ) : (
        <BuyTogether key={product._id} name={BUY_FAMILY} />
      ),
  },
  [RECOMMENDATION_WIDGET_OFTEN_BROUGHT_TOGETHER]: productRow,
  [RECOMMENDATION_WIDGET_YOU_MAY_ALSO_LIKE]: productRow,
  [RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS]: productRow,
  [RECOMMENDATION_WIDGET_SIMILAR_PRODUCTS_FROM_SELLER]: productRow,
  [RECOMMENDATION_WIDGET_CUSTOMER_ALSO_BOUGHTED]: plainProductRow,
  [RECENTLY_VIEWED_ITEMS]: plainProductRow,
  ...informationSections,
};

function isShown(key: string, productData: ProductWithFields): boolean {
  const section = sections[key];
  return Boolean(section && (section.isShown?.(productData) ?? true));
}

export const getVisibleSections = (productData: ProductWithFields, order = Object.keys(sections)) =>
  [...new Set(order)].filter((key) => isShown(key, productData));

/** The key of a section, or a review: there may be hundreds, so each one is a list item. */
export type PageItem = string | ProductReview;

export const getPageItems = (productData: ProductWithFields, order?: string[]): PageItem[] =>
  getVisibleSections(productData, order).flatMap((key) =>
    key === REVIEW_DETAILS ? [key, ...(productData.product.ratingReview?.reviews ?? [])] : key,
  );

export function renderPageItem(item: PageItem, page: ProductPage) {
  if (typeof item === 'string') return sections[item]?.render(page, item);
  return <IndividualReview review={item} />;
}

const isGroup = ({ product }: ProductWithFields) => Boolean(product.groupedProducts?.length);

function hasFamily(productData: ProductWithFields) {
  return isSoldByPiece(productData) && Boolean(productData.product.buyFamily?.length);
}

const defaultFamilyConfig = { enableCollectionsRemoteV2: true };
const hasCollectionBuilder = () =>
  readConfig(SCREEN_NAME_PDP, BUY_FAMILY, defaultFamilyConfig).enableCollectionsRemoteV2;

function canChooseVariant(productData: ProductWithFields) {
  return isSoldByPiece(productData) || !isGroup(productData);
}

/** The header changes once the gallery has scrolled out of view. */
const saveGalleryHeight = (height: number) =>
  store.dispatch(setCurrentPdpImageContainerHeight(height));
