import type { CatalogueProduct } from '../../data/products';

/** Finds goods by what shoppers call them, in either language. */
export function search(products: CatalogueProduct[], text: string): CatalogueProduct[] {
  const wanted = tokenize(text);
  return products
    .map((product) => ({ product, ...entryOf(product) }))
    .filter(({ all }) => wanted.every((word) => all.some((each) => each.startsWith(word))))
    .sort((one, other) => nameHits(other.name, wanted) - nameHits(one.name, wanted))
    .map(({ product }) => product);
}

const nameHits = (name: string[], wanted: string[]) =>
  wanted.filter((word) => name.some((each) => each.startsWith(word))).length;

/** Case, plurals, accents and the ways to write one Arabic letter make no difference. */
export function tokenize(text: string): string[] {
  return text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f\u064b-\u0652\u0640]/g, '')
    .replace(/[أإآ]/g, 'ا')
    .replace(/ة/g, 'ه')
    .replace(/ى/g, 'ي')
    .split(/[^\p{L}\p{N}]+/u)
    .map((word) => word.replace(/^ال(?=..)/, '').replace(/(?<=...)s$/, ''))
    .filter(Boolean);
}

interface Entry {
  name: string[];
  all: string[];
}
const entries = new Map<string, Entry>();

function entryOf(product: CatalogueProduct): Entry {
  const known = entries.get(product.sku);
  if (known) return known;
  const name = tokenize(`${product.name.en} ${product.name.ar} ${product.kind}`);
  const rest = [...product.categories, product.material].map(({ en, ar }) => `${en} ${ar}`);
  const entry = {
    name,
    all: [...name, ...tokenize(`${rest.join(' ')} ${product.brand}`), product.sku],
  };
  entries.set(product.sku, entry);
  return entry;
}
