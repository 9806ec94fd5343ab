import { readFileSync } from 'node:fs';

import type { Feature, FeatureCollection, Geometry, Position } from 'geojson';
import { merge, mesh } from 'topojson-client';
import type { Topology } from 'topojson-client';

import { places } from './places';
import type { Place } from './places';

/** What a map of the Gulf is drawn from. The shapes of all countries are read for the first one. */
export const readBaseMap = () => (ground ??= drawGround());
let ground: FeatureCollection | undefined;

const readAtlas = (): Topology =>
  JSON.parse(readFileSync(require.resolve('world-atlas/countries-10m.json'), 'utf8'));

const drawGround = (atlas = readAtlas()): FeatureCollection => ({
  type: 'FeatureCollection',
  features: [
    feature('district', { type: 'MultiPolygon', coordinates: places.map(districtOf) }),
    feature('street', { type: 'MultiLineString', coordinates: places.flatMap(streetsOf) }),
    feature('road', { type: 'MultiLineString', coordinates: roads() }),
    feature('border', borders(atlas)),
    feature('sea', { type: 'Polygon', coordinates: [wholeWorld(), ...shores(atlas)] }),
    ...places.map((place) => label('place', place, place.name)),
    ...centres().map((place) => label('city', place, place.city)),
  ],
});

function feature(kind: string, geometry: Geometry, names: object = {}): Feature {
  return { type: 'Feature', properties: { kind, ...names }, geometry };
}

const label = (kind: string, { lng, lat }: Place, name: Place['name']) =>
  feature(kind, { type: 'Point', coordinates: [lng, lat] }, name);

/** Streets are about 200 metres apart, as the addresses of map points count them. */
const BLOCK = 0.002;
const RADIUS = 0.018;

/** The built-up land around a place, also where the coast of the atlas is too coarse for it. */
function districtOf({ lng, lat }: Place): Position[][] {
  const corners = Array.from({ length: 33 }, (_, corner) => (corner / 16) * Math.PI);
  return [line(...corners.map((at) => [lng + RADIUS * Math.cos(at), lat + RADIUS * Math.sin(at)]))];
}

function streetsOf({ lng, lat }: Place): Position[][] {
  const reachAt = (distance: number) => Math.sqrt(Math.max(0, RADIUS ** 2 - distance ** 2));
  return [
    ...blocksAround(lat).map((south) => {
      const reach = reachAt(south - lat);
      return line([lng - reach, south], [lng + reach, south]);
    }),
    ...blocksAround(lng).map((west) => {
      const reach = reachAt(west - lng);
      return line([west, lat - reach], [west, lat + reach]);
    }),
  ];
}

const blocksAround = (middle: number) =>
  Array.from({ length: 19 }, (_, block) => (Math.round(middle / BLOCK) + block - 9) * BLOCK);

/** From each place to the next of its country. */
const roads = () =>
  places.flatMap((place, index) => {
    const next = places[index + 1];
    if (next?.country.code !== place.country.code) return [];
    return [line([place.lng, place.lat], [next.lng, next.lat])];
  });

/** The first district of each city stands for it. */
const centres = () => places.filter((place, index) => places[index - 1]?.city.en !== place.city.en);

/** By the numbers of ISO 3166: all that a map of the Gulf shows land of. */
function nearby(atlas: Topology) {
  const shown = ['784', '048', '634', '512', '682', '414', '887', '368', '364', '586', '004'];
  return atlas.objects.countries.geometries.filter(({ id = '' }) => shown.includes(id));
}

function borders(atlas: Topology) {
  const geometries = nearby(atlas);
  const between = mesh(atlas, { type: 'GeometryCollection', geometries }, (a, b) => a !== b);
  return { ...between, coordinates: between.coordinates.map(shorten) };
}

const shores = (atlas: Topology) =>
  merge(atlas, nearby(atlas)).coordinates.flatMap(([shore]) => (shore ? [shorten(shore)] : []));

const wholeWorld = (): Position[] => [
  [-180, -85],
  [180, -85],
  [180, 85],
  [-180, 85],
  [-180, -85],
];

const line = (...points: Position[]) => shorten(points);

/** Ten metres are exact enough, and half the size. */
const shorten = (points: Position[]) =>
  points.map((point) => point.map((degrees) => Number(degrees.toFixed(4))));
