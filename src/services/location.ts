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

interface Locale {
  language: string;
  country?: string;
}

const switches = {
  /** The retailer's location service answers; without it the maps company is asked itself. */
  useCustomePlacesAPIs: true,
  gmapKey: env.GOOGLE_MAP_ID,
};
const mapSwitches = () => readConfig(SCREEN_NAME_CHECKOUT, COMPONENT_GOOGLE_MAP, switches);

const queryOf = (params: Record<string, string>) => new URLSearchParams(params).toString();

/** Where a place is that was chosen among the suggestions. */
export const fetchLatAndLng = ({
  placeId,
  language,
  country = 'ae',
}: Locale & { placeId: string }) =>
  toResult(async () => {
    const { useCustomePlacesAPIs, gmapKey: key } = mapSwitches();
    const { result } = await (useCustomePlacesAPIs
      ? LocationRestClient.get<PlaceAnswer>(`/places?${queryOf({ placeId, language, country })}`)
      : MapsRestClient.get<PlaceAnswer>(
          `/place/details/json?${queryOf({ place_id: placeId, language, key })}`,
        ));
    if (!result) throw new RejectedError();
    return result;
  }, logError);

type PlaceAnswer = { result?: PlaceDetails };

/** The address of a point on the map. */
export const getGeoCodeData = ({
  lat,
  lng,
  language,
  country = 'ae',
}: Locale & { lat: number; lng: number }) =>
  toResult(async () => {
    const { useCustomePlacesAPIs, gmapKey: key } = mapSwitches();
    const latlng = `${lat},${lng}`;
    const answer = await (useCustomePlacesAPIs
      ? LocationRestClient.get<GeocodeResponse>(
          `/geocode?${queryOf({ latlng, language, country })}`,
        )
      : MapsRestClient.get<GeocodeResponse>(`/geocode/json?${queryOf({ latlng, language, key })}`));
    if (!answer.results) throw new RejectedError();
    return answer;
  }, logError);

export interface PlaceSuggestion {
  place_id: string;
  description: string;
}

/** Places of the store country whose names hold the typed text. */
export const searchPlaces = ({ input, language, country = 'ae' }: Locale & { input: string }) =>
  toResult(async () => {
    const { gmapKey: key } = mapSwitches();
    const components = `country:${country}`;
    const { predictions } = await MapsRestClient.get<{ predictions?: PlaceSuggestion[] }>(
      `/place/autocomplete/json?${queryOf({ input, language, components, key })}`,
    );
    if (!predictions) throw new RejectedError();
    return predictions;
  }, logError);

/**
 * Where express delivery goes. The minute in the address keeps caches from answering with an old
 * copy.
 */
export const getExpressDeliveryAreas = (file: string) =>
  toResult(async () => {
    const areas = await http<ExpressDeliveryAreas>(`${file}?${dayjs().format('YYYYMMDDHHmm')}`, '');
    if (!areas.features) throw new RejectedError();
    return areas;
  }, logError);
