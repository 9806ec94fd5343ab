import { getCountryData } from './countries';
import { GENERIC_ERROR_MESSAGE } from './errors';

test('getCountryData returns undefined for countries without a store', () => {
  expect(getCountryData({})?.currency).toBe('AED');
  expect(getCountryData({ country: 'om' })?.currency).toBe('OMR');
  expect(['kw', 'AE', ''].map((country) => getCountryData({ country }))).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

test.each([
  ['en', 'The Requested quantity is not available', 'The Requested quantity is not available'],
  ['ar', 'The requested quantity is not available', 'The requested quantity is not available'],
  ['ar', 'الكمية المطلوبة غير متوفرة', 'الكمية المطلوبة غير متوفرة'],
  ['ar', 'Cannot read properties of undefined', 'هناك خطأ ما'],
  ['en', 'Internal error', 'Something went wrong!'],
  [undefined, undefined, 'Something went wrong!'],
])('error message in %s for "%s": "%s"', (language, message, expected) => {
  expect(GENERIC_ERROR_MESSAGE(language, message)).toBe(expected);
});
