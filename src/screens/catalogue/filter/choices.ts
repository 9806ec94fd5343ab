import type { PlpFacet, PlpFilter } from '#/core/records/listing';

/** What a filter asks of one facet: some of its values, or a range. */
export type Choice = PlpFilter[string];

/** A new choice for a facet takes the place of the former one. */
export function withChoice(filters: PlpFilter[], facet: string, choice: Choice): PlpFilter[] {
  const place = filters.findIndex((filter) => facet in filter);
  const chosen = { [facet]: choice };
  if (place < 0) return [...filters, chosen];
  return filters.map((filter, at) => (at === place ? { ...filter, ...chosen } : filter));
}

const choiceIn = (filters: PlpFilter[], facet: string): Choice | undefined =>
  filters.find((filter) => facet in filter)?.[facet];

/**
 * A facet as it stands with the shopper's latest choice, which the service may not have answered
 * yet. `answered` are the filters that the facet was told for: what has not changed since is left
 * as the service tells it, since links may name a value in the other language.
 */
export function withLatestChoice(
  facet: PlpFacet,
  filters: PlpFilter[],
  answered: PlpFilter[],
): PlpFacet {
  const code = facet.facet ?? '';
  const choice = choiceIn(filters, code);
  if (choice === choiceIn(answered, code)) return facet;

  const titles = choice && 'in' in choice ? choice.in : [];
  const { min = null, max = null } = choice && 'type' in choice ? choice : {};
  return {
    ...facet,
    values:
      facet.values?.map((value) => ({ ...value, selected: titles.includes(value.title ?? '') })) ??
      null,
    ranges:
      facet.ranges?.map((range) => ({
        ...range,
        selected: Boolean(choice) && range.gte === min && range.lte === max,
      })) ?? null,
    slider: facet.slider && {
      ...facet.slider,
      selectedMin: min === null ? null : Number(min),
      selectedMax: max === null ? null : Number(max),
    },
  };
}
