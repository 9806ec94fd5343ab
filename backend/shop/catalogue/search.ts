import type { CatalogueProduct } from '../../data/products';

/** Finds products by the beginnings of words, in both languages. Matches in the name rank first. */
export function search(products: CatalogueProduct[], text: string): CatalogueProduct[] {
  const terms = tokenize(text);
  return products
    .map((product) => ({ product, ...entryOf(product) }))
    .filter(({ all }) => terms.every((word) => all.some((each) => each.startsWith(word))))
    .sort((a, b) => countNameMatches(b.name, terms) - countNameMatches(a.name, terms))
    .map(({ product }) => product);
}

const countNameMatches = (name: string[], terms: string[]) =>
  terms.filter((word) => name.some((each) => each.startsWith(word))).length;

/** Normalises case, plurals, accents, the Arabic article and Arabic spelling variants. */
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

interface IndexEntry {
  name: string[];
  all: string[];
}
const searchIndex = new Map<string, IndexEntry>();

function entryOf(product: CatalogueProduct): IndexEntry {
  const cached = searchIndex.get(product.sku);
  if (cached) return cached;
  const name = tokenize(`${product.name.en} ${product.name.ar} ${product.kind}`);
  const rest = [...product.categories, product.material].map(({ en, ar }) => `${en} ${ar}`);
  const entry = {
    name,
    all: [...name, ...tokenize(`${rest.join(' ')} ${product.brand}`), product.sku],
  };
  searchIndex.set(product.sku, entry);
  return entry;
}
