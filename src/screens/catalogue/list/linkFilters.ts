/*
 * Translates between the query of a website link and the filters and sort order of a list.
 * Parameters with the prefix become filters named after the rest, with their own formats for price
 * and discount and a comma list for others. Writing uses the same prefix and formats.
 */
import { toParsedLink } from '#/core/links';
import type { PlpFilter, Sort } from '#/core/records/listing';
import type { ParsedLink } from '#/core/routes';
import { readPriceRange } from '#/services/listing';

/**
 * Reads the filters and the sort order from a website link, such as
 * "?ft_color=Red,Blue&order=price".
 */
export function readLinkFilters(link?: ParsedLink): { filters: PlpFilter[]; sort: Sort } {
  // Sort order and `priceRange` have no prefix and are taken out first.
  const { order, dir, priceRange, ...query } = link?.query ?? {};
  const filters = Object.entries(query)
    .filter(([name]) => name.startsWith(FILTER_PREFIX))
    .flatMap(([name, values]) =>
      [values ?? ''].flat().map((value) => parseFilter(name.slice(FILTER_PREFIX.length), value)),
    );
  const price = readPriceRange(toText(priceRange));
  // An `ft_price` filter wins over `priceRange`, so the list never gets both.
  const hasPrice = filters.some((filter) => 'price' in filter);
  return {
    filters: price && !hasPrice ? [...filters, { price }] : filters,
    sort: { key: toText(order), order: toText(dir) },
  };
}

const toText = (value: ParsedLink['query'][string]) => String(value ?? '');

const FILTER_PREFIX = 'ft_';

/**
 * "100-500" is split into the strings '100' and '500'; "Red,Blue" becomes two values of one
 * filter.
 */
function parseFilter(facet: string, value: string): PlpFilter {
  if (facet === 'discount') return { discount: parseDiscount(value) };
  if (facet === 'price') {
    const [min, max] = value.split('-');
    return { price: { min, max, type: 'range' } };
  }
  return { [facet]: { in: value.split(',') } };
}

/** "gte20" for 20 per cent and more, "lte50" for up to 50. */
function parseDiscount(value: string) {
  // Both prefixes have three letters, so one slice serves "gte20" and "lte50" alike.
  const percent = Number(value.slice('gte'.length));
  return {
    min: value.startsWith('gte') ? percent : null,
    max: value.startsWith('lte') ? percent : null,
    type: 'range' as const,
  };
}

export function writeLinkFilters(filters: PlpFilter[], { key, order }: Sort): ParsedLink {
  // Selections that format to an empty text, such as `in: []`, are left out.
  const params = filters
    .flatMap(Object.entries)
    .map(
      ([facet, selection]) =>
        [`${FILTER_PREFIX}${facet}`, formatSelection(facet, selection)] as [string, string],
    )
    .filter(([, text]) => text);
  return { query: { ...toParsedLink(params).query, order: key, dir: order } };
}

function formatSelection(facet: string, selection: PlpFilter[string]) {
  if ('in' in selection) return selection.in.join(',');
  const { min, max } = selection;
  // An open end stays blank: a min of 100 without max gives "100-".
  if (facet !== 'discount') return `${min ?? ''}-${max ?? ''}`;
  return min ? `gte${min}` : `lte${max}`;
}
