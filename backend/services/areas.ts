/*
 * Serves a fixed list of delivery areas. The list is built once, when the module loads, so the
 * helpers declared as constants must stand above it; the route may stand before it because it
 * reads the list only on a request.
 */
import { restService } from '../http/rest';

/** Areas with express delivery, as GeoJSON. */
export const areasService = restService('areas', '/areas', {
  'GET /': () => ({ type: 'FeatureCollection', features: deliveryAreas }),
});

/**
 * Longitude comes first, as GeoJSON requires.
 */
type Ring = [lng: number, lat: number][];

/**
 * GeoJSON rings end where they start, so a box of four corners becomes five points. An empty ring
 * stays empty.
 */
const closeRing = (ring: Ring): Ring => [...ring, ...ring.slice(0, 1)];

/** `c` marks an area inside city limits, `r` a remote one. */
function area(id: number, name: string, flags: { r?: 1; c?: 1 }, ...rings: Ring[]) {
  const [outline = []] = rings;
  return {
    type: 'Feature' as const,
    properties: { id, e: name, r: 0, c: 0, ...flags },
    geometry:
      rings.length === 1
        ? { type: 'Polygon' as const, coordinates: [closeRing(outline)] }
        : { type: 'MultiPolygon' as const, coordinates: rings.map((ring) => [closeRing(ring)]) },
  };
}

/**
 * Lists the corners counterclockwise, the direction GeoJSON specifies for outlines.
 */
const box = (west: number, south: number, east: number, north: number): Ring => [
  [west, south],
  [east, south],
  [east, north],
  [west, north],
];

/**
 * Sharjah has two boxes and so becomes a `MultiPolygon`.
 */
const deliveryAreas = [
  area(101, 'Dubai', { c: 1 }, [
    [54.98, 24.97],
    [55.12, 24.93],
    [55.33, 24.98],
    [55.52, 25.1],
    [55.47, 25.26],
    [55.36, 25.29],
    [55.27, 25.29],
    [55.1, 25.15],
  ]),
  area(102, 'Sharjah', { c: 1 }, box(55.36, 25.29, 55.52, 25.38), box(55.42, 25.38, 55.56, 25.45)),
  area(103, 'Abu Dhabi', { c: 1 }, box(54.28, 24.28, 54.72, 24.56)),
  area(104, 'Abu Dhabi', { r: 1 }, box(55.6, 24.1, 55.85, 24.32)),
  area(201, 'Manama', { c: 1 }, box(50.45, 26.1, 50.68, 26.31)),
  area(301, 'Doha', { c: 1 }, box(51.4, 25.2, 51.62, 25.46)),
  area(401, 'Muscat', { c: 1 }, box(58.15, 23.5, 58.62, 23.7)),
];
