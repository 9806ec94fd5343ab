import type { KnownCountry } from '#/core/constants/countries';
import type { Address } from '#/core/records/address';
import type { GeocodeResponse } from '#/core/records/location';
import type { Point } from '#/platform/position';

/** A point that the shopper chose, with what the location service knows of it. */
export interface Place extends Point {
  geocode: GeocodeResponse;
}

/** Where an address is, if it was chosen on a map. */
export function getCoordinates({ latitude, longitude }: Address): Point | undefined {
  const point = { latitude: Number(latitude), longitude: Number(longitude) };
  return point.latitude && point.longitude ? point : undefined;
}

/** Where the map of each country opens, unless the settings tell another place. */
export const defaultLocations: Record<KnownCountry, Point> = {
  ae: { latitude: 25.1675739, longitude: 55.2614555 },
  qa: { latitude: 25.2842534, longitude: 51.3719073 },
  om: { latitude: 23.5880307, longitude: 58.3828717 },
  kw: { latitude: 29.3760606, longitude: 47.9468472 },
  bh: { latitude: 26.2213902, longitude: 50.5848642 },
};

/** The service tells a part of an address in its first result, or as a result of its own. */
function partOf(answer: GeocodeResponse, type: string) {
  const results = answer.results ?? [];
  const isIt = ({ types }: { types?: string[] }) => types?.[0] === type;
  const own = results.find(isIt);
  return results[0]?.address_components?.find(isIt) ?? own?.address_components?.[0];
}

export const getCity = (response: GeocodeResponse) => partOf(response, 'locality')?.long_name;

export const getRegion = (response: GeocodeResponse) =>
  partOf(response, 'administrative_area_level_1')?.long_name;

export const getCountryId = (response: GeocodeResponse) => partOf(response, 'country')?.short_name;

/** Each store delivers in its own country alone. */
export const isInCountry = (response: GeocodeResponse, country: string) =>
  getCountryId(response)?.toLowerCase() === country.toLowerCase();
