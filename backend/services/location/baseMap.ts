import { readFileSync } from 'node:fs';

import type { Feature, FeatureCollection, Geometry, Position } from 'geojson';
import { merge, mesh } from 'topojson-client';
import type { Topology } from 'topojson-client';

import { places } from './places';
import type { Place } from './places';

/** Map data of the Gulf, created on first use because reading the atlas is slow. */
export const readBaseMap = () => (baseMap ??= createBaseMap());
let baseMap: FeatureCollection | undefined;

const readAtlas = (): Topology =>
  JSON.parse(readFileSync(require.resolve('world-atlas/countries-10m.json'), 'utf8'));

const createBaseMap = (atlas = readAtlas()): FeatureCollection => ({
  type: 'FeatureCollection',
  features: [
    feature('district', { type: 'MultiPolygon', coordinates: places.map(toDistrict) }),
    feature('street', { type: 'MultiLineString', coordinates: places.flatMap(toStreets) }),
    feature('road', { type: 'MultiLineString', coordinates: createRoads() }),
    feature('border', createBorders(atlas)),
    feature('sea', {
      type: 'Polygon',
      coordinates: [createWorldOutline(), ...createCoastlines(atlas)],
    }),
    ...places.map((place) => label('place', place, place.name)),
    ...findCityCentres().map((place) => label('city', place, place.city)),
  ],
});

function feature(kind: string, geometry: Geometry, names: object = {}): Feature {
  return { type: 'Feature', properties: { kind, ...names }, geometry };
}

const label = (kind: string, { lng, lat }: Place, name: Place['name']) =>
  feature(kind, { type: 'Point', coordinates: [lng, lat] }, name);

/** Distance between streets in degrees, about 200 metres, as in `getStreetNumber`. */
const BLOCK = 0.002;
const RADIUS = 0.018;

/** A circle of land around a place, even where the coastline of the atlas is too coarse. */
function toDistrict({ lng, lat }: Place): Position[][] {
  const angles = Array.from({ length: 33 }, (_, corner) => (corner / 16) * Math.PI);
  return [
    line(
      ...angles.map((angle) => [lng + RADIUS * Math.cos(angle), lat + RADIUS * Math.sin(angle)]),
    ),
  ];
}

function toStreets({ lng, lat }: Place): Position[][] {
  const halfLengthAt = (distance: number) => Math.sqrt(Math.max(0, RADIUS ** 2 - distance ** 2));
  return [
    ...blocksAround(lat).map((south) => {
      const halfLength = halfLengthAt(south - lat);
      return line([lng - halfLength, south], [lng + halfLength, south]);
    }),
    ...blocksAround(lng).map((west) => {
      const halfLength = halfLengthAt(west - lng);
      return line([west, lat - halfLength], [west, lat + halfLength]);
    }),
  ];
}

const blocksAround = (center: number) =>
  Array.from({ length: 19 }, (_, block) => (Math.round(center / BLOCK) + block - 9) * BLOCK);

/** Connects each place with the next one in its country. */
const createRoads = () =>
  places.flatMap((place, index) => {
    const next = places[index + 1];
    if (next?.country.code !== place.country.code) return [];
    return [line([place.lng, place.lat], [next.lng, next.lat])];
  });

/** Uses the first district of each city. */
const findCityCentres = () =>
  places.filter((place, index) => places[index - 1]?.city.en !== place.city.en);

/** All countries visible on a map of the Gulf, by their numeric ISO 3166 codes. */
function findGulfCountries(atlas: Topology) {
  const countryCodes = [
    '784',
    '048',
    '634',
    '512',
    '682',
    '414',
    '887',
    '368',
    '364',
    '586',
    '004',
  ];
  return atlas.objects.countries.geometries.filter(({ id = '' }) => countryCodes.includes(id));
}

function createBorders(atlas: Topology) {
  const geometries = findGulfCountries(atlas);
  const sharedBorders = mesh(atlas, { type: 'GeometryCollection', geometries }, (a, b) => a !== b);
  return { ...sharedBorders, coordinates: sharedBorders.coordinates.map(roundCoordinates) };
}

const createCoastlines = (atlas: Topology) =>
  merge(atlas, findGulfCountries(atlas)).coordinates.flatMap(([coastline]) =>
    coastline ? [roundCoordinates(coastline)] : [],
  );

const createWorldOutline = (): Position[] => [
  [-180, -85],
  [180, -85],
  [180, 85],
  [-180, 85],
  [-180, -85],
];

const line = (...points: Position[]) => roundCoordinates(points);

/** Rounds to about ten metres, which halves the size. */
const roundCoordinates = (points: Position[]) =>
  points.map((point) => point.map((degrees) => Number(degrees.toFixed(4))));
