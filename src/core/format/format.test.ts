import type { CountryCode } from '#/core/constants/countries';
import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';

import {
  pluralize,
  formatList,
  dateCheker,
  emailValidationReg,
  espTransform,
  formatDate,
  getPlpIdAndName,
  isNewerVersion,
  mobileNumberReg,
  passwordReg,
  getDiscountPercent,
  createPrice,
  getTotalPrice,
  replaceVariables,
  truncateString,
  toInternationalNumber,
  youSavedLabel,
} from '.';

describe('prices', () => {
  test.each<[string | number | undefined, CountryCode, string, string]>([
    // amount, country, in lists, at checkout
    [1234.5, 'ae', '1,235', '1,234.50'],
    [1234.5, 'om', '1,234.50', '1,234.500'],
    ['99.90', 'bh', '99.90', '99.900'],
    [1.005, 'bh', '1.01', '1.005'],
    [0.0005, 'bh', '0.00', '0.001'],
    [1234567, 'qa', '1,234,567', '1,234,567'],
    [86.4 * 5, 'ae', '432', '432'],
    [-1234.5, 'qa', '-1,235', '-1,234.50'],
    ['', 'ae', '0', '0'],
    [undefined, 'ae', '0', '0'],
    ['AED 1,250.00', 'ae', '1,250', '1,250'],
  ])('%s in %s is formatted as %s, at checkout as %s', (amount, country, plain, atCheckout) => {
    store.dispatch(setCountry(country));
    expect(espTransform(amount)).toBe(plain);
    expect(espTransform(amount, { atCheckout: true })).toBe(atCheckout);
  });

  test.each([
    [200, 150, '25% OFF - You Saved AED\u00a050'],
    [199.99, 149.99, '25% OFF - You Saved AED\u00a050'],
    [1, 0.71, '29% OFF - You Saved AED\u00a00'],
    [150, 150, ''],
    [150, 200, ''],
    [undefined, undefined, ''],
  ])('saving label for a price reduced from %s to %s: "%s"', (wasPrice, nowPrice, saving) => {
    store.dispatch(setCountry('ae'));
    expect(youSavedLabel({ wasPrice, nowPrice, currency: 'AED' })).toBe(saving);
  });

  const product = (now: number | null, was: number | null, qty: number | null = 1) => ({
    selectedPrice: { specialPrice: now },
    defaultPrice: { specialPrice: was, currency: 'AED' },
    qty,
  });

  test.each([
    ['one product', [product(99.95, 129.9)], 99.95, 129.9, 29.95],
    ['a set', [product(50, 60, 2), product(20, 20)], 120, 140, 20],
    ['a product without a regular price', [product(75, null)], 75, 75, 0],
    ['a product with only a regular price', [product(null, 60)], 60, 60, 0],
    ['a product without a price', [product(null, null)], 0, 0, 0],
    ['a set without quantities', [product(50, 60, null)], NaN, NaN, NaN],
  ])('total price of %s', (_description, products, now, was, saving) => {
    expect(getTotalPrice(products)).toEqual({ now, was, saving, currency: 'AED' });
  });

  test('discount percentages are rounded down, to the nearest or up', () => {
    const third = createPrice(66.5, 100);
    expect([
      getDiscountPercent(third),
      getDiscountPercent(third, 'nearest'),
      getDiscountPercent(third, 'up'),
    ]).toEqual([33, 34, 34]);
    expect(getDiscountPercent(createPrice(93, 100), 'up')).toBe(7);
  });
});

describe('dates', () => {
  const afternoon = new Date(2024, 2, 5, 14, 7, 9);

  test.each([
    ['ll', 'Mar 5, 2024', /2024/],
    ['lll', 'Mar 05, 2024, 02:07:09 PM', /مارس 2024/],
    ['weekday', 'TUE', /الثلاثاء/],
    ['monthDate', 'Mar 5', /5 مارس/],
    ['yyyy-mm-dd', '2024-03-05', /^2024-03-05$/],
  ] as const)('format "%s" in English and Arabic', (pattern, english, arabic) => {
    expect(formatDate(afternoon.toISOString(), pattern)).toBe(english);
    expect(formatDate(String(afternoon.getTime()), pattern)).toBe(english);
    expect(formatDate(afternoon.toISOString(), pattern, 'ar')).toMatch(arabic);
    expect(formatDate('soon', pattern)).toBe('');
  });

  test('Arabic dates have Latin digits even if the device formats them differently', () => {
    const { DateTimeFormat } = Intl;
    const spy = jest
      .spyOn(Intl, 'DateTimeFormat')
      .mockImplementation((_locale, options) => new DateTimeFormat('ar-SA-u-nu-arab', options));
    expect(formatDate(afternoon.toISOString(), 'monthDate', 'ar')).toBe('5 مارس');
    spy.mockRestore();
  });

  test('dateCheker omits the time at midnight', () => {
    expect(dateCheker('2024-03-05 15:07:00')).toBe('March 5th 2024, 3:07 pm');
    expect(dateCheker('2024-03-22 00:00:00')).toBe('March 22nd 2024');
    expect(dateCheker('')).toBeNull();
    expect(dateCheker('soon')).toBeNull();
  });
});

test('replaceVariables ignores the case of placeholders', () => {
  const variables = { amount: '$&5', qty: 2, gone: undefined };
  expect(replaceVariables('{QTY} for {amount}, {qty}{gone}', variables)).toBe('2 for $&5, 2');
  expect(replaceVariables(undefined, variables)).toBe('');
});

test.each([
  [0, '0 items', '0 منتج'],
  [1, '1 item', '1 منتج'],
  [2, '2 items', 'منتجان'],
  [7, '7 items', '7 منتجات'],
  [61, '61 items', '61 منتجاً'],
  [103, '103 items', '103 منتجات'],
])('plural form for %d', (count, english, arabic) => {
  expect(pluralize(count, 'item|items')).toBe(english);
  expect(pluralize(count, 'منتج|منتجان|منتجات|منتجاً')).toBe(arabic);
  expect(pluralize(count, 'Review(s)')).toBe(`${count} Review(s)`);
});

test('formatList separates items that contain commas with semicolons', () => {
  expect(formatList(['Sofa', '', 'Vase'])).toBe('Sofa, Vase');
  expect(formatList(['Sofa, Teal', 'Vase, White'])).toBe('Sofa, Teal; Vase, White');
});

test('the analytics name of a list is that of its widget, else its category, else its row', () => {
  const category = { plpMetaData: { categoryId: 'home/beds', en_title: 'Beds/Frames' } };
  const listName = (list: Parameters<typeof getPlpIdAndName>[0]) =>
    Object.values(getPlpIdAndName(list));

  expect(listName(category)).toEqual(['Beds_Frames', 'home_beds']);
  expect(listName({ rowData: { rowName: 'Offers' } })).toEqual(['Offers', 'Offers']);
  expect(listName({ ...category, variant: 'RECENTLY_VIEWED_ITEMS' })).toEqual([
    'Recently Viewed',
    'recently_viewed',
  ]);
  expect(listName({ ...category, variant: 'crossell-widgets', type: 'pdp' })).toEqual([
    'PDP',
    'PDP',
  ]);
});

test('truncateString shortens texts of more than 25 characters', () => {
  expect(truncateString({ inputString: 'x'.repeat(25) })).toBe('x'.repeat(25));
  expect(truncateString({ inputString: 'x'.repeat(26) })).toBe(`${'x'.repeat(25)}...`);
});

describe('validation patterns', () => {
  test.each([
    [emailValidationReg, ['a.b-c@shop.co.uk'], ['a..b@shop.ae', 'a@shop', 'a@shop.a']],
    [mobileNumberReg, ['551234567', '541234567'], ['0551234567', '531234567']],
    [passwordReg, ['Abcdef1#'], ['Abcde1#', 'Abcdefg1']],
  ])('%s accepts valid and rejects invalid input', (pattern, valid, invalid) => {
    expect(valid.filter((text) => !pattern.test(text))).toEqual([]);
    expect(invalid.filter((text) => pattern.test(text))).toEqual([]);
  });

  test('the email pattern has no catastrophic backtracking', () => {
    const start = performance.now();
    emailValidationReg.test('a'.repeat(5000));
    expect(performance.now() - start).toBeLessThan(500);
  });
});

test.each([
  ['3.1.0', '3.0.9', true],
  ['3.10.0', '3.9.0', true],
  ['3.1', '3.1.0', false],
  ['3.1.0.1', '3.1', true],
  ['2.9.9', '3.0.0', false],
  ['soon', '3.0.0', false],
])('isNewerVersion(%s, %s): %s', (one, other, isNewer) => {
  expect(isNewerVersion(one, other)).toBe(isNewer);
});

test.each([
  ['ae', '0501234567', '971501234567'],
  ['ae', '+971501234567', '971501234567'],
  ['ae', '\u202a+971 (0)50 123-4567\u202c', '971501234567'],
  ['ae', '\u200b٠٥٠\u00a0۱۲۳-٤٥٦٧', '971501234567'],
  ['om', '96812345', '96896812345'],
  ['om', '0096896812345', '96896812345'],
] as const)('in %s, the international number of %s is %s', (country, input, expected) => {
  expect(toInternationalNumber(input, country)).toBe(expected);
});
