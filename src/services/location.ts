import type { GeocodeResponse, PlaceDetails } from '#/core/records/location';
import { logError } from '#/core/report';

import { LocationRestClient } from './clients/location';
import { Refusal, resultOf } from './clients/result';

interface Audience {
  language: string;
  country?: string;
}

/** Where a place is that was chosen among the suggestions. */
export const fetchLatAndLng = ({
  placeId,
  language,
  country = 'ae',
}: Audience & { placeId: string }) =>
  resultOf(async () => {
    const query = new URLSearchParams({ placeId, language, country });
    const { result } = await LocationRestClient.get<{ result?: PlaceDetails }>(`/places?${query}`);
    if (!result) throw new Refusal();
    return result;
  }, logError);

/** The address of a point on the map. */
export const getGeoCodeData = ({
  lat,
  lng,
  language,
  country = 'ae',
}: Audience & { lat: number; lng: number }) =>
  resultOf(async () => {
    const query = new URLSearchParams({ latlng: `${lat},${lng}`, language, country });
    const answer = await LocationRestClient.get<GeocodeResponse>(`/geocode?${query}`);
    if (!answer.results) throw new Refusal();
    return answer;
  }, logError);

export interface PlaceSuggestion {
  place_id: string;
  description: string;
}

/** Places of the store country whose names hold the typed text. */
export const searchPlaces = ({ input, language, country = 'ae' }: Audience & { input: string }) =>
  resultOf(async () => {
    const query = new URLSearchParams({ input, language, components: `country:${country}` });
    const answer = await LocationRestClient.get<{ predictions?: PlaceSuggestion[] }>(
      `/autocomplete?${query}`,
    );
    return answer.predictions ?? [];
  }, logError);
