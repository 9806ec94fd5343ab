import { createContext, type ReactNode, use } from 'react';
import type { Animated } from 'react-native';

import type { Price } from '#/core/format';
import type { GroupedProduct, RelatedProduct } from '#/core/records/catalogue';
import type { Observable } from '#/platform/observable';

import type { Service } from './installation/services';
import type { CarpetDimensions } from './madeToMeasure/carpet/carpetSize';
import type { ProductWithFields, CustomSize } from './records';

/** The state and actions that the sections and bars of the product page share. */
export interface ProductPage extends ProductWithFields {
  /** The image of the tapped tile, which is already cached. */
  defaultPdpImg?: string;

  /** The current variant, or the one that is loading. */
  selectedVariantId: string | null;
  /** Switches to another colour or size. */
  changeVariant: (variant: Pick<RelatedProduct, '_id'>) => void;

  /** The selected quantity. Defaults to the quantity in the cart. */
  productCount: number;
  setProductCount: (count: number) => void;
  /** The items of a set, with their selected quantities. */
  groupProductsListData: GroupedProduct[];
  setGroupProductsListData: (items: GroupedProduct[]) => void;
  /** The selected services, such as installation. Defaults to those in the cart. */
  services: Service[];
  setServices: (services: Service[]) => void;
  /**
   * The SKUs of the services. Undefined if none are selected: a line item then keeps its current
   * ones.
   */
  options?: string[];
  carpetDimensions: CarpetDimensions;
  setCarpetDimensions: (dimensions: CarpetDimensions) => void;
  /** Undefined for standard sizes, and while the customer’s measurements are missing or invalid. */
  customSize?: CustomSize;
  /** The total of the current selection, including services. */
  price: Price;

  /** Adds the selected quantity or custom size, or updates the line item. */
  handleAddToCart: () => void;
  /** Adds the selected items of a set. */
  addGroupToTheCart: () => void;
  isAddToCartLoaderVisible: boolean;

  /** The scroll offset, for animations. */
  scrollA: Animated.Value;
  /** Scrolls to a section by its key and focuses it. */
  scrollToSection: (key: string) => void;
  /** The section to focus after scrolling, until it has the focus. */
  focusTarget: Observable<string | undefined>;
}

export const ProductPageContext = createContext<ProductPage | null>(null);

export function useProductPage(): ProductPage {
  const page = use(ProductPageContext);
  if (!page) throw new Error('useProductPage must be used inside a ProductPageContext');
  return page;
}

export interface Section {
  render: (page: ProductPage, key: string) => ReactNode;
  /** Omit if the section hides itself when it has no content. */
  isShown?: (productData: ProductWithFields) => boolean;
}
