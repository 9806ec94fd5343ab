import { createContext, use } from 'react';
import type { Animated } from 'react-native';

import type {
  GroupedProduct,
  ProductDetail,
  RelatedProduct,
  SetMemberProduct,
} from '#/core/records/catalogue';

import type { MattressSize, OtherProductFields, ProductSummery } from './records';

/** What the sections and bars of a product's page share. */
export interface ProductPage {
  /** Until the whole record has come it holds what the tapped tile knew, and nothing else. */
  product: ProductDetail;
  otherProductFields: OtherProductFields;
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
  productSummery: ProductSummery | null;
  /** Takes the new choices in place of all former ones. */
  setProductSummery: (choices: ProductSummery | null) => void;

  /** Puts as many into the cart as the shopper wants, or one mattress of this size. */
  handleAddToCart: (size?: MattressSize) => void;
  /** Puts the wanted pieces into the cart, one after the other. */
  addGroupToTheCart: () => void;
  isAddToCartLoaderVisible: boolean;
  /** Puts the product and the members of its set into the cart, as many of each as `qty` tells. */
  addSetToTheCart: (members: SetMemberProduct[]) => void;
  addAsSetLoader: boolean;

  /** How far the page was scrolled, for what moves with it. */
  scrollA: Animated.Value;
  /** Goes to another section by its key. */
  scrollToSection: (key: string) => void;
}

export const ProductPageContext = createContext<ProductPage | null>(null);

export function useProductPage(): ProductPage {
  const page = use(ProductPageContext);
  if (!page) throw new Error('Sections of the product page stand inside of it');
  return page;
}
