/*
 * Resolves product lists, search suggestions and trending searches for the `listing` GraphQL
 * service. A list request is first bound to its store's locale, then `listProducts` returns the
 * whole matching list, and only afterwards is one page cut out, grouped into rows and possibly
 * given a banner. Totals, metadata and facets therefore describe the whole list, not the page. The
 * helpers below translate shop data into the field names of the schema and mostly pick one
 * language from the context.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/listing';

import { bannerPath } from '../../data/banners';
import type { CatalogueProduct } from '../../data/products';
import { categories } from '../../data/categories';
import type { CategoryPath } from '../../data/categories';
import { withLocale, protocolRelativeUrl } from '../../http/requestContext';
import type { RequestContext } from '../../http/requestContext';
import { graphqlService } from '../../http/graphql';
import type { SchemaType } from '../../http/graphql';
import type { Facet, Filter } from '../../shop/catalogue/facets';
import { listProducts } from '../../shop/catalogue/lists';
import { suggest, trending } from '../../shop/catalogue/suggestions';
import type { Suggestion } from '../../shop/catalogue/suggestions';
import type { Text } from '../../shop/types';
import { metaOf } from './meta';
import { toListProduct } from './product';

/**
 * Optional fields can be absent or an explicit null, so the resolver supplies defaults with `??`,
 * which covers both.
 */
interface ListInput {
  categoryId?: string | null;
  store: { country?: string | null; language?: string | null };
  showFacets?: boolean | null;
  pageSize?: number | null;
  pageOffset?: number | null;
  filters?: (Filter | null)[] | null;
  sort?: { key?: string | null; order?: string | null } | null;
  query?: string | null;
  numColumns?: number | null;
  productId?: string | null;
  type?: string | null;
  recommendationId?: string | null;
}

export const listingService = graphqlService<Types>('listing', {
  Query: {
    list(input: ListInput, requestContext) {
      // Everything below must use this context and not `requestContext`, because prices, texts and
      // links depend on the country and language of the requested store.
      const context = withLocale(requestContext, input.store);
      // Either the type or a recommendation ID is enough to switch to recommendations. `productId`
      // then names the product they are based on.
      const isRecommendation = input.type === 'recommendation' || Boolean(input.recommendationId);
      const list = listProducts(context.shop, {
        country: context.country,
        category: input.categoryId,
        text: input.query,
        filters: (input.filters ?? []).filter((each) => each !== null),
        sort: input.sort,
        recommendation: isRecommendation
          ? { id: input.recommendationId ?? '', sku: input.productId }
          : undefined,
      });
      // Sizes are clamped to 0 to 100: 500 becomes 100, -5 becomes 0 and a missing size 20. Zero
      // is a valid request for totals and facets without products.
      const pageSize = Math.min(100, Math.max(0, input.pageSize ?? 20));
      // `pageOffset` counts pages, not products: offset 2 with size 8 takes the products 16 to 23.
      // A page past the end is an empty slice.
      const page = Math.max(0, input.pageOffset ?? 0);
      const products = list.products.slice(page * pageSize, (page + 1) * pageSize);

      // The page count falls back to a size of 20 when `pageSize` is 0, which avoids a division by
      // zero: 45 products then make 3 pages. `facets()` is called only on request.
      return {
        totalProducts: list.products.length,
        totalPages: Math.ceil(list.products.length / (pageSize || 20)),
        meta: metaOf(list, input.categoryId, context),
        facets: input.showFacets ? list.facets().map((facet) => toFacet(facet, context)) : [],
        blocks: withOffer(
          toRows(products, Math.max(1, input.numColumns ?? 2), page, context),
          input.type === 'plp' && page === 0,
          context,
        ),
      };
    },

    autosuggest(
      input: { query?: string | null; country: string; language: string },
      requestContext,
    ) {
      const context = withLocale(requestContext, input);
      return suggest(context.shop, input.query ?? '').map((each) => toSuggestion(each, context));
    },

    // Needs no request context. Any language other than `ar` gets the English terms.
    trendingsearch: ({ language }: { language: string }) =>
      trending[language === 'ar' ? 'ar' : 'en'].map((searchTerm) => ({ searchTerm })),
  },
});

/**
 * Splits one page of products into grid rows. `columns` must be at least 1, which the caller
 * ensures, because the loop would never advance with 0.
 */
function toRows(
  products: CatalogueProduct[],
  columns: number,
  page: number,
  context: RequestContext,
) {
  const rows: SchemaType<Types, 'Block'>[] = [];
  // Five products in two columns start rows at 0, 2 and 4, and the last row holds a single
  // product.
  for (let start = 0; start < products.length; start += columns) {
    const items = products
      .slice(start, start + columns)
      .map((product) => toListProduct(product, context));
    // `start` begins at 0 again on each page, so the page number in `rowId` keeps the rows of
    // different pages apart, e.g. `0-2` and `1-2`. `relatedProductCount` is taken before the
    // product's own SKU is filtered out, which is why only counts above 1 mean more options.
    rows.push({
      rowType: 'column-grid',
      rowId: `${page}-${start}`,
      hasMoreOptions: items.some(({ relatedProductCount }) => (relatedProductCount ?? 0) > 1),
      hasPBadge: items.some(({ pBadge }) => pBadge),
      columns: items.map((product) => ({ type: 'product', product })),
    });
  }
  return rows;
}

/** Inserts a coupon banner after the third row of a long list. */
function withOffer(
  rows: SchemaType<Types, 'Block'>[],
  isFirstPage: boolean,
  context: RequestContext,
) {
  // The caller passes true only for the first page of type `plp`. With two columns, 11 products
  // fill six rows and get the banner, but 10 products make five rows and don't.
  if (!isFirstPage || rows.length < 6) return rows;
  const bannerLink = protocolRelativeUrl(
    context,
    bannerPath('coupon-welcome', 'wide', context.language),
  );
  // `toSpliced` returns a copy, so the `rows` array passed in stays unchanged.
  return rows.toSpliced(3, 0, { rowType: 'horizontal-banner', rowId: 'offer', bannerLink });
}

/**
 * Reduces the bilingual labels of a facet to the request's language and renames the range limits
 * to `gte` and `lte`. Facets without ranges or values leave those fields undefined.
 */
function toFacet(
  { code, label, kind, values, slider, ranges }: Facet,
  { language }: RequestContext,
) {
  return {
    facet: code,
    facetLabel: label[language],
    type: kind,
    slider,
    ranges: ranges?.map(({ title, from, to, selected }) => ({
      title: title[language],
      gte: from,
      lte: to,
      selected,
    })),
    values: values?.map(({ title, ...value }) => ({ ...value, title: title[language] })),
  };
}

/**
 * `text` follows the request's language, but the headings are sent in both. The level is the depth
 * of the path: `furniture/living-room/sofas` is 3. `within.by` decides whether the entries below
 * are subcategories with icons or colours with filter values.
 */
function toSuggestion({ category, name, within }: Suggestion, { language }: RequestContext) {
  return {
    text: name[language],
    category,
    level: category.split('/').length,
    subCategories: {
      heading_en: `Explore ${name.en}`,
      heading_ar: `تصفح ${name.ar}`,
      filter_Att: `ft_${within.by}`,
      divecategories:
        within.by === 'category'
          ? within.categories.map((each) => ({
              svgPath: `SearchSvg/${icons[each] ?? ''}`,
              text: categories[each].en,
              ...namesOf(categories[each]),
            }))
          : within.colours.map((colour) => ({ filterValue: colour.en, ...namesOf(colour) })),
    },
  };
}

/**
 * `name` repeats the English text. Category and colour entries share these three fields.
 */
const namesOf = ({ en, ar }: Text) => ({ name: en, name_en: en, name_ar: ar });

/** Category icons that are bundled with the app. */
const icons: Partial<Record<CategoryPath, string>> = {
  'furniture/living-room/sofas': '3seater_Sofa.svg',
  'furniture/living-room/armchairs': 'Recliners.svg',
  'furniture/living-room/ottomans': 'Ottomans & Benches.svg',
  'furniture/living-room/tables': 'coffee_tables.svg',
  'furniture/living-room/tv-units': 'TV Media Units.svg',
  'furniture/bedroom/beds': 'Beds.svg',
  'furniture/bedroom/bedside-tables': 'bedside_tables.svg',
  'furniture/bedroom/wardrobes': 'swing_wardrobes.svg',
  'furniture/bedroom/dressing-tables': 'Dressing Mirrors.svg',
  'furniture/dining/tables': 'Dining Table.svg',
  'furniture/dining/chairs': 'Dining Chairs.svg',
  'furniture/dining/sets': 'Dining Set.svg',
  'furniture/office/desks': 'Office Desks.svg',
  'furniture/office/chairs': 'office_chairs.svg',
  'furniture/office/bookshelves': 'Book Cases.svg',
  'outdoor/furniture/sets': 'Outdoor Sofa Sets.svg',
  'mattresses/mattresses/spring': 'King Mattress.svg',
};
