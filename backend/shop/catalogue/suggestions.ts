import { finishes } from '../../data/finishes';
import { categories } from '../../data/categories';
import type { CategoryPath } from '../../data/categories';
import type { Shop } from '../state';
import type { Text } from '../types';
import { allProducts } from '.';
import { createMatcher } from './search';

export interface Suggestion {
  category: CategoryPath;
  name: Text;
  /** Subcategories, or the colours of its products. */
  within: { by: 'category'; categories: CategoryPath[] } | { by: 'color'; colours: Text[] };
}

/**
 * Categories with a word that starts with the query. Also compares the first word of Arabic product
 * names, because the singular can start differently from the plural in the category’s name.
 */
export function suggest(shop: Shop, query: string): Suggestion[] {
  const matches = createMatcher(query);
  const paths = Object.keys(categories) as CategoryPath[];
  const matching = paths.filter((path) => {
    const productTypes = allProducts(shop).flatMap(({ design, name }) =>
      design.category === path ? (name.ar.split(' ')[0] ?? '') : [],
    );
    return matches([categories[path].en, categories[path].ar, ...productTypes].join(' '));
  });
  return uniqueByName(matching)
    .slice(0, 8)
    .map((category) => ({
      category,
      name: categories[category],
      within: refinementsOf(shop, category, paths),
    }));
}

/** "Gift Cards" is the name of three nested categories. */
const uniqueByName = (paths: CategoryPath[]) =>
  paths.filter(
    (path, index) =>
      paths.findIndex((each) => categories[each].en === categories[path].en) === index,
  );

function refinementsOf(
  shop: Shop,
  category: CategoryPath,
  paths: CategoryPath[],
): Suggestion['within'] {
  const subcategories = paths.filter(
    (path) => path.startsWith(`${category}/`) && path.split('/').length === 3,
  );
  if (subcategories.length > 1) return { by: 'category', categories: subcategories };
  const colours = allProducts(shop)
    .filter(({ design }) => design.category.startsWith(category))
    .flatMap(({ finish }) => finishes[finish]?.colour ?? []);
  return { by: 'color', colours: [...new Set(colours)] };
}

export const trending = {
  en: ['sofa', 'corner sofa', 'spring mattress', 'office chair', 'carpet', 'table lamp', 'bedding'],
  ar: ['كنب', 'مرتبة', 'كرسي مكتب', 'سجاد', 'مصباح طاولة', 'مفارش', 'طاولة سفرة'],
};
