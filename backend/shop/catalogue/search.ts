import type { CatalogueProduct } from '../../data/products';

/** Finds products by the beginnings of words, in both languages. Those with a match in their name come first. */
export function search(products: CatalogueProduct[], text: string): CatalogueProduct[] {
  const terms = tokenize(text);
  const matches = (words: string[]) =>
    terms.every((term) => words.some((word) => word.startsWith(term)));
  const isInName = ({ name }: CatalogueProduct) => matches(tokenize(`${name.en} ${name.ar}`));
  const found = products.filter((product) => matches(wordsOf(product)));
  return [...found.filter(isInName), ...found.filter((product) => !isInName(product))];
}

function wordsOf({ sku, name, kind, categories, material, brand }: CatalogueProduct): string[] {
  const texts = [name, ...categories, material].map(({ en, ar }) => `${en} ${ar}`);
  return tokenize([sku, kind, brand, ...texts].join(' '));
}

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
