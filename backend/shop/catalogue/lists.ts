/*
 * Turns a request for a product list into products, a title and facets. An "id" filter takes
 * precedence over a recommendation, and that over a category with an optional text search. In the
 * category case, the products pass through findCategory, search, filterProducts and sort in turn.
 * The facets are computed from the products before filtering, because facetsOf applies the filters
 * itself, differently for each facet.
 */
import { hasBadge } from '../../data/highlights';
import type { CatalogueProduct } from '../../data/products';
import { categories } from '../../data/categories';
import type { CategoryPath } from '../../data/categories';
import { text } from '../../data/text';
import type { Shop } from '../state';
import type { Country, Text } from '../types';
import { allProducts, findProduct, findSeller, stockOf } from '.';
import { discountOf, facetsOf, filterProducts } from './facets';
import type { Facet, Filter } from './facets';
import { recommend } from './recommendations';
import { search } from './search';

export interface ListRequest {
  country: Country;
  /** A category path, "seller/<id>", "brand/<name>" or one of the curated lists. */
  category?: string | null;
  text?: string | null;
  filters?: Filter[];
  sort?: { key?: string | null; order?: string | null } | null;
  recommendation?: { id: string; sku?: string | null };
}

export interface ProductList {
  title?: Text;
  products: CatalogueProduct[];
  /** Computed on demand. */
  facets(): Facet[];
}

export function listProducts(shop: Shop, request: ListRequest): ProductList {
  const { country, recommendation, filters = [] } = request;
  // With an "id" filter, the other filters, the category and the sort order are ignored. Unlisted
  // products are returned too, unknown SKUs are skipped, and an empty list of SKUs gives an empty
  // result rather than the whole catalogue.
  const skus = requestedSkus(filters);
  if (skus) {
    const products = skus.flatMap((sku) => findProduct(shop, sku) ?? []);
    return { products, facets: () => [] };
  }
  if (recommendation) {
    // The recommendations are already limited in number before they are filtered, so filters can
    // leave fewer but never bring in others. Their order is kept, whatever sort was requested.
    const products = recommend(shop, recommendation.id, recommendation.sku);
    return { products: filterProducts(products, filters, country), facets: () => [] };
  }

  const { title, products } = findCategory(shop, request.category, country);
  const matching = request.text ? search(products, request.text) : products;
  return {
    title,
    products: sort(shop, filterProducts(matching, filters, country), request),
    facets: () => facetsOf(matching, filters, country),
  };
}

/** SKUs that are requested by an "id" filter, in the given order. */
function requestedSkus(filters: Filter[]): string[] | undefined {
  const idFilter = filters.find((each) => each.id?.in);
  // The set drops repeated SKUs and keeps the first position of each. String() comes first, so
  // that 12 and "12" count as the same SKU.
  return idFilter && [...new Set(idFilter.id?.in?.map(String))];
}

const curatedLists: Record<
  string,
  { title: Text; includes(product: CatalogueProduct, country: Country): boolean }
> = {
  sale: {
    title: text('Sale', 'التخفيضات'),
    includes: (product, country) => discountOf(product, country) >= 25,
  },
  'flash-sale': {
    title: text('Flash Sale', 'تخفيضات خاطفة'),
    includes: ({ highlight }) => Boolean(highlight.flash),
  },
  'new-in': {
    title: text('New In', 'وصل حديثاً'),
    includes: ({ highlight }) => hasBadge(highlight, 'feature'),
  },
  bestsellers: {
    title: text('Bestsellers', 'الأكثر مبيعاً'),
    includes: ({ highlight }) => hasBadge(highlight, 'market'),
  },
};

/**
 * Tries the path as no category at all, a seller, a brand, a curated list and finally a category.
 * Only listed products are considered in each case.
 */
function findCategory(shop: Shop, category: string | null | undefined, country: Country) {
  const products = allProducts(shop).filter(({ isListed }) => isListed);
  // Strips slashes at both ends, so "/sale/" finds the same list as "sale".
  const path = (category ?? '').replace(/^\/+|\/+$/g, '');
  if (['', 'search', 'catalogsearch'].includes(path)) return { products };

  const [first, id = ''] = path.split('/');
  if (first === 'seller') {
    const name = findSeller(id)?.name;
    const title = name ? text(name, name) : undefined;
    return { title, products: products.filter(({ sellerId }) => sellerId === id) };
  }
  if (first === 'brand') {
    // Compares brands in the form they have in links: "Soft & Low" becomes "soft-low". The title
    // is taken from the first product found, so a brand without products has none.
    const brandProducts = products.filter(
      ({ brand }) => brand.toLowerCase().replace(/\W+/g, '-') === id,
    );
    const name = brandProducts[0]?.brand;
    return { title: name ? text(name, name) : undefined, products: brandProducts };
  }
  const list = curatedLists[path];
  if (list)
    return { title: list.title, products: products.filter((each) => list.includes(each, country)) };
  // The slash added to both sides makes only whole segments match: "living/sofa" includes
  // "living/sofa/corner" but not "living/sofa-beds". An unknown path gives no title and usually no
  // products.
  return {
    title: path in categories ? categories[path as CategoryPath] : undefined,
    products: products.filter(({ design }) => `${design.category}/`.startsWith(`${path}/`)),
  };
}

const sortValues: Record<string, (product: CatalogueProduct, country: Country) => number | string> =
  {
    price: ({ prices }, country) => prices[country].special,
    discount: discountOf,
    name: ({ name }) => name.en,
    // Products with the badge have the higher value, so they come first only in descending order.
    newest: ({ highlight }) => (hasBadge(highlight, 'feature') ? 1 : 0),
  };

function sort(
  shop: Shop,
  products: CatalogueProduct[],
  { sort: sortInput, country, text: query }: ListRequest,
) {
  // Accepts "discount_percentage" as another name for "discount". A missing or unknown key leads
  // to the default order further down.
  const sortValueOf = sortValues[(sortInput?.key ?? '').replace('discount_percentage', 'discount')];
  if (sortValueOf) {
    const direction = sortInput?.order?.toLowerCase() === 'desc' ? -1 : 1;
    const compare = (one: CatalogueProduct, other: CatalogueProduct) => {
      const [a, b] = [sortValueOf(one, country), sortValueOf(other, country)];
      // Equal values return 0 in both directions. As toSorted is stable, such products keep the
      // order they came in.
      return a === b ? 0 : (a < b ? -1 : 1) * direction;
    };
    return products.toSorted(compare);
  }
  const isLast = ({ sku }: CatalogueProduct) => (stockOf(shop, sku, country) === 0 ? 1 : 0);
  // Products that are out of stock go last in either case. A search keeps its own order otherwise,
  // since a constant rank leaves ties to the stable sort. Without a query, a SKU ending in "32"
  // ranks 3, or 2.5 with badges or a flash sale, and sets rank 0.
  const rank = query ? () => 0 : windowRank;
  return products.toSorted((a, b) => isLast(a) - isLast(b) || rank(a) - rank(b));
}

/** Sets first, and different colours of a design apart from each other. */
const windowRank = ({ sku, members, highlight }: CatalogueProduct) =>
  members ? 0 : Number(sku.at(-2)) - (highlight.badges || highlight.flash ? 0.5 : 0);
