import { parseJsonWithoutNulls } from './json';

test('what is null is missing, also within lists and records', () => {
  expect(parseJsonWithoutNulls('null')).toBeNull();
  expect(
    parseJsonWithoutNulls('{"rows":null,"tabs":[null,{"title":"Beds","rows":[null]}],"most":0}'),
  ).toEqual({
    tabs: [{ title: 'Beds', rows: [] }],
    most: 0,
  });
});
