import type { PlpFacet, PlpFilter } from '#/core/records/listing';

/** What a filter asks of one facet: some of its values, or a range. */
export type FacetSelection = PlpFilter[string];

/** A facet without a name, or with nothing in it, would open an empty page. */
export const hasOptions = ({ facetLabel, type, values, ranges, slider }: PlpFacet) =>
  Boolean(
    facetLabel &&
    ((type === 'checkbox' && values?.length) ||
      (type === 'radio' && ranges?.some(({ title }) => title)) ||
      (type === 'slider' && slider?.max)),
  );

/** A new choice for a facet takes the place of the former one, also where a link named several. */
export function setFacetFilter(
  filters: PlpFilter[],
  facet: string,
  choice: FacetSelection,
): PlpFilter[] {
  const first = filters.find((filter) => facet in filter);
  const chosen = { [facet]: choice };
  if (!first) return [...filters, chosen];
  return filters
    .filter((filter) => filter === first || !(facet in filter))
    .map((filter) => (filter === first ? { ...filter, ...chosen } : filter));
}

/** What is chosen of a facet once one of its values has been tapped. */
export const toggleFacetValue = ({ values }: PlpFacet, tapped: string): FacetSelection => ({
  in: (values ?? [])
    .filter(({ title, selected }) => Boolean(selected) !== (title === tapped))
    .map(({ title }) => title),
});

interface Chosen {
  titles: string[];
  min: number | null;
  max: number | null;
}

/** All that the filters ask of a facet: a link may name it more than once. */
function chosenOf(facet: string, filters: PlpFilter[]): Chosen {
  const choices = filters.flatMap((filter) => filter[facet] ?? []);
  const range = choices.find((choice) => 'type' in choice);
  return {
    titles: choices.flatMap((choice) => ('in' in choice ? choice.in : [])),
    min: boundOf(range?.min),
    max: boundOf(range?.max),
  };
}

/** Links give bounds as texts. */
const boundOf = (bound?: number | string | null) =>
  bound === '' || bound === undefined || bound === null ? null : Number(bound);

const isNothing = ({ titles, min, max }: Chosen) => titles.length === 0 && !min && !max;

/**
 * A facet as it stands with the shopper's latest choice, which the service may not have answered
 * yet. `answered` are the filters that the facet was told for: what has not changed since is left
 * as the service tells it, since links may name a value in the other language.
 */
export function withOptimisticSelection(
  facet: PlpFacet,
  filters: PlpFilter[],
  answered: PlpFilter[],
): PlpFacet {
  const chosen = chosenOf(facet.facet, filters);
  const { titles, min, max } = chosen;
  if (JSON.stringify(chosen) === JSON.stringify(chosenOf(facet.facet, answered))) return facet;
  return {
    ...facet,
    values:
      facet.values?.map((value) => ({ ...value, selected: titles.includes(value.title) })) ?? null,
    ranges:
      facet.ranges?.map((range) => ({
        ...range,
        selected: !isNothing(chosen) && range.gte === min && range.lte === max,
      })) ?? null,
    slider: facet.slider && { ...facet.slider, selectedMin: min, selectedMax: max },
  };
}

/** A facet that is filtered by is missing, or the range that is chosen of it. */
export const lacksSelection = (facets: PlpFacet[], filters: PlpFilter[]) =>
  filters.flatMap(Object.keys).some((code) => {
    const chosen = chosenOf(code, filters);
    const facet = facets.find((each) => each.facet === code);
    if (isNothing(chosen)) return false;
    return !facet || (facet.type === 'radio' && !facet.ranges?.some(({ selected }) => selected));
  });

/**
 * The facets with all that is chosen of them. Services leave out what fits no product any more, and
 * nobody could take it off then. `whole` are the facets of the list without its filters.
 */
export function restoreMissingSelections(
  facets: PlpFacet[],
  filters: PlpFilter[],
  allFacets: PlpFacet[],
): PlpFacet[] {
  const codes = [...allFacets, ...facets].map(({ facet }) => facet);
  return [...new Set([...codes, ...filters.flatMap(Object.keys)])].flatMap((code) => {
    const told = facets.find(({ facet }) => facet === code);
    const chosen = chosenOf(code, filters);
    if (isNothing(chosen)) return told ?? [];
    const usual = allFacets.find(({ facet }) => facet === code) ?? unknown(code, chosen);
    return withChosen(told ?? { ...usual, values: [], ranges: [] }, chosen, usual);
  });
}

const unknown = (facet: string, { titles }: Chosen): PlpFacet => ({
  facet,
  facetLabel: facet,
  type: titles.length > 0 ? 'checkbox' : 'radio',
  values: null,
  ranges: null,
  slider: null,
});

function withChosen(facet: PlpFacet, chosen: Chosen, usual: PlpFacet): PlpFacet {
  const { min: selectedMin, max: selectedMax } = chosen;
  return {
    ...facet,
    values: facet.type === 'checkbox' ? withTitles(facet.values ?? [], chosen) : facet.values,
    ranges:
      facet.type === 'radio'
        ? withRange(facet.ranges ?? [], chosen, usual.ranges ?? [])
        : facet.ranges,
    slider: facet.slider && { ...facet.slider, selectedMin, selectedMax },
  };
}

function withTitles(values: NonNullable<PlpFacet['values']>, { titles }: Chosen) {
  const told = values.map(({ title }) => title);
  // A link may name a value in the other language: the service knows which one it has chosen.
  const renamed = values.filter(({ title, selected }) => selected && !titles.includes(title));
  const missing = titles.filter((title) => !told.includes(title)).slice(renamed.length);
  return [
    ...values.map((value) => ({
      ...value,
      selected: value.selected || titles.includes(value.title),
    })),
    ...missing.map((title) => ({ title, count: 0, selected: true, image: null })),
  ];
}

type Ranges = NonNullable<PlpFacet['ranges']>;

function withRange(ranges: Ranges, { min, max }: Chosen, usual: Ranges): Ranges {
  if (ranges.some(({ selected }) => selected)) return ranges;
  const isIt = ({ gte, lte }: Ranges[number]) => gte === min && (max === null || lte === max);
  const title = [min, max].filter(Boolean).join(' - ');
  const chosen = usual.find(isIt) ?? { gte: min, lte: max, title };
  return [...ranges.filter((range) => !isIt(range)), { ...chosen, selected: true }];
}
