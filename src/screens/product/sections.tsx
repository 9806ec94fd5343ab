import type { ReactNode } from 'react';
import { View } from 'react-native';

import {
  CUSTOMIZE_MATTRESS,
  FREE_INSTALLATION,
  GRASS_CARPET_PRODUCT_FEATURES_MOBILE,
  GRASS_CARPET_SURFACE_CALCULATOR,
  PDP_INSTALLATION_OPTIONS,
  PDP_MORE_OPTIONS,
  PDP_MORE_OPTIONS_2,
  PDP_PRICE_AND_QUANTITY,
  PRODUCT_IMAGES,
  PRODUCT_NAME_PDP,
  SALE_WIDGET_PDP,
  SURFACE_CALCULATOR_MOBILE,
} from '#/core/constants/componentKeys';
import { store } from '#/core/store';
import { setCurrentPdpImageContainerHeight } from '#/core/store/pdp';

import { ProductPriceAndUpdateQty } from './buy/ProductPriceAndUpdateQty';
import { VariantChooser } from './buy/VariantChooser';
import { ProductImageList } from './gallery/ProductImageList';
import { isSoldByMeasure } from './kinds';
import { GeneralLabel, GeneralTag } from './labels';
import {
  GrassCarpetFeatures,
  GrassCarpetSurfaceCalculator,
  InstallationSection,
  MattressCalculator,
  SurfaceCalculator,
} from './laterSections';
import { isCutCarpet, isGrassCarpet } from './madeToMeasure/carpet/carpetSize';
import type { ProductPage } from './page';
import type { KnownProduct } from './records';

interface Section {
  draw: (page: ProductPage) => ReactNode;
  /** Left out where the section knows by itself when it has nothing to show. */
  isShown?: (known: KnownProduct) => boolean;
}

/**
 * The sections by their keys in the screen settings, which also give their order. One that usually
 * stands below the first screenful is one of the `laterSections`.
 */
const sections: Partial<Record<string, Section>> = {
  [PRODUCT_IMAGES]: {
    draw: () => (
      <View onLayout={({ nativeEvent }) => keepGalleryHeight(nativeEvent.layout.height)}>
        <ProductImageList />
      </View>
    ),
  },
  [PRODUCT_NAME_PDP]: { draw: ({ product }) => <GeneralLabel label={product.name} /> },
  [PDP_PRICE_AND_QUANTITY]: {
    isShown: (known) =>
      !isGroup(known) && !(isOnFlashSale(known) && isShown(SALE_WIDGET_PDP, known)),
    draw: () => <ProductPriceAndUpdateQty />,
  },
  [FREE_INSTALLATION]: {
    isShown: ({ otherProductFields }) =>
      ['Free Installation', 'تركيب مجاني'].includes(otherProductFields.installation_type ?? ''),
    draw: ({ otherProductFields }) => <GeneralTag label={otherProductFields.installation_type} />,
  },
  [PDP_MORE_OPTIONS]: {
    isShown: hasVariantsToChoose,
    draw: () => <VariantChooser name={PDP_MORE_OPTIONS} />,
  },
  [PDP_MORE_OPTIONS_2]: {
    isShown: hasVariantsToChoose,
    draw: () => <VariantChooser name={PDP_MORE_OPTIONS_2} />,
  },
  [CUSTOMIZE_MATTRESS]: {
    isShown: ({ otherProductFields }) => otherProductFields.customized_category === 'mattress',
    draw: () => <MattressCalculator />,
  },
  [GRASS_CARPET_SURFACE_CALCULATOR]: {
    isShown: isCutCarpet,
    draw: () => <GrassCarpetSurfaceCalculator />,
  },
  [GRASS_CARPET_PRODUCT_FEATURES_MOBILE]: {
    isShown: isGrassCarpet,
    draw: () => <GrassCarpetFeatures />,
  },
  [SURFACE_CALCULATOR_MOBILE]: {
    isShown: ({ otherProductFields }) =>
      otherProductFields.customized_uom === true &&
      otherProductFields.customized_category === 'tiles',
    draw: () => <SurfaceCalculator />,
  },
  // The calculator of a grass carpet has them itself.
  [PDP_INSTALLATION_OPTIONS]: {
    isShown: (known) => Boolean(known.product.installationOptions) && !isGrassCarpet(known),
    draw: () => <InstallationSection />,
  },
};

function isShown(key: string, known: KnownProduct): boolean {
  const section = sections[key];
  return Boolean(section && (section.isShown?.(known) ?? true));
}

/** The sections that have their place on this product's page. */
export const sectionsOf = (known: KnownProduct, order = Object.keys(sections)) =>
  [...new Set(order)].filter((key) => isShown(key, known));

export const drawSection = (key: string, page: ProductPage) => sections[key]?.draw(page);

const isGroup = ({ product }: KnownProduct) => Boolean(product.groupedProducts?.length);

const isOnFlashSale = ({ product }: KnownProduct) => Boolean(product.selectedPrice?.isFlashSale);

function hasVariantsToChoose(known: KnownProduct) {
  return !(isSoldByMeasure(known.otherProductFields) && isGroup(known));
}

/** The header changes where the pictures end. */
const keepGalleryHeight = (height: number) =>
  store.dispatch(setCurrentPdpImageContainerHeight(height));
