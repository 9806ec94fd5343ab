import { hashKey, skipToken, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { useQueryKeys } from '#/core/queryKeys';
import { useAppSelector } from '#/core/store';
import { canConfirmInitialLocation } from '#/platform/map';
import type { Point } from '#/platform/position';
import { RejectedError, unwrap } from '#/services/clients/result';
import { fetchLatAndLng, getGeoCodeData, type PlaceSuggestion } from '#/services/location';

import type { Place } from './place';

type Target = Point | PlaceSuggestion;

interface Selection {
  target?: Target;
  /** The map’s position until a search result has been located. */
  previousPoint: Point;
}

/** The point under the pin and its address. */
export function useLocationPicker(start: Point) {
  const { language, country } = useAppSelector((state) => state.auth);
  const [{ target, previousPoint }, setSelection] = useState<Selection>({
    target: canConfirmInitialLocation ? start : undefined,
    previousPoint: start,
  });
  const {
    data: place,
    isLoading,
    isLoadingError,
    refetch,
  } = useQuery({
    queryKey: useQueryKeys().place(target),
    queryFn: target ? () => findPlace(target, { language, country }) : skipToken,
  });

  const point = target && isPoint(target) ? target : (place ?? previousPoint);

  function select(newTarget: Target) {
    setSelection({ target: newTarget, previousPoint: point });
    // Selecting the same place again is a retry.
    if (isLoadingError && hashKey([newTarget]) === hashKey([target])) void refetch();
  }

  return {
    point,
    place,
    isLoadingAddress: isLoading,
    hasFailed: isLoadingError,
    retry: refetch,
    select,
    /** Returns whether the customer moved the map: it also becomes idle after an animation. */
    handleMapIdle(centre: Point, isGesture = false) {
      const isMoved = isGesture || !isSamePlace(centre, point);
      if (isMoved) select(centre);
      return isMoved;
    },
  };
}

type Locale = { language: string; country: string };

async function findPlace(target: Target, locale: Locale): Promise<Place> {
  if (isPoint(target)) {
    const { latitude, longitude } = target;
    const geocode = await unwrap(getGeoCodeData({ lat: latitude, lng: longitude, ...locale }));
    return { latitude, longitude, geocode };
  }
  const details = await unwrap(fetchLatAndLng({ placeId: target.place_id, ...locale }));
  const location = details.geometry?.location;
  if (!location) throw new RejectedError('The place has no location');
  const geocode = { results: [details], plus_code: details.plus_code ?? {}, status: 'OK' };
  return { latitude: location.lat, longitude: location.lng, geocode };
}

const isPoint = (target: Target): target is Point => 'latitude' in target;

/** Within about ten metres. */
const isSamePlace = (one: Point, other: Point) =>
  Math.abs(one.latitude - other.latitude) < 1e-4 &&
  Math.abs(one.longitude - other.longitude) < 1e-4;
