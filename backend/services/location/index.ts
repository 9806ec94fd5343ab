/*
 * Answers place, geocoding and autocomplete requests from the local list of places, in the JSON
 * format of a maps provider. Two services share the same lookups: `/location/maps` and `/maps`,
 * whose JSON routes also check a key. A place ID is looked up directly, coordinates are resolved
 * to the nearest place and given a made-up street, and text input is matched against names. All
 * results in address form go through `toPlaceResult`, so both services return the same structure.
 */
import settings from '../../../settings.json';
import { svgResponse } from '../../http/page';
import { restService } from '../../http/rest';
import type { RestContext } from '../../http/rest';
import { createMatcher } from '../../shop/catalogue/search';
import { places } from './places';
import type { Place } from './places';
import { drawStaticMap } from './staticMap';
import { placePage } from './placePage';

export const locationService = restService('location', '/location/maps', {
  'GET /places': ({ query, language }) => findPlace(query.placeId, language),
  'GET /geocode': ({ query, language }) => findAddress(query.latlng, language),
});

/** Replaces the maps provider: places, geocoding, suggestions and static maps. */
export const mapsService = restService('maps', '/maps', {
  'GET /place/': placePage,
  'GET /place/details/json': requireKey(({ query, language }) =>
    findPlace(query.place_id, language),
  ),
  'GET /geocode/json': requireKey(({ query, language }) => findAddress(query.latlng, language)),
  'GET /place/autocomplete/json': requireKey(suggestPlaces),
  'GET /staticmap': ({ query }) => svgResponse(drawStaticMap(query)),
});

/** Like the maps provider, rejects other keys with the HTTP status 200. */
function requireKey(respond: (context: RestContext) => object) {
  // The refusal contains both `predictions` and `results` as empty arrays, so it fits the
  // autocomplete as well as the geocoding format.
  return (context: RestContext) =>
    context.query.key === settings.GOOGLE_MAP_ID
      ? respond(context)
      : { predictions: [], results: [], status: 'REQUEST_DENIED' };
}

const status = 'OK';

type Language = RestContext['language'];

function findPlace(placeId: string | undefined, language: Language) {
  const place = places.find(({ id }) => id === placeId);
  if (!place) return { status: 'NOT_FOUND' };
  return {
    result: toPlaceResult(place, language),
    status,
  };
}

function findAddress(latlng = '', language: Language) {
  // Input such as `x` gives NaN, and a missing longitude defaults to it. Distances then are NaN
  // too, which fails the limit in `findNearestPlace` and leads to `ZERO_RESULTS`.
  const [lat = NaN, lng = NaN] = latlng.split(',').map(Number);
  const point = { lat, lng };
  const place = findNearestPlace(point);
  if (!place) return { results: [], status: 'ZERO_RESULTS' };

  const { country } = place;
  // The number follows from the coordinates, so repeated requests agree. For 25.2195,55.2577 the
  // floors are 12609 and 27628, their sum 40237 leaves 77 when divided by 80, and the result is
  // street 78.
  const street = { en: `Street ${getStreetNumber(point)}`, ar: `شارع ${getStreetNumber(point)}` };
  // The most specific result comes first, followed by the country alone. Spreading `point` after
  // `place` returns the requested coordinates instead of those of the place.
  return {
    results: [
      toPlaceResult({ ...place, ...point, street }, language),
      {
        types: ['country', 'political'],
        formatted_address: country.name[language],
        address_components: [component(country.name[language], 'country', country.code)],
        geometry: { location: point },
      },
    ],
    status,
  };
}

function suggestPlaces({ query, language }: RestContext) {
  // `country:qa` becomes `QA`, the form of the country codes in `places`. Without `components`,
  // all countries are searched.
  const country = query.components?.replace('country:', '').toUpperCase();
  const matches = createMatcher(query.input ?? '');
  // English and Arabic names are joined for matching, so input in either language works whatever
  // the language of the response. At most five places are returned, in the order of `places`.
  const predictions = places
    .filter((place) => !country || place.country.code === country)
    .filter(({ name, city }) => matches([name.en, name.ar, city.en, city.ar].join(' ')))
    .slice(0, 5)
    .map((place) => ({
      place_id: place.id,
      description: addressOf(place, language),
      structured_formatting: {
        main_text: place.name[language],
        secondary_text: `${place.city[language]} - ${place.country.name[language]}`,
      },
    }));
  return { predictions, status };
}

type Point = { lat: number; lng: number };
/**
 * The street exists only for geocoded points. Its presence makes a result a `street_address`
 * instead of a `sublocality`.
 */
type PlaceWithStreet = Place & { street?: Place['name'] };

function toPlaceResult(place: PlaceWithStreet, language: Language) {
  const { id, street, name, city, region, country, lat, lng } = place;
  return {
    place_id: id,
    types: [street ? 'street_address' : 'sublocality'],
    formatted_address: addressOf(place, language),
    address_components: [
      ...(street ? [component(street[language], 'route')] : []),
      component(name[language], 'sublocality'),
      component(city[language], 'locality'),
      component(region[language], 'administrative_area_level_1'),
      component(country.name[language], 'country', country.code),
    ],
    geometry: { location: { lat, lng } },
  };
}

/**
 * The short name repeats the long one unless it's given, as with country codes.
 */
const component = (long_name: string, type: string, short_name = long_name) => ({
  long_name,
  short_name,
  types: [type, 'political'],
});

/**
 * A missing street adds an empty array, which `flatMap` removes, so the address doesn't begin with
 * a separator.
 */
const addressOf = ({ street, name, city, country }: PlaceWithStreet, language: Language) =>
  [street, name, city, country.name].flatMap((part) => part?.[language] ?? []).join(' - ');

/** Undefined for points far from any place, e.g. at sea. */
function findNearestPlace({ lat, lng }: Point): Place | undefined {
  // A degree of longitude shrinks with the cosine of the latitude, to about 0.91 of a degree of
  // latitude at 25° north. Without this factor, places to the east or west would seem too far
  // away. The limit of 1.5 degrees is roughly 165 kilometres.
  const [nearest] = places
    .map((place) => ({
      place,
      degrees: Math.hypot(place.lat - lat, (place.lng - lng) * Math.cos((lat * Math.PI) / 180)),
    }))
    .filter(({ degrees }) => degrees < 1.5)
    .sort((a, b) => a.degrees - b.degrees);
  return nearest?.place;
}

/** Streets are about 200 metres apart. Nearby points have the same number. */
const getStreetNumber = ({ lat, lng }: Point) =>
  1 + ((Math.floor(lat * 500) + Math.floor(lng * 500)) % 80);
