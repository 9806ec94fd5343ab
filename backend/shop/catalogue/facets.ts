/*
 * Narrows a list of products by the shopper's filters and works out which choices to offer next.
 * Both tasks draw on facetRules: each rule reads either texts or one number from a product, and
 * the presence of valuesOf decides how it is handled. filterProducts tests products against the
 * rules through matches. facetsOf calls it once per rule, without that rule's own conditions, and
 * builds checkboxes, a slider or radio ranges from the products that remain. The products are only
 * read, and no state is kept between calls.
 */
import { finishes } from '../../data/finishes';
import type { CatalogueProduct } from '../../data/products';
import { text } from '../../data/text';
import type { Country, Text } from '../types';

/** Conditions by facet code, as sent by the app. */
export type Filter = Record<string, Condition | null | undefined>;
/**
 * Facets with texts read only "in", those with numbers only "min" and "max". Both bounds are
 * inclusive.
 */
interface Condition {
  in?: unknown[] | null;
  min?: number | string | null;
  max?: number | string | null;
}

/**
 * The kind tells which optional part is filled: values for a checkbox, slider for a slider, ranges
 * for a radio.
 */
export interface Facet {
  code: string;
  label: Text;
  kind: 'checkbox' | 'slider' | 'radio';
  values?: { title: Text; count: number; selected: boolean }[];
  slider?: { min: number; max: number; selectedMin?: number; selectedMax?: number };
  ranges?: { title: Text; from: number; to: number; selected: boolean }[];
}

interface ValueFacet {
  code: string;
  label: Text;
  valuesOf(product: CatalogueProduct): Text[];
}
interface RangeFacet {
  code: string;
  label: Text;
  numberOf(product: CatalogueProduct, country: Country): number;
  /** Lower bounds of the ranges to choose from; a slider if undefined. */
  steps?: { from: number; title: Text }[];
}

const discountStep = (from: number) => ({
  from,
  title: text(`${from}% off or more`, `خصم ${from}% أو أكثر`),
});

/**
 * Facets are returned in this order. The code is also the key in a filter, so after renaming one,
 * filters under the old name no longer restrict anything.
 */
const facetRules: (ValueFacet | RangeFacet)[] = [
  { code: 'uniq_tags', label: text('Highlights', 'أبرز المزايا'), valuesOf: tagsOf },
  {
    code: 'price',
    label: text('Price', 'السعر'),
    numberOf: ({ prices }, country) => prices[country].special,
  },
  {
    code: 'discount',
    label: text('Discount', 'الخصم'),
    numberOf: discountOf,
    steps: [discountStep(10), discountStep(20), discountStep(30), discountStep(40)],
  },
  {
    code: 'color',
    label: text('Colour', 'اللون'),
    // A finish without an entry yields no value, so its products aren't counted under any colour
    // and fail a filter that names one.
    valuesOf: ({ finish }) => (finishes[finish] ? [finishes[finish].colour] : []),
  },
  {
    code: 'category',
    label: text('Category', 'الفئة'),
    valuesOf: ({ categories }) => [categories[2]],
  },
  {
    code: 'brand',
    label: text('Brand', 'العلامة التجارية'),
    valuesOf: ({ brand }) => [text(brand, brand)],
  },
];

/** Products have to match each facet, but only one of the conditions for the same facet. */
export function filterProducts(
  products: CatalogueProduct[],
  filters: Filter[],
  country: Country,
  except?: string,
): CatalogueProduct[] {
  // Flattens all filters to pairs of code and condition, so it makes no difference whether two
  // conditions arrive in one filter object or in two.
  const conditions = filters.flatMap(Object.entries).filter(([code]) => code !== except);
  return products.filter((product) =>
    conditions.every(([code]) =>
      conditions.some(
        ([each, condition]) => each === code && matches(product, country, code, condition),
      ),
    ),
  );
}

/** Product counts ignore the facet’s own filter, as in any faceted search. */
export function facetsOf(
  products: CatalogueProduct[],
  filters: Filter[],
  country: Country,
): Facet[] {
  return facetRules.flatMap((rule) => {
    const conditions = filters.flatMap((each) => each[rule.code] ?? []);
    // Leaving out the rule's own code keeps the alternatives visible: with one colour ticked, the
    // other colours still have counts, and a chosen price doesn't narrow the ends of the slider.
    const otherwiseMatching = filterProducts(products, filters, country, rule.code);
    const facet =
      'valuesOf' in rule
        ? toCheckboxFacet(rule, otherwiseMatching, conditions)
        : toRangeFacet(rule, otherwiseMatching, conditions, country);
    // The builders return false or undefined when there is nothing to choose from, and the empty
    // array then drops the facet.
    return facet ? { code: rule.code, label: rule.label, ...facet } : [];
  });
}

function toCheckboxFacet(
  { valuesOf }: ValueFacet,
  products: CatalogueProduct[],
  conditions: Condition[],
) {
  const valuesByName = new Map<string, { title: Text; count: number; selected: boolean }>();
  for (const title of products.flatMap(valuesOf)) {
    // The English name identifies a value. A product with several tags adds one to each of them,
    // so the counts can add up to more than the number of products.
    const value = valuesByName.get(title.en) ?? {
      title,
      count: 0,
      selected: conditions.some((condition) => condition.in?.some((name) => hasName(title, name))),
    };
    value.count += 1;
    valuesByName.set(title.en, value);
  }
  const values = [...valuesByName.values()].sort((a, b) => b.count - a.count);
  return values.length > 0 && { kind: 'checkbox' as const, values };
}

function toRangeFacet(
  rule: RangeFacet,
  products: CatalogueProduct[],
  conditions: Condition[],
  country: Country,
) {
  const numbers = products.map((product) => rule.numberOf(product, country));
  // Without this, Math.min and Math.max of no numbers would give a slider from Infinity to
  // -Infinity.
  if (numbers.length === 0) return undefined;
  const selection = conditions.at(-1);
  const from = boundOf(selection?.min);
  const to = boundOf(selection?.max);
  // Rounds outwards so that the cheapest and dearest products stay within reach: prices from 199.5
  // to 849.25 give a slider from 199 to 850.
  if (!rule.steps) {
    const slider = {
      min: Math.floor(Math.min(...numbers)),
      max: Math.ceil(Math.max(...numbers)),
      selectedMin: from,
      selectedMax: to,
    };
    return { kind: 'slider' as const, slider };
  }
  // Offers a step only if some product reaches it: with discounts of 12 and 25, the steps 10 and
  // 20 remain, while 30 and 40 are dropped.
  const ranges = rule.steps
    .filter((step) => numbers.some((number) => number >= step.from))
    .map((step) => ({ ...step, to: 100, selected: from === step.from }));
  return ranges.length > 0 && { kind: 'radio' as const, ranges };
}

function matches(
  product: CatalogueProduct,
  country: Country,
  code: string,
  condition: Condition | null | undefined,
): boolean {
  const rule = facetRules.find((each) => each.code === code);
  // Unknown codes and null conditions let every product pass. As one passing condition is enough
  // for a code, a null also lifts other conditions for that code.
  if (!rule || !condition) return true;
  if ('valuesOf' in rule) {
    if (!condition.in?.length) return true;
    const values = rule.valuesOf(product);
    return condition.in.some((name) => values.some((value) => hasName(value, name)));
  }
  const number = rule.numberOf(product, country);
  return (
    number >= (boundOf(condition.min) ?? -Infinity) &&
    number <= (boundOf(condition.max) ?? Infinity)
  );
}

/** Filters may use the name in either language: links can be opened in both. */
const hasName = ({ en, ar }: Text, name: unknown) => name === en || name === ar;

/** Bounds can be numbers, strings or missing. */
function boundOf(bound: unknown): number | undefined {
  // Number() turns null and an empty string into 0, which would act as a real bound instead of
  // none.
  if (bound === null || bound === undefined || bound === '') return undefined;
  const number = Number(bound);
  return Number.isFinite(number) ? number : undefined;
}

/** Rounded down to whole per cent. */
export function discountOf({ prices }: CatalogueProduct, country: Country): number {
  const { regular, special } = prices[country];
  // The small addition makes up for floating point: from 100 to 71, the product is
  // 28.999999999999996, which would round down to 28 instead of 29. Equal prices, including two
  // zeros, give 0 without dividing.
  return regular > special ? Math.floor(((regular - special) / regular) * 100 + 1e-6) : 0;
}

/**
 * Conditions that don't hold leave false or undefined in the array, which the filter at the end
 * removes. The price limit is compared with the "ae" price, so a product has the same tags in each
 * country.
 */
function tagsOf({ design, highlight, members, prices }: CatalogueProduct): Text[] {
  return [
    ...(highlight.badges ?? []).map((badge) => badge.text),
    highlight.flash && text('Flash Sale', 'تخفيضات خاطفة'),
    design.service === 'free' && text('Free Installation', 'تركيب مجاني'),
    members && text('Sets', 'أطقم'),
    prices.ae.special < 200 && text('Little Luxuries', 'لمسات صغيرة'),
  ].filter((tag): tag is Text => Boolean(tag));
}
