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

/** True if a filtered facet or its selected range is missing from a response. */
export const lacksSelection = (facets: PlpFacet[], filters: PlpFilter[]) =>
  filters.flatMap(Object.keys).some((code) => {
    const selection = getSelection(code, filters);
    const facet = facets.find((each) => each.facet === code);
    if (isEmptySelection(selection)) return false;
    return !facet || (facet.type === 'radio' && !facet.ranges?.some(({ selected }) => selected));
  });

/**
 * Services leave out selected options that no longer match any product. Adds them again, so that
 * customers can deselect them. `allFacets` are the facets of the unfiltered list.
 */
export function restoreMissingSelections(
  facets: PlpFacet[],
  filters: PlpFilter[],
  allFacets: PlpFacet[],
): PlpFacet[] {
  const codes = [...allFacets, ...facets].map(({ facet }) => facet);
  return [...new Set([...codes, ...filters.flatMap(Object.keys)])].flatMap((code) => {
    const existing = facets.find(({ facet }) => facet === code);
    const selection = getSelection(code, filters);
    if (isEmptySelection(selection)) return existing ?? [];
    const unfiltered =
      allFacets.find(({ facet }) => facet === code) ?? createFacet(code, selection);
    return addSelection(
      existing ?? { ...unfiltered, values: [], ranges: [] },
      selection,
      unfiltered,
    );
  });
}

const createFacet = (facet: string, { titles }: MergedSelection): PlpFacet => ({
  facet,
  facetLabel: facet,
  type: titles.length > 0 ? 'checkbox' : 'radio',
  values: null,
  ranges: null,
  slider: null,
});

function addSelection(facet: PlpFacet, selection: MergedSelection, unfiltered: PlpFacet): PlpFacet {
  const { min: selectedMin, max: selectedMax } = selection;
  return {
    ...facet,
    values:
      facet.type === 'checkbox' ? addSelectedValues(facet.values ?? [], selection) : facet.values,
    ranges:
      facet.type === 'radio'
        ? addSelectedRange(facet.ranges ?? [], selection, unfiltered.ranges ?? [])
        : facet.ranges,
    slider: facet.slider && { ...facet.slider, selectedMin, selectedMax },
  };
}

function addSelectedValues(values: NonNullable<PlpFacet['values']>, { titles }: MergedSelection) {
  const existingTitles = values.map(({ title }) => title);
  // A link may name a value in the other language: the service selects the translated value, which
  // isn’t missing.
  const renamed = values.filter(({ title, selected }) => selected && !titles.includes(title));
  const missing = titles.filter((title) => !existingTitles.includes(title)).slice(renamed.length);
  return [
    ...values.map((value) => ({
      ...value,
      selected: value.selected || titles.includes(value.title),
    })),
    ...missing.map((title) => ({ title, count: 0, selected: true, image: null })),
  ];
}

type Ranges = NonNullable<PlpFacet['ranges']>;

function addSelectedRange(
  ranges: Ranges,
  { min, max }: MergedSelection,
  unfiltered: Ranges,
): Ranges {
  if (ranges.some(({ selected }) => selected)) return ranges;
  const isSelectedRange = ({ gte, lte }: Ranges[number]) =>
    gte === min && (max === null || lte === max);
  const title = [min, max].filter(Boolean).join(' - ');
  const selectedRange = unfiltered.find(isSelectedRange) ?? { gte: min, lte: max, title };
  return [
    ...ranges.filter((range) => !isSelectedRange(range)),
    { ...selectedRange, selected: true },
  ];
}
