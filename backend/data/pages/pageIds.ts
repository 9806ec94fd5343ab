import { countries } from '../../http/requestContext';
import type { Country } from '../../shop/types';

/** Landing pages have a version for each country, because prices differ. */
export const pageIdFor = (page: string, country: Country) =>
  country === 'ae' ? page : `${page}-${country}`;

export function parsePageId(id: string): { page: string; country: Country } {
  const name = id.replace(/^\/?landing\//, '');
  const country = countries.find((each) => name.endsWith(`-${each}`));
  return country ? { page: name.slice(0, -3), country } : { page: name, country: 'ae' };
}
