import dayjs from 'dayjs';

import { env } from '#/core/config/env';
import { COMPONENT_GOOGLE_MAP } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import type { ExpressDeliveryAreas, GeocodeResponse, PlaceDetails } from '#/core/records/location';
import { logError } from '#/core/report';
import { readConfig } from '#/core/settings';
import { http } from '#/platform/http';

import { LocationRestClient, MapsRestClient } from './clients/location';
import { RejectedError, toResult } from './clients/result';

/** Errors of the maps provider, such as an invalid key, also have the HTTP status 200. */
async function fetchFromMaps<Response>(path: string) {
  const response = await MapsRestClient.get<Response & { status?: string }>(path);
  if (response.status !== 'OK' && response.status !== 'ZERO_RESULTS')
    throw new Error(`The maps provider responded with ${response.status}`);
  return response;
}

interface Locale {
  language: string;
  country?: string;
}

const defaults = {
  /** Uses the retailer’s location service instead of the maps provider’s API. */
  useCustomePlacesAPIs: true,
  gmapKey: env.GOOGLE_MAP_ID,
};
const getMapConfig = () => readConfig(SCREEN_NAME_CHECKOUT, COMPONENT_GOOGLE_MAP, defaults);

const toQuery = (params: Record<string, string>) => new URLSearchParams(params).toString();

/** The address and coordinates of a selected suggestion. */
export const fetchLatAndLng = ({
  placeId,
  language,
  country = 'ae',
}: Locale & { placeId: string }) =>
  toResult(async () => {
    const { useCustomePlacesAPIs, gmapKey: key } = getMapConfig();
    const { result } = await (useCustomePlacesAPIs
      ? LocationRestClient.get<PlaceResponse>(`/places?${toQuery({ placeId, language, country })}`)
      : fetchFromMaps<PlaceResponse>(
          `/place/details/json?${toQuery({ place_id: placeId, language, key })}`,
        ));
    if (!result) throw new RejectedError();
    return result;
  }, logError);

type PlaceResponse = { result?: PlaceDetails };

/** The address at a position on the map. */
export const getGeoCodeData = ({
  lat,
  lng,
  language,
  country = 'ae',
}: Locale & { lat: number; lng: number }) =>
  toResult(async () => {
    const { useCustomePlacesAPIs, gmapKey: key } = getMapConfig();
    const latlng = `${lat},${lng}`;
    const response = await (useCustomePlacesAPIs
      ? LocationRestClient.get<GeocodeResponse>(
          `/geocode?${toQuery({ latlng, language, country })}`,
        )
      : fetchFromMaps<GeocodeResponse>(`/geocode/json?${toQuery({ latlng, language, key })}`));
    if (!response.results) throw new RejectedError();
    return response;
  }, logError);

export interface PlaceSuggestion {
  place_id: string;
  description: string;
}

/** Places in the store country that match the input. */
export const searchPlaces = ({ input, language, country = 'ae' }: Locale & { input: string }) =>
  toResult(async () => {
    const { gmapKey: key } = getMapConfig();
    const components = `country:${country}`;
    const { predictions } = await fetchFromMaps<{ predictions?: PlaceSuggestion[] }>(
      `/place/autocomplete/json?${toQuery({ input, language, components, key })}`,
    );
    if (!predictions) throw new RejectedError();
    return predictions;
  }, logError);

/** The minute in the URL prevents outdated copies from caches. */
export const getExpressDeliveryAreas = (file: string) =>
  toResult(async () => {
    const areas = await http<ExpressDeliveryAreas>(`${file}?${dayjs().format('YYYYMMDDHHmm')}`, '');
    if (!areas.features) throw new RejectedError();
    return areas;
  }, logError);
