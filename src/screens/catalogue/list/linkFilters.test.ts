/*
 * Checks both directions between website links and list filters: reading query parameters into
 * filters and a sort order, and writing them back. The expected values also fix the types, since
 * `ft_price` yields strings while `priceRange` yields numbers.
 */
import { parseLink } from '#/core/links';
import type { PlpFilter } from '#/core/records/listing';

import { readLinkFilters, writeLinkFilters } from './linkFilters';

test('a website link sets the filters and the sort order', () => {
  const query = {
    gift_id: '5',
    ft_discount: 'gte20',
    ft_price: '100-500',
    ft_color: 'Red,Blue',
    order: 'price',
    dir: 'asc',
  };
  // `gift_id` lacks the prefix and is ignored.
  expect(readLinkFilters({ query })).toEqual({
    filters: [
      { discount: { min: 20, max: null, type: 'range' } },
      { price: { min: '100', max: '500', type: 'range' } },
      { color: { in: ['Red', 'Blue'] } },
    ],
    sort: { key: 'price', order: 'asc' },
  });
  expect(readLinkFilters({ query: { ft_discount: 'lte50' } }).filters).toEqual([
    { discount: { min: null, max: 50, type: 'range' } },
  ]);
  // A repeated parameter gives one filter for each occurrence, unlike the comma list above, which
  // gives one filter with two values.
  expect(
    readLinkFilters(parseLink('/sofas?ft_color=Red&ft_color=Blue&priceRange=9-')).filters,
  ).toEqual([
    { color: { in: ['Red'] } },
    { color: { in: ['Blue'] } },
    { price: { min: 9, max: null, type: 'range' } },
  ]);
  expect(readLinkFilters()).toEqual({ filters: [], sort: { key: '', order: '' } });
});

test('selected filters and the sort order are written to a link', () => {
  const filters: PlpFilter[] = [
    { color: { in: ['Red', 'Blue'] } },
    { price: { min: 100, max: 500, type: 'range' } },
    { discount: { min: 20, max: 100, type: 'range' } },
    { brand: { in: [] } },
  ];
  // The empty brand filter leaves no parameter, and the discount keeps just its lower bound, so
  // its max of 100 is not written.
  expect(writeLinkFilters(filters, { key: 'price', order: 'asc' })).toEqual({
    query: {
      ft_color: 'Red,Blue',
      ft_price: '100-500',
      ft_discount: 'gte20',
      order: 'price',
      dir: 'asc',
    },
  });
});
