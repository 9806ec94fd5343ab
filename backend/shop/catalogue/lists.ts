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
  /** A shelf, "seller/<id>", "brand/<name>" or one of the hand-picked lists. */
  category?: string | null;
  text?: string | null;
  filters?: Filter[];
  sort?: { key?: string | null; order?: string | null } | null;
  recommendation?: { id: string; sku?: string | null };
}

export interface ProductList {
  title?: Text;
  products: CatalogueProduct[];
  /** Counted only when somebody looks. */
  facets(): Facet[];
}

export function listProducts(shop: Shop, request: ListRequest): ProductList {
  const { country, recommendation, filters = [] } = request;
  const chosen = skusAskedFor(filters);
  if (chosen) {
    const products = chosen.flatMap((sku) => findProduct(shop, sku) ?? []);
    return { products, facets: () => [] };
  }
  if (recommendation) {
    const products = recommend(shop, recommendation.id, recommendation.sku);
    return { products: filterProducts(products, filters, country), facets: () => [] };
  }

  const { title, goods } = open(shop, request.category, country);
  const found = request.text ? search(goods, request.text) : goods;
  return {
    title,
    products: sort(shop, filterProducts(found, filters, country), request),
    facets: () => facetsOf(found, filters, country),
  };
}

/** A fixed set of products, in the order in which they were named. */
function skusAskedFor(filters: Filter[]): string[] | undefined {
  const asked = filters.find((each) => each.id?.in);
  return asked && [...new Set(asked.id?.in?.map(String))];
}

const picked: Record<string, { title: Text; holds(p: CatalogueProduct, c: Country): boolean }> = {
  sale: {
    title: text('Sale', 'التخفيضات'),
    holds: (product, country) => discountOf(product, country) >= 25,
  },
  'flash-sale': {
    title: text('Flash Sale', 'تخفيضات خاطفة'),
    holds: ({ highlight }) => Boolean(highlight.flash),
  },
  'new-in': {
    title: text('New In', 'وصل حديثاً'),
    holds: ({ highlight }) => hasBadge(highlight, 'feature'),
  },
  bestsellers: {
    title: text('Bestsellers', 'الأكثر مبيعاً'),
    holds: ({ highlight }) => hasBadge(highlight, 'market'),
  },
};

function open(shop: Shop, category: string | null | undefined, country: Country) {
  const goods = allProducts(shop).filter(({ isListed }) => isListed);
  const path = (category ?? '').replace(/^\/+|\/+$/g, '');
  if (['', 'search', 'catalogsearch'].includes(path)) return { goods };

  const [first, id = ''] = path.split('/');
  if (first === 'seller') {
    const name = findSeller(id)?.name;
    const title = name ? text(name, name) : undefined;
    return { title, goods: goods.filter(({ sellerId }) => sellerId === id) };
  }
  if (first === 'brand') {
    const ofBrand = goods.filter(({ brand }) => brand.toLowerCase().replace(/\W+/g, '-') === id);
    const name = ofBrand[0]?.brand;
    return { title: name ? text(name, name) : undefined, goods: ofBrand };
  }
  const list = picked[path];
  if (list) return { title: list.title, goods: goods.filter((each) => list.holds(each, country)) };
  return {
    title: path in categories ? categories[path as CategoryPath] : undefined,
    goods: goods.filter(({ design }) => `${design.category}/`.startsWith(`${path}/`)),
  };
}

const sortedBy: Record<string, (product: CatalogueProduct, country: Country) => number | string> = {
  price: ({ prices }, country) => prices[country].special,
  discount: discountOf,
  name: ({ name }) => name.en,
  newest: ({ highlight }) => (hasBadge(highlight, 'feature') ? 1 : 0),
};

function sort(
  shop: Shop,
  goods: CatalogueProduct[],
  { sort: wish, country, text: query }: ListRequest,
) {
  const order = sortedBy[(wish?.key ?? '').replace('discount_percentage', 'discount')];
  if (order) {
    const direction = wish?.order?.toLowerCase() === 'desc' ? -1 : 1;
    const compare = (one: CatalogueProduct, other: CatalogueProduct) => {
      const [a, b] = [order(one, country), order(other, country)];
      return a === b ? 0 : (a < b ? -1 : 1) * direction;
    };
    return goods.toSorted(compare);
  }
  const isLast = ({ sku }: CatalogueProduct) => (stockOf(shop, sku, country) === 0 ? 1 : 0);
  const rank = query ? () => 0 : windowRank;
  return goods.toSorted((one, other) => isLast(one) - isLast(other) || rank(one) - rank(other));
}

/** As in a shop window: sets first, and the colours of one design apart from each other. */
const windowRank = ({ sku, members, highlight }: CatalogueProduct) =>
  members ? 0 : Number(sku.at(-2)) - (highlight.badges || highlight.flash ? 0.5 : 0);
