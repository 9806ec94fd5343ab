import { finishes } from '../../data/finishes';
import { categories } from '../../data/categories';
import type { CategoryPath } from '../../data/categories';
import type { Shop } from '../state';
import type { Text } from '../types';
import { allProducts } from '.';
import { tokenize } from './search';

export interface Suggestion {
  category: CategoryPath;
  name: Text;
  /** Shelves within it, or the colours of what stands on it. */
  within: { by: 'category'; categories: CategoryPath[] } | { by: 'color'; colours: Text[] };
}

/**
 * Places in the shop that have a word which begins as the shopper types: in their name, or in what
 * one of their products is called, as the Arabic for "sofas" does not begin like that for "a sofa".
 */
export function suggest(shop: Shop, query: string): Suggestion[] {
  const wanted = tokenize(query);
  if (wanted.length === 0) return [];
  const paths = Object.keys(categories) as CategoryPath[];
  const found = paths.filter((path) => {
    const kinds = allProducts(shop).flatMap(({ design, name }) =>
      design.category === path ? (name.ar.split(' ')[0] ?? '') : [],
    );
    const words = tokenize([categories[path].en, categories[path].ar, ...kinds].join(' '));
    return wanted.every((word) => words.some((each) => each.startsWith(word)));
  });
  return unique(found)
    .slice(0, 8)
    .map((shelf) => ({
      category: shelf,
      name: categories[shelf],
      within: partsOf(shop, shelf, paths),
    }));
}

/** "Gift Cards" is the name of a department, an aisle and a shelf. */
const unique = (paths: CategoryPath[]) =>
  paths.filter(
    (path, at) => paths.findIndex((each) => categories[each].en === categories[path].en) === at,
  );

function partsOf(shop: Shop, shelf: CategoryPath, paths: CategoryPath[]): Suggestion['within'] {
  const inside = paths.filter(
    (path) => path.startsWith(`${shelf}/`) && path.split('/').length === 3,
  );
  if (inside.length > 1) return { by: 'category', categories: inside };
  const colours = allProducts(shop)
    .filter(({ design }) => design.category.startsWith(shelf))
    .flatMap(({ finish }) => finishes[finish]?.colour ?? []);
  return { by: 'color', colours: [...new Set(colours)] };
}

export const trending = {
  en: ['sofa', 'corner sofa', 'spring mattress', 'office chair', 'carpet', 'table lamp', 'bedding'],
  ar: ['كنب', 'مرتبة', 'كرسي مكتب', 'سجاد', 'مصباح طاولة', 'مفارش', 'طاولة سفرة'],
};
