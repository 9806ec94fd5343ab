import type { Country } from '../../shop/types';

/** Each country has its own edition of a landing page: prices differ. */
export const pageIdFor = (page: string, country: Country) =>
  country === 'ae' ? page : `${page}-${country}`;

/** The page and the country that an id names. */
export function parsePageId(id: string): { page: string; country: Country } {
  const [, page = '', country] = /^(?:\/?landing\/)?(.*?)(?:-(bh|qa|om))?$/.exec(id) ?? [];
  return { page, country: (country as Country | undefined) ?? 'ae' };
}
