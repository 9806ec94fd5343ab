import { toParsedLink } from '#/core/links';
import type { PlpFilter, Sort } from '#/core/records/listing';
import type { ParsedLink } from '#/core/routes';
import { readPriceRange } from '#/services/listing';

/** The filters and the order that a link to the web site sets: "?ft_color=Red,Blue&order=price". */
export function readLinkFilters(address?: ParsedLink): { filters: PlpFilter[]; sort: Sort } {
  const { order, dir, priceRange, ...query } = address?.query ?? {};
  const filters = Object.entries(query)
    .filter(([name]) => name.startsWith(MARK))
    .flatMap(([name, values]) =>
      [values ?? ''].flat().map((value) => filterOf(name.slice(MARK.length), value)),
    );
  const price = readPriceRange(textOf(priceRange));
  const hasPrice = filters.some((filter) => 'price' in filter);
  return {
    filters: price && !hasPrice ? [...filters, { price }] : filters,
    sort: { key: textOf(order), order: textOf(dir) },
  };
}

const textOf = (value: ParsedLink['query'][string]) => String(value ?? '');

const MARK = 'ft_';

function filterOf(facet: string, value: string): PlpFilter {
  if (facet === 'discount') return { discount: discountOf(value) };
  if (facet === 'price') {
    const [min, max] = value.split('-');
    return { price: { min, max, type: 'range' } };
  }
  return { [facet]: { in: value.split(',') } };
}

/** "gte20" for 20 per cent and more, "lte50" for up to 50. */
function discountOf(value: string) {
  const percent = Number(value.slice('gte'.length));
  return {
    min: value.startsWith('gte') ? percent : null,
    max: value.startsWith('lte') ? percent : null,
    type: 'range' as const,
  };
}

/** The link that sets these filters and this order. */
export function writeLinkFilters(filters: PlpFilter[], { key, order }: Sort): ParsedLink {
  const choices = filters
    .flatMap(Object.entries)
    .map(([facet, choice]) => [`${MARK}${facet}`, choiceOf(facet, choice)] as [string, string])
    .filter(([, text]) => text);
  return { query: { ...toParsedLink(choices).query, order: key, dir: order } };
}

function choiceOf(facet: string, choice: PlpFilter[string]) {
  if ('in' in choice) return choice.in.join(',');
  const { min, max } = choice;
  if (facet !== 'discount') return `${min ?? ''}-${max ?? ''}`;
  return min ? `gte${min}` : `lte${max}`;
}
