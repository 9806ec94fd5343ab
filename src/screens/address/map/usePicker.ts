import { useEffect, useState } from 'react';

import { useAppSelector } from '#/core/store';
import { opensOnChoice } from '#/platform/map';
import type { Point } from '#/platform/position';
import { fetchLatAndLng, getGeoCodeData, type PlaceSuggestion } from '#/services/location';

import type { Place } from './place';

type Wanted = Point | PlaceSuggestion;

/** The point under the pin and its address; an answer for an older point is dropped. */
export function usePicker(start: Point) {
  const { language, country } = useAppSelector((state) => state.auth);
  const [wanted, choose] = useState<Wanted | undefined>(opensOnChoice ? start : undefined);
  const [found, setFound] = useState<{ wanted: Wanted; place?: Place }>();

  useEffect(() => {
    if (!wanted) return;
    let isLatest = true;
    void findPlace(wanted, { language, country }).then((place) => {
      if (isLatest) setFound({ wanted, place });
    });
    return () => {
      isLatest = false;
    };
  }, [wanted, language, country]);

  const isLooking = found?.wanted !== wanted;
  const place = isLooking ? undefined : found?.place;
  const point = wanted && isPoint(wanted) ? wanted : (found?.place ?? start);
  return {
    point,
    place,
    isLooking,
    hasFailed: !!wanted && !isLooking && !place,
    choose,
    /** Returns whether the shopper has moved the map. It also rests after moving by itself. */
    restAt(centre: Point) {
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
    return data?.results?.length ? { latitude, longitude, answer: data } : undefined;
  }
  const { data: details } = await fetchLatAndLng({ placeId: wanted.place_id, ...audience });
  const location = details?.geometry?.location;
  if (!location) return undefined;
  const answer = { results: [details], plus_code: details.plus_code ?? {}, status: 'OK' };
  return { latitude: location.lat, longitude: location.lng, answer };
}

const isPoint = (wanted: Wanted): wanted is Point => 'latitude' in wanted;

/** Within about ten metres. */
const isSamePlace = (one: Point, other: Point) =>
  Math.abs(one.latitude - other.latitude) < 1e-4 &&
  Math.abs(one.longitude - other.longitude) < 1e-4;
