import type { PlpFilter, Sort } from '#/core/records/listing';
import type { LinkAddress } from '#/core/routes';

/** The filters and the order that a link to the web site sets: "?ft_color=Red,Blue&order=price". */
export function readLinkFilters(address?: LinkAddress): { filters: PlpFilter[]; sort: Sort } {
  const query = address?.query ?? {};
  const filters = Object.entries(query)
    .filter(([name]) => name.startsWith(MARK))
    .map(([name, value = '']) => filterOf(name.slice(MARK.length), value));
  return { filters, sort: { key: query.order ?? '', order: query.dir ?? '' } };
}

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
  const [operator, percent] = value.split('e');
  return {
    min: operator === 'gt' ? Number(percent) : null,
    max: operator === 'lt' ? Number(percent) : null,
    type: 'range' as const,
  };
}
