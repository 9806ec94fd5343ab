import { finishes } from '../../data/finishes';
import { shelves } from '../../data/shelves';
import type { Shelf } from '../../data/shelves';
import type { Shop } from '../state';
import type { Text } from '../types';
import { allProducts } from '.';
import { wordsOf } from './words';

export interface Suggestion {
  shelf: Shelf;
  name: Text;
  /** Shelves within it, or the colours of what stands on it. */
  within: { by: 'category'; shelves: Shelf[] } | { by: 'color'; colours: Text[] };
}

/**
 * Places in the shop that have a word which begins as the shopper types: in their name, or in what
 * one of their products is called, as the Arabic for "sofas" does not begin like that for "a sofa".
 */
export function suggest(shop: Shop, typed: string): Suggestion[] {
  const wanted = wordsOf(typed);
  if (wanted.length === 0) return [];
  const paths = Object.keys(shelves) as Shelf[];
  const found = paths.filter((path) => {
    const kinds = allProducts(shop).flatMap(({ design, name }) =>
      design.shelf === path ? (name.ar.split(' ')[0] ?? '') : [],
    );
    const words = wordsOf([shelves[path].en, shelves[path].ar, ...kinds].join(' '));
    return wanted.every((word) => words.some((each) => each.startsWith(word)));
  });
  return unique(found)
    .slice(0, 8)
    .map((shelf) => ({ shelf, name: shelves[shelf], within: partsOf(shop, shelf, paths) }));
}

/** "Gift Cards" is the name of a department, an aisle and a shelf. */
const unique = (paths: Shelf[]) =>
  paths.filter(
    (path, at) => paths.findIndex((each) => shelves[each].en === shelves[path].en) === at,
  );

function partsOf(shop: Shop, shelf: Shelf, paths: Shelf[]): Suggestion['within'] {
  const inside = paths.filter(
    (path) => path.startsWith(`${shelf}/`) && path.split('/').length === 3,
  );
  if (inside.length > 1) return { by: 'category', shelves: inside };
  const colours = allProducts(shop)
    .filter(({ design }) => design.shelf.startsWith(shelf))
    .flatMap(({ finish }) => finishes[finish]?.colour ?? []);
  return { by: 'color', colours: [...new Set(colours)] };
}

export const trending = {
  en: ['sofa', 'corner sofa', 'spring mattress', 'office chair', 'carpet', 'table lamp', 'bedding'],
  ar: ['كنب', 'مرتبة', 'كرسي مكتب', 'سجاد', 'مصباح طاولة', 'مفارش', 'طاولة سفرة'],
};
