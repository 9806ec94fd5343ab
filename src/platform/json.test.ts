import { parseJsonWithoutNulls } from './json';

test('null values are removed from nested objects and arrays', () => {
  expect(parseJsonWithoutNulls('null')).toBeNull();
  expect(
    parseJsonWithoutNulls('{"rows":null,"tabs":[null,{"title":"Beds","rows":[null]}],"most":0}'),
  ).toEqual({
    tabs: [{ title: 'Beds', rows: [] }],
    most: 0,
  });
});
