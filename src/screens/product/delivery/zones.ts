import type { ExpressDeliveryArea, ExpressDeliveryAreas } from '#/core/records/location';
import { logError } from '#/core/report';

type Coordinate = number | string;
type Point = readonly [longitude: Coordinate, latitude: Coordinate];

export interface DeliveryZoneMatch {
  inside: boolean;
  /** The ID of the zone. */
  id: number | string | null;
  /** 1 within the city limits. */
  c?: number | null;
  /** 1 for a remote area. */
  r?: number | null;
  /** The emirate. */
  e?: string | null;
}

interface ZoneQuery {
  point?: Point;
  featureCollection?: ExpressDeliveryAreas;
}

/** Finds the delivery area of a location. If areas overlap, the first one counts. */
export function isPointInFeatures({ point, featureCollection }: ZoneQuery): DeliveryZoneMatch {
  try {
    const area =
      point &&
      featureCollection?.features?.find(({ geometry }) =>
        getOuterRings(geometry).some((ring) => isInside(ring, point)),
      );
    if (!area) return { inside: false, id: null };
    const { id, c, r, e } = area.properties;
    return { inside: true, id: id || null, c: c || null, r: r || null, e: e || null };
  } catch (error) {
    logError(error);
    return { inside: false, id: null };
  }
}

type Ring = number[][];

/** Only the outer rings: holes count as part of an area. */
function getOuterRings(geometry: ExpressDeliveryArea['geometry']): Ring[] {
  if (geometry.type === 'Polygon') return geometry.coordinates.slice(0, 1);
  return geometry.type === 'MultiPolygon'
    ? geometry.coordinates.flatMap(([first]) => [first ?? []])
    : [];
}

/** Ray casting: a ray from a point inside crosses the border an odd number of times. */
function isInside(ring: Ring, [longitude, latitude]: Point): boolean {
  const [x, y] = [Number(longitude), Number(latitude)];
  const crossed = ring.filter(([toX = NaN, toY = NaN], index) => {
    const [fromX = NaN, fromY = NaN] = ring.at(index - 1) ?? [];
    return toY > y !== fromY > y && x < ((fromX - toX) * (y - toY)) / (fromY - toY) + toX;
  });
  return crossed.length % 2 === 1;
}
