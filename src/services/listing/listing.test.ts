import { testBackend } from '../../../backend/testing';
import { getProductList, type ListRequest, readCategoryLink } from '.';

const { faults } = testBackend();
beforeAll(() => void jest.spyOn(console, 'info').mockImplementation());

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
])('the link "%s" asks for its list', (link, asked) => {
  expect(readCategoryLink(link)).toEqual(asked);
});

async function pricesIn(request: ListRequest) {
  const { data } = await getProductList({ pageSize: 100, ...request });
  const products = data?.blocks?.flatMap(({ columns }) => columns ?? []) ?? [];
  return products.map(({ product }) => product?.selectedPrice?.specialPrice ?? 0);
}

test('what a link says of a list counts until the shopper says otherwise', async () => {
  const link = 'furniture?priceRange=300-900&sortKey=price&sortDirection=ASC';
  const filters: ListRequest['filters'] = [];
  const cheapestFirst = await pricesIn({ categoryId: link, filters, sort: { key: '', order: '' } });
  expect(cheapestFirst).toEqual(cheapestFirst.toSorted((one, other) => one - other));
  expect(cheapestFirst.length).toBeGreaterThan(5);
  expect(cheapestFirst.every((price) => price >= 300 && price <= 900)).toBe(true);
  expect(filters).toEqual([]);

  const dearestFirst = await pricesIn({ categoryId: link, sort: { key: 'price', order: 'desc' } });
  expect(dearestFirst).toEqual(cheapestFirst.toReversed());

  const cheap = [{ price: { min: 0, max: 400, type: 'range' as const } }];
  expect(Math.min(...(await pricesIn({ categoryId: link, filters: cheap })))).toBeLessThan(300);
});

test('a fixed set of products stands in the order asked for', async () => {
  const { data } = await getProductList({ numColumns: 10 });
  const idsOf = (list: typeof data) =>
    list?.blocks?.[0]?.columns?.flatMap(({ product }) => product?.id ?? []) ?? [];
  const [first = '', second = '', third = ''] = idsOf(data);

  const filters = [{ id: { in: [first, second, third] } }];
  const ordered = await getProductList({ numColumns: 10, filters, sortedById: [third, first] });
  expect(idsOf(ordered.data)).toEqual([second, third, first]);
});

test('a failure gives no list, and never throws', async () => {
  faults.set({ service: 'listing', kind: 'down' });
  expect(await getProductList({})).toMatchObject({ success: false, data: null });
});
