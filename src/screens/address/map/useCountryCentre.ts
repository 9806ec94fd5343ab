import { useAppSelector } from '#/core/store';
import type { Point } from '#/platform/position';

import { defaultLocations } from './place';
import { useMapConfig } from './texts';

/** Where the map of the store country opens. */
export function useCountryCentre(): Point {
  const country = useAppSelector((state) => state.auth.country);
  const delivered = useMapConfig().defaultLocations[country];
  return delivered ?? defaultLocations[country] ?? defaultLocations.ae!;
}
