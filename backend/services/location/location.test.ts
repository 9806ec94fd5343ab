/*
 * Tests geocoding, suggestions and place lookups through REST requests to a test backend,
 * including the path from a suggestion to its place across both services.
 */
import settings from '../../../settings.json';
import { testBackend } from '../../testing';

const { requestRest } = testBackend();

test.each([
  ['25.2195,55.2577', 'AE', 'Dubai'],
  ['26.22,50.58', 'BH', 'Manama'],
  ['26.28,50.21', 'SA', 'Al Khobar'],
  ['24.26,55.75', 'AE', 'Al Ain'],
])('the point %s is in %s', async (point, country, city) => {
  // `country=ae` is sent even for points in Bahrain and Saudi Arabia: the country must come from
  // the coordinates, not from the request.
  const { body } = await requestRest(
    `/location/maps/geocode?latlng=${point}&language=ar&country=ae`,
  );
  const parts = body.results[0].address_components;
  expect(parts.find(({ types }: { types: string[] }) => types[0] === 'country').short_name).toBe(
    country,
  );
  // A second request in English is needed because the first address is in Arabic.
  const english = await requestRest(`/location/maps/geocode?latlng=${point}&language=en`);
  expect(english.body.results[0].formatted_address).toContain(city);
});

test('points at sea and invalid points have no address', async () => {
  // One point is too far from any place, the other isn't a number.
  for (const point of ['15,65', 'x']) {
    const { body } = await requestRest(`/location/maps/geocode?latlng=${point}`);
    expect(body).toMatchObject({ status: 'ZERO_RESULTS', results: [] });
  }
});

test('the place of a suggestion can be fetched by its ID', async () => {
  const { body } = await requestRest(
    `/maps/place/autocomplete/json?input=marina&components=country:qa&key=${settings.GOOGLE_MAP_ID}`,
  );
  expect(body.predictions).toHaveLength(1);
  const [{ place_id: id }] = body.predictions;
  // The ID comes from `/maps` but is used with `/location/maps`, so both must share their IDs.
  const place = await requestRest(`/location/maps/places?placeId=${id}&language=en&country=qa`);
  expect(place.body.result).toMatchObject({
    geometry: { location: { lat: 25.41 } },
    formatted_address: expect.stringContaining('Lusail'),
  });
});
