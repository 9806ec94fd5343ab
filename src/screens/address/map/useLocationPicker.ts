import { useState } from 'react';

import { useAppSelector } from '#/core/store';
import { useQuery } from '#/core/useQuery';
import { canConfirmInitialLocation } from '#/platform/map';
import type { Point } from '#/platform/position';
import { fetchLatAndLng, getGeoCodeData, type PlaceSuggestion } from '#/services/location';

import type { Place } from './place';

type Wanted = Point | PlaceSuggestion;

interface Choice {
  wanted?: Wanted;
  /** Where the map is until a place from the search is found. */
  from: Point;
}

/** The point under the pin and its address. */
export function useLocationPicker(start: Point) {
  const { language, country } = useAppSelector((state) => state.auth);
  const [{ wanted, from }, setChoice] = useState<Choice>({
    wanted: canConfirmInitialLocation ? start : undefined,
    from: start,
  });
  const { data: place, isLoading } = useQuery(
    async () => {
      const found = wanted && (await findPlace(wanted, { language, country }));
      return { success: !!found, data: found };
    },
    JSON.stringify([wanted, language]),
    { isPublic: true },
  );

  const isLooking = !!wanted && isLoading;
  const point = wanted && isPoint(wanted) ? wanted : (place ?? from);
  const choose = (next: Wanted) => setChoice({ wanted: next, from: point });
  return {
    point,
    place,
    isLooking,
    hasFailed: !!wanted && !isLooking && !place,
    choose,
    /** Returns whether the shopper has moved the map. It also rests after moving by itself. */
    handleMapIdle(centre: Point) {
      const isMoved = !isSamePlace(centre, point);
      if (isMoved) choose(centre);
      return isMoved;
    },
  };
}

type Audience = { language: string; country: string };

async function findPlace(wanted: Wanted, audience: Audience): Promise<Place | undefined> {
  if (isPoint(wanted)) {
    const { latitude, longitude } = wanted;
    const { data } = await getGeoCodeData({ lat: latitude, lng: longitude, ...audience });
    return data?.results?.length ? { latitude, longitude, geocode: data } : undefined;
  }
  const { data: details } = await fetchLatAndLng({ placeId: wanted.place_id, ...audience });
  const location = details?.geometry?.location;
  if (!location) return undefined;
  const answer = { results: [details], plus_code: details.plus_code ?? {}, status: 'OK' };
  return { latitude: location.lat, longitude: location.lng, geocode: answer };
}

const isPoint = (wanted: Wanted): wanted is Point => 'latitude' in wanted;

/** Within about ten metres. */
const isSamePlace = (one: Point, other: Point) =>
  Math.abs(one.latitude - other.latitude) < 1e-4 &&
  Math.abs(one.longitude - other.longitude) < 1e-4;
