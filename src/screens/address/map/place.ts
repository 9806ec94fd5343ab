import type { KnownCountry } from '#/core/constants/countries';
import type { Address } from '#/core/records/address';
import type { GeocodeResponse } from '#/core/records/location';
import type { Point } from '#/platform/position';

/** A selected point with its geocoding response. */
export interface Place extends Point {
  geocode: GeocodeResponse;
}

/** The address’s coordinates, if it was selected on a map. */
export function getCoordinates({ latitude, longitude }: Address): Point | undefined {
  const point = { latitude: Number(latitude), longitude: Number(longitude) };
  return point.latitude && point.longitude ? point : undefined;
}

/** Initial map centre by country. The settings can override it. */
export const defaultLocations: Record<KnownCountry, Point> = {
  ae: { latitude: 25.1675739, longitude: 55.2614555 },
  qa: { latitude: 25.2842534, longitude: 51.3719073 },
  om: { latitude: 23.5880307, longitude: 58.3828717 },
  kw: { latitude: 29.3760606, longitude: 47.9468472 },
  bh: { latitude: 26.2213902, longitude: 50.5848642 },
};

/** The geocoder returns address components within the first result, or as separate results. */
function findComponent(response: GeocodeResponse, type: string) {
  const results = response.results ?? [];
  const hasType = ({ types }: { types?: string[] }) => types?.[0] === type;
  const separateResult = results.find(hasType);
  return results[0]?.address_components?.find(hasType) ?? separateResult?.address_components?.[0];
}

export const getCity = (response: GeocodeResponse) =>
  findComponent(response, 'locality')?.long_name;

export const getRegion = (response: GeocodeResponse) =>
  findComponent(response, 'administrative_area_level_1')?.long_name;

export const getCountryId = (response: GeocodeResponse) =>
  findComponent(response, 'country')?.short_name;

export const getPlusCode = ({ plus_code: code }: GeocodeResponse) =>
  code?.compound_code ?? code?.global_code;

export const isInCountry = (response: GeocodeResponse, country: string) =>
  getCountryId(response)?.toLowerCase() === country.toLowerCase();
