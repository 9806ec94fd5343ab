import { testBackend } from '../../../backend/testing';
import { getProductList, type ListRequest, readCategoryLink } from '.';

const { faults } = testBackend();

test.each([
  ['/furniture/sofas', { categoryId: 'furniture/sofas' }],
  ['', {}],
  ['catalogsearch/?q=sofa', { query: 'sofa' }],
  ['catalogsearch?q=sofa', { categoryId: 'catalogsearch', query: 'sofa' }],
  ['search/?q=&query=red+chair', { query: 'red chair' }],
  ['search/?query=Chairs%20%26%20Stools#top', { query: 'Chairs & Stools' }],
  ['50%-off', { categoryId: '50%-off' }],
  [
    'sale?sortKey=discount_percentage&sortDirection=DESC',
    { categoryId: 'sale', sort: { key: 'discount', order: 'desc' } },
  ],
  ['sale?sortKey=price', { categoryId: 'sale' }],
  ['sale?priceRange=100-500', { categoryId: 'sale', price: { min: 100, max: 500, type: 'range' } }],
  ['sale?priceRange=100-', { categoryId: 'sale', price: { min: 100, max: null, type: 'range' } }],
])('parses the category link "%s"', (link, expected) => {
  expect(readCategoryLink(link)).toEqual(expected);
});

async function getPrices(request: ListRequest) {
  const { data } = await getProductList({ pageSize: 100, ...request });
  const products = data?.blocks?.flatMap(({ columns }) => columns ?? []) ?? [];
  return products.map(({ product }) => product?.selectedPrice?.specialPrice ?? 0);
}

test('a link’s price range and sort order apply until the customer changes them', async () => {
  const link = 'furniture?priceRange=300-900&sortKey=price&sortDirection=ASC';
  const filters: ListRequest['filters'] = [];
  const lowestFirst = await getPrices({
    categoryId: link,
    filters,
    sort: { key: '', order: '' },
  });
  expect(lowestFirst).toEqual(lowestFirst.toSorted((one, other) => one - other));
  expect(lowestFirst.length).toBeGreaterThan(5);
  expect(lowestFirst.every((price) => price >= 300 && price <= 900)).toBe(true);
  expect(filters).toEqual([]);

  const highestFirst = await getPrices({ categoryId: link, sort: { key: 'price', order: 'desc' } });
  expect(highestFirst).toEqual(lowestFirst.toReversed());

  const cheap = [{ price: { min: 0, max: 400, type: 'range' as const } }];
  expect(Math.min(...(await getPrices({ categoryId: link, filters: cheap })))).toBeLessThan(300);
});

test('products are sorted by ID, after those without a position', async () => {
  const { data } = await getProductList({ numColumns: 10 });
  const getIds = (list: typeof data) =>
    list?.blocks?.[0]?.columns?.flatMap(({ product }) => product?.id ?? []) ?? [];
  const [first = '', second = '', third = ''] = getIds(data);

  const filters = [{ id: { in: [first, second, third] } }];
  const ordered = await getProductList({ numColumns: 10, filters, sortedById: [third, first] });
  expect(getIds(ordered.data)).toEqual([second, third, first]);
});

test('a failed request returns an error instead of throwing', async () => {
  faults.set({ service: 'listing', kind: 'down' });
  expect(await getProductList({})).toMatchObject({ success: false, data: null });
});
