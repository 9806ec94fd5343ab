import type { CatalogueProduct } from '../../data/products';

/** Finds products by the beginnings of words, in both languages. Those with a match in their name come first. */
export function search(products: CatalogueProduct[], query: string): CatalogueProduct[] {
  const matches = createMatcher(query);
  const isInName = ({ name }: CatalogueProduct) => matches(`${name.en} ${name.ar}`);
  const found = products.filter((product) => matches(searchableText(product)));
  return [...found.filter(isInName), ...found.filter((product) => !isInName(product))];
}

function searchableText({ sku, name, kind, categories, material, brand }: CatalogueProduct) {
  const texts = [name, ...categories, material].map(({ en, ar }) => `${en} ${ar}`);
  return [sku, kind, brand, ...texts].join(' ');
}

/** Checks whether each word of the query is the beginning of a word in a text. */
export function createMatcher(query: string) {
  const terms = tokenize(query);
  return (text: string) => {
    const words = tokenize(text);
    return terms.length > 0 && terms.every((term) => words.some((word) => word.startsWith(term)));
  };
}

/** Normalises case, plurals, accents, the Arabic article and Arabic spelling variants. */
const tokenize = (text: string): string[] =>
  text
    .toLowerCase()
    // Separates accents and the hamza from their letters.
    .normalize('NFD')
    .replace(/[\u0300-\u036f\u064b-\u0655\u0640]/g, '')
    .replace(/ة/g, 'ه')
    .replace(/ى/g, 'ي')
    .split(/[^\p{L}\p{N}]+/u)
    .map((word) => word.replace(/^ال(?=..)/, '').replace(/(?<=...)s$/, ''))
    .filter(Boolean);
