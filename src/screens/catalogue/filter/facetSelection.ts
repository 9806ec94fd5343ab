import type { PlpFacet, PlpFilter } from '#/core/records/listing';

/** The selected values or range of one facet. */
export type FacetSelection = PlpFilter[string];

/** Facets without a label or options would open an empty page. */
export const hasOptions = ({ facetLabel, type, values, ranges, slider }: PlpFacet) =>
  Boolean(
    facetLabel &&
    ((type === 'checkbox' && values?.length) ||
      (type === 'radio' && ranges?.some(({ title }) => title)) ||
      (type === 'slider' && slider?.max)),
  );

/** Replaces the selection of a facet, even if a link contained several filters for it. */
export function setFacetFilter(
  filters: PlpFilter[],
  facet: string,
  selection: FacetSelection,
): PlpFilter[] {
  const first = filters.find((filter) => facet in filter);
  const newFilter = { [facet]: selection };
  if (!first) return [...filters, newFilter];
  return filters
    .filter((filter) => filter === first || !(facet in filter))
    .map((filter) => (filter === first ? { ...filter, ...newFilter } : filter));
}

export const toggleFacetValue = ({ values }: PlpFacet, toggledTitle: string): FacetSelection => ({
  in: (values ?? [])
    .filter(({ title, selected }) => Boolean(selected) !== (title === toggledTitle))
    .map(({ title }) => title),
});

interface MergedSelection {
  titles: string[];
  min: number | null;
  max: number | null;
}

/** Merges all filters for a facet, as links may contain several. */
function getSelection(facet: string, filters: PlpFilter[]): MergedSelection {
  const selections = filters.flatMap((filter) => filter[facet] ?? []);
  const range = selections.find((selection) => 'type' in selection);
  return {
    titles: selections.flatMap((selection) => ('in' in selection ? selection.in : [])),
    min: toBound(range?.min),
    max: toBound(range?.max),
  };
}

/** Links contain bounds as strings. */
const toBound = (bound?: number | string | null) =>
  bound === '' || bound === undefined || bound === null ? null : Number(bound);

const isEmptySelection = ({ titles, min, max }: MergedSelection) =>
  titles.length === 0 && !min && !max;

/**
 * Applies the latest selection before the service has responded. `loadedFilters` are the filters of
 * the last response: a facet whose selection hasn’t changed since keeps the service’s version, as
 * links may name values in the other language.
 */
export function withOptimisticSelection(
  facet: PlpFacet,
  filters: PlpFilter[],
  loadedFilters: PlpFilter[],
): PlpFacet {
  const selection = getSelection(facet.facet, filters);
  const { titles, min, max } = selection;
  if (JSON.stringify(selection) === JSON.stringify(getSelection(facet.facet, loadedFilters)))
    return facet;
  return {
    ...facet,
    values:
      facet.values?.map((value) => ({ ...value, selected: titles.includes(value.title) })) ?? null,
    ranges:
      facet.ranges?.map((range) => ({
        ...range,
        selected: !isEmptySelection(selection) && range.gte === min && range.lte === max,
      })) ?? null,
    slider: facet.slider && { ...facet.slider, selectedMin: min, selectedMax: max },
  };
}
