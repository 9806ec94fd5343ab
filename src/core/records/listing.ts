import { listingGraphql, type ResultOf } from '#/core/graphql';

import type { LocalizedText } from './localizedText';

const productListItem = listingGraphql(`
  fragment productListItem on ListProduct @_unmask {
    id
    sku
    type_id
    images { value }
    pBadge { txt }
    defaultPrice { currency specialPrice }
    selectedPrice { currency specialPrice isFlashSale }
    fields {
      name
      color
      categories
      sale_badge
      market_badge
      feature_badge
      discount_badge
      categoryLevel1
      categoryLevel2
      categoryLevel3
      installation_type
      brand
      url_key
      material
      country_of_manufacture
      warranty
      customized_uom
      uom
      customized_category
    }
    relatedProducts { _id image }
    relatedProductVariantType
    relatedProductCount
    ads { campaignId targetId sellerId bidAmount }
    msg { d t bg br c }
  }
`);

/** One page of a product list. Facets are only included on request. */
export const productList = listingGraphql(
  `
  fragment productList on ProductList @_unmask {
    totalPages
    totalProducts
    meta
    facets {
      facet
      facetLabel
      type
      slider { min max selectedMin selectedMax }
      ranges { lte gte title selected }
      values { title count selected image }
    }
    blocks {
      rowType
      rowId
      hasMoreOptions
      hasPBadge
      bannerLink
      columns {
        type
        product { ...productListItem }
      }
    }
  }
`,
  [productListItem],
);

export type ProductList = ResultOf<typeof productList>;
export type PlpBlock = NonNullable<ProductList['blocks']>[number];
export type PlpFacet = NonNullable<ProductList['facets']>[number];
export type ProductListItem = ResultOf<typeof productListItem>;

/** A tap on a sponsored product. */
export type AdClick = NonNullable<ProductListItem['ads']> & {
  sku: string;
  /** Time of the tap, as an ISO date. */
  cAt: string;
};

/** Title, banners and other details of a product list. */
export interface PlpMetaData {
  en_title?: string;
  ar_title?: string;
  categoryId?: string;
  /** "Landscape", or else images are square. */
  image_orientation?: string;
  /** By country, then by language. */
  plp_banner?: { bannerLink?: Record<string, Record<string, PlpBanner>> };
  top_categories?: { target?: string; title?: LocalizedText; bannerLink?: string }[];
  /** "Yes" for a flash sale. */
  is_flashsale?: string;
  flash_sale_starts?: string;
  flash_sale_ends?: string;
  /** Server timings. */
  et?: number;
  rt?: number;
  tt?: number;
}

export interface PlpBanner {
  imageLink?: string;
  height?: number | string;
  targetLink?: string;
  targetLinkNew?: string;
  targetMode?: string;
}

/** A filter by facet code. "id" selects specific products. */
export type PlpFilter = Record<string, { in: string[] } | PlpRange>;

export interface PlpRange {
  min?: number | string | null;
  max?: number | string | null;
  type: 'range';
}

export interface Sort {
  key: string;
  order: string;
}

export const searchSuggestion = listingGraphql(`
  fragment searchSuggestion on Suggestion @_unmask {
    text
    category
    level
    subCategories
  }
`);

export type SearchSuggestion = ResultOf<typeof searchSuggestion>;

/** Shortcuts to the subcategories of a suggested category. */
export interface SubCategories {
  heading_en?: string;
  heading_ar?: string;
  /** The link parameter that selects a subcategory. */
  filter_Att?: string;
  divecategories?: {
    svgPath?: string;
    text?: string;
    name?: string;
    name_en?: string;
    name_ar?: string;
    filterValue?: string;
  }[];
}
