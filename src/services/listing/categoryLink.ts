import type { PlpRange, Sort } from '#/core/records/listing';

interface CategoryLink {
  categoryId?: string;
  query?: string;
  sort?: Sort;
  price?: PlpRange;
}

/** The path of a category link identifies the list; its query can search, filter and sort it. */
export function readCategoryLink(link = ''): CategoryLink {
  const [path = '', query] = link.split(/[?#]/);
  const params = new URLSearchParams(query);
  return {
    categoryId: toCategoryId(path),
    query: params.get('q') || params.get('query') || undefined,
    sort: toSort(params),
    price: readPriceRange(params.get('priceRange')),
  };
}

/** Undefined for a search in all categories. */
function toCategoryId(path: string): string | undefined {
  const category = decodePath(path.replace(/^\//, ''));
  return ['', 'search/', 'catalogsearch/'].includes(category) ? undefined : category;
}

function decodePath(path: string) {
  try {
    return decodeURIComponent(path);
  } catch {
    // The path contains a literal per cent sign.
    return path;
  }
}

function toSort(params: URLSearchParams): Sort | undefined {
  const key = params.get('sortKey');
  const order = params.get('sortDirection');
  if (!key || !order) return undefined;
  return { key: key === 'discount_percentage' ? 'discount' : key, order: order.toLowerCase() };
}

/** Parses "100-500". Either end may be missing. */
export function readPriceRange(range?: string | null): PlpRange | undefined {
  if (!range) return undefined;
  const [min, max] = range.split('-').map((bound) => (bound ? Number(bound) : null));
  return { min, max, type: 'range' };
}
