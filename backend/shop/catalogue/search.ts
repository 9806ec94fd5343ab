import type { CatalogueProduct } from '../../data/products';

/** Finds products by the beginnings of words, in both languages. */
export function search(products: CatalogueProduct[], text: string): CatalogueProduct[] {
  const terms = tokenize(text);
  return products.filter((product) => {
    const words = wordsOf(product);
    return terms.every((term) => words.some((word) => word.startsWith(term)));
  });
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
