import { finishes } from '../../data/finishes';
import type { CatalogueProduct } from '../../data/products';
import { text } from '../../data/text';
import type { Country, Text } from '../types';

/** As the app sends it: one facet with what is asked of it. */
export type Filter = Record<string, Condition | null | undefined>;
interface Condition {
  in?: unknown[] | null;
  min?: number | string | null;
  max?: number | string | null;
}

export interface Facet {
  code: string;
  label: Text;
  kind: 'checkbox' | 'slider' | 'radio';
  values?: { title: Text; count: number; selected: boolean }[];
  slider?: { min: number; max: number; selectedMin?: number; selectedMax?: number };
  ranges?: { title: Text; from: number; to: number; selected: boolean }[];
}

interface Choice {
  code: string;
  label: Text;
  valuesOf(product: CatalogueProduct): Text[];
}
interface Measure {
  code: string;
  label: Text;
  numberOf(product: CatalogueProduct, country: Country): number;
  /** Offered as ranges from these values up; without them, as a slider. */
  steps?: { from: number; title: Text }[];
}

const off = (from: number) => ({
  from,
  title: text(`${from}% off or more`, `خصم ${from}% أو أكثر`),
});

const rules: (Choice | Measure)[] = [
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
    steps: [off(10), off(20), off(30), off(40)],
  },
  {
    code: 'color',
    label: text('Colour', 'اللون'),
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

/** The goods that every filter lets through. What is asked of one facet several times are choices. */
export function filterProducts(
  goods: CatalogueProduct[],
  filters: Filter[],
  country: Country,
  except?: string,
): CatalogueProduct[] {
  const conditions = filters.flatMap(Object.entries).filter(([code]) => code !== except);
  return goods.filter((product) =>
    conditions.every(([code]) =>
      conditions.some(([each, asked]) => each === code && holds(product, country, code, asked)),
    ),
  );
}

/** Each facet counts what there would be without its own filter. */
export function facetsOf(goods: CatalogueProduct[], filters: Filter[], country: Country): Facet[] {
  return rules.flatMap((rule) => {
    const own = filters.flatMap((each) => each[rule.code] ?? []);
    const left = filterProducts(goods, filters, country, rule.code);
    const facet =
      'valuesOf' in rule ? choiceOf(rule, left, own) : measureOf(rule, left, own, country);
    return facet ? { code: rule.code, label: rule.label, ...facet } : [];
  });
}

function choiceOf({ valuesOf }: Choice, goods: CatalogueProduct[], own: Condition[]) {
  const found = new Map<string, { title: Text; count: number; selected: boolean }>();
  for (const title of goods.flatMap(valuesOf)) {
    const value = found.get(title.en) ?? {
      title,
      count: 0,
      selected: own.some((condition) => condition.in?.some((wanted) => isCalled(title, wanted))),
    };
    value.count += 1;
    found.set(title.en, value);
  }
  const values = [...found.values()].sort((one, other) => other.count - one.count);
  return values.length > 0 && { kind: 'checkbox' as const, values };
}

function measureOf(rule: Measure, goods: CatalogueProduct[], own: Condition[], country: Country) {
  const numbers = goods.map((product) => rule.numberOf(product, country));
  if (numbers.length === 0) return undefined;
  const chosen = own.at(-1);
  const from = boundOf(chosen?.min);
  const to = boundOf(chosen?.max);
  if (!rule.steps) {
    const slider = {
      min: Math.floor(Math.min(...numbers)),
      max: Math.ceil(Math.max(...numbers)),
      selectedMin: from,
      selectedMax: to,
    };
    return { kind: 'slider' as const, slider };
  }
  const ranges = rule.steps
    .filter((step) => numbers.some((number) => number >= step.from))
    .map((step) => ({ ...step, to: 100, selected: from === step.from }));
  return ranges.length > 0 && { kind: 'radio' as const, ranges };
}

function holds(
  product: CatalogueProduct,
  country: Country,
  code: string,
  condition: Condition | null | undefined,
): boolean {
  const rule = rules.find((each) => each.code === code);
  if (!rule || !condition) return true;
  if ('valuesOf' in rule) {
    if (!condition.in?.length) return true;
    const values = rule.valuesOf(product);
    return condition.in.some((wanted) => values.some((value) => isCalled(value, wanted)));
  }
  const number = rule.numberOf(product, country);
  return (
    number >= (boundOf(condition.min) ?? -Infinity) &&
    number <= (boundOf(condition.max) ?? Infinity)
  );
}

/** Links carry the names of one language into lists of the other. */
const isCalled = ({ en, ar }: Text, wanted: unknown) => wanted === en || wanted === ar;

/** Bounds come as numbers, as texts, or not at all. */
function boundOf(bound: unknown): number | undefined {
  if (bound === null || bound === undefined || bound === '') return undefined;
  const number = Number(bound);
  return Number.isFinite(number) ? number : undefined;
}

/** In whole per cent, never more than is really taken off. */
export function discountOf({ prices }: CatalogueProduct, country: Country): number {
  const { regular, special } = prices[country];
  return regular > special ? Math.floor(((regular - special) / regular) * 100 + 1e-6) : 0;
}

function tagsOf({ design, highlight, members, prices }: CatalogueProduct): Text[] {
  return [
    ...(highlight.badges ?? []).map((badge) => badge.text),
    highlight.flash && text('Flash Sale', 'تخفيضات خاطفة'),
    design.service === 'free' && text('Free Installation', 'تركيب مجاني'),
    members && text('Sets', 'أطقم'),
    prices.ae.special < 200 && text('Little Luxuries', 'لمسات صغيرة'),
  ].filter((tag): tag is Text => Boolean(tag));
}
