import { useAppSelector } from '#/core/store';
import type { Point } from '#/platform/position';

import { defaultLocations } from './place';
import { useMapConfig } from './texts';

/** The initial map centre for the store’s country. */
export function useCountryCentre(): Point {
  const country = useAppSelector((state) => state.auth.country);
  const configured = useMapConfig().defaultLocations[country];
  return configured ?? defaultLocations[country] ?? defaultLocations.ae!;
}
