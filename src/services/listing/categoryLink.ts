import type { PlpRange, Sort } from '#/core/records/listing';

interface CategoryLink {
  categoryId?: string;
  query?: string;
  sort?: Sort;
  price?: PlpRange;
}

/** What a link to a category asks for: its path names the list, its query may narrow and sort it. */
export function readCategoryLink(link = ''): CategoryLink {
  const [path = '', query] = link.split(/[?#]/);
  const asked = new URLSearchParams(query);
  return {
    categoryId: categoryOf(path),
    query: asked.get('q') || asked.get('query') || undefined,
    sort: sortOf(asked),
    price: readPriceRange(asked.get('priceRange')),
  };
}

/** The whole shop is searched where the path names no category. */
function categoryOf(path: string): string | undefined {
  const category = decoded(path.replace(/^\//, ''));
  return ['', 'search/', 'catalogsearch/'].includes(category) ? undefined : category;
}

function decoded(path: string) {
  try {
    return decodeURIComponent(path);
  } catch {
    // A plain per cent sign.
    return path;
  }
}

function sortOf(asked: URLSearchParams): Sort | undefined {
  const key = asked.get('sortKey');
  const order = asked.get('sortDirection');
  if (!key || !order) return undefined;
  return { key: key === 'discount_percentage' ? 'discount' : key, order: order.toLowerCase() };
}

/** "100-500", of which either end may be missing. */
export function readPriceRange(range?: string | null): PlpRange | undefined {
  if (!range) return undefined;
  const [min, max] = range.split('-').map((bound) => (bound ? Number(bound) : null));
  return { min, max, type: 'range' };
}
