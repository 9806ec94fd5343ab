import { createContext, type ReactNode, use } from 'react';
import type { Animated } from 'react-native';

import type { Price } from '#/core/format';
import type { GroupedProduct, RelatedProduct } from '#/core/records/catalogue';
import type { Observable } from '#/platform/observable';

import type { Service } from './installation/services';
import type { CarpetDimensions } from './madeToMeasure/carpet/carpetSize';
import type { ProductWithFields, CustomSize } from './records';

/** What the sections and bars of a product's page share. */
export interface ProductPage extends ProductWithFields {
  /** The picture of the tapped tile, which the device already has. */
  defaultPdpImg?: string;

  /** The variant to show as chosen: the product itself, or the one that is on its way. */
  selectedVariantId: string | null;
  /** Shows another colour or size in place of this one. */
  changeVariant: (variant: Pick<RelatedProduct, '_id'>) => void;

  /** How many the shopper wants: at first as many as are in the cart. */
  productCount: number;
  setProductCount: (count: number) => void;
  /** The pieces of a product that is sold in pieces, with the quantities that the shopper wants. */
  groupProductsListData: GroupedProduct[];
  setGroupProductsListData: (pieces: GroupedProduct[]) => void;
  /** What is done to the product for the shopper, such as installing it: at first as in the cart. */
  services: Service[];
  setServices: (services: Service[]) => void;
  /** The same for the cart, by SKU. Missing while there is no choice: a line then keeps what it has. */
  options?: string[];
  carpetDimensions: CarpetDimensions;
  setCarpetDimensions: (sides: CarpetDimensions) => void;
  /** Missing while the shopper's measures cannot be had, and for what is not cut to size. */
  customSize?: CustomSize;
  /** Of all that is chosen, with its services. */
  price: Price;

  /** Puts as many into the cart as the shopper wants, or one of the shopper's own size. */
  handleAddToCart: () => void;
  /** Puts the wanted pieces into the cart, one after the other. */
  addGroupToTheCart: () => void;
  isAddToCartLoaderVisible: boolean;

  /** How far the page was scrolled, for what moves with it. */
  scrollA: Animated.Value;
  /** Goes to another section by its key. */
  scrollToSection: (key: string) => void;
  /** The section that the shopper was led to, until it has the focus. */
  focusTarget: Observable<string | undefined>;
}

export const ProductPageContext = createContext<ProductPage | null>(null);

export function useProductPage(): ProductPage {
  const page = use(ProductPageContext);
  if (!page) throw new Error('Sections of the product page stand inside of it');
  return page;
}

/** A part of the page with a place in its settings. */
export interface Section {
  render: (page: ProductPage, key: string) => ReactNode;
  /** Left out where the section knows by itself when it has nothing to show. */
  isShown?: (known: ProductWithFields) => boolean;
}
