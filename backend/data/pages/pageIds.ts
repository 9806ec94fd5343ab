import type { Country } from '../../shop/types';

/** Landing pages have a version for each country, because prices differ. */
export const pageIdFor = (page: string, country: Country) =>
  country === 'ae' ? page : `${page}-${country}`;

export function parsePageId(id: string): { page: string; country: Country } {
  const [, page = '', country] = /^(?:\/?landing\/)?(.*?)(?:-(bh|qa|om))?$/.exec(id) ?? [];
  return { page, country: (country as Country | undefined) ?? 'ae' };
}
