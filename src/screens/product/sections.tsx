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

/** Such a row asks for its products, and the ads among them are counted: it waits for its place. */
const isPlaced = ({ isFullyLoaded }: ProductWithFields) => isFullyLoaded !== false;

const productRow: Section = {
  isShown: isPlaced,
  render: ({ product }, key) => <Recommendations variant={key} productId={product._id ?? ''} />,
};

/** Its tiles don't tell of further colours and sizes. */
const plainProductRow: Section = {
  isShown: isPlaced,
  render: ({ product }, key) => (
    <Recommendations variant={key} productId={product._id ?? ''} disableRelatedProductVariant />
  ),
};

/**
 * The sections by their keys in the screen settings, which also give their order. One that usually
 * stands below the first screenful is one of the `laterSections`.
 */
const sections: Partial<Record<string, Section>> = {
  [PRODUCT_IMAGES]: {
    render: () => (
      <View onLayout={({ nativeEvent }) => keepGalleryHeight(nativeEvent.layout.height)}>
        <ProductImageList />
      </View>
    ),
  },
  [PRODUCT_NAME_PDP]: { render: ({ product }) => <GeneralLabel label={product.name} /> },
  [PDP_PRICE_AND_QUANTITY]: {
    isShown: (known) => !isGroup(known) && !isOnFlashSale(known),
    render: () => <ProductPriceAndUpdateQty />,
  },
  [SALE_WIDGET_PDP]: { isShown: hasSaleWidget, render: () => <SaleWidgetPdp /> },
  [FREE_INSTALLATION]: {
    isShown: ({ otherProductFields }) =>
      ['Free Installation', 'تركيب مجاني'].includes(otherProductFields.installation_type ?? ''),
    render: ({ otherProductFields }) => <GeneralTag label={otherProductFields.installation_type} />,
  },
  [PDP_MORE_OPTIONS]: {
    isShown: hasVariantsToChoose,
    render: () => <VariantSelect name={PDP_MORE_OPTIONS} />,
  },
  [PDP_MORE_OPTIONS_2]: {
    isShown: hasVariantsToChoose,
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
  // The calculator of a grass carpet has them itself.
  [PDP_INSTALLATION_OPTIONS]: {
    isShown: (known) => Boolean(known.product.installationOptions) && !isGrassCarpet(known),
    render: () => <InstallationSection />,
  },
  [PAYABLE_OPTIONS]: { isShown: isSoldByPiece, render: () => <PayableOptions /> },
  [GROUPED_PRODUCTS]: {
    isShown: (known) => isSoldByPiece(known) && isGroup(known),
    render: () => <GroupProductsList />,
  },
  [MAKE_A_SET]: { isShown: hasFamily, render: ({ product }) => <MakeASet key={product._id} /> },
  [BUY_TOGETHER]: {
    isShown: (known) => isSoldByPiece(known) && Boolean(known.product.buyTogether?.length),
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

function isShown(key: string, known: ProductWithFields): boolean {
  const section = sections[key];
  return Boolean(section && (section.isShown?.(known) ?? true));
}

/** The sections that have their place on this product's page. */
export const getVisibleSections = (productData: ProductWithFields, order = Object.keys(sections)) =>
  [...new Set(order)].filter((key) => isShown(key, productData));

/** A section by its key, or one of the reviews: each is an item, as there may be hundreds. */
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

function hasFamily(known: ProductWithFields) {
  return isSoldByPiece(known) && Boolean(known.product.buyFamily?.length);
}

const familySwitches = { enableCollectionsRemoteV2: true };
const hasCollectionBuilder = () =>
  readConfig(SCREEN_NAME_PDP, BUY_FAMILY, familySwitches).enableCollectionsRemoteV2;

function hasVariantsToChoose(known: ProductWithFields) {
  return isSoldByPiece(known) || !isGroup(known);
}

/** The header changes where the pictures end. */
const keepGalleryHeight = (height: number) =>
  store.dispatch(setCurrentPdpImageContainerHeight(height));
