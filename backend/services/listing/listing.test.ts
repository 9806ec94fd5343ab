/*
 * Tests the `list` query of the listing service from end to end, by sending GraphQL requests to a
 * test backend. The `list` helper fills in default variables, flattens the returned blocks into
 * products and IDs, and adds a lookup for facets. The tests compare several such results with each
 * other, e.g. pages with the full list or filtered with unfiltered facets, so few of them depend
 * on exact catalogue numbers.
 */
import { skuOf } from '../../data/products';
import { trending } from '../../shop/catalogue/suggestions';
import { testBackend } from '../../testing';

const backend = testBackend();

interface ListVariables {
  [name: string]: unknown;
  store?: { country: string; language: string };
}

async function list(input: ListVariables): Promise<List> {
  // `input` is spread last, so a test can replace each default. A given `store` replaces the
  // default one as a whole.
  const variables = { store: { country: 'ae', language: 'en' }, pageSize: 100, ...input };
  const { list: result } = await backend.requestGraphql(
    'listing',
    `query ($categoryId: String, $store: Store!, $showFacets: Boolean, $pageSize: Int,
        $pageOffset: Int, $filters: [JSON], $sort: Sort, $query: String, $numColumns: Int,
        $productId: String, $type: String, $recommendationId: String) {
      list(categoryId: $categoryId, store: $store, showFacets: $showFacets, pageSize: $pageSize,
          pageOffset: $pageOffset, filters: $filters, sort: $sort, query: $query,
          numColumns: $numColumns, productId: $productId, type: $type,
          recommendationId: $recommendationId) {
        totalPages totalProducts
        facets { facet slider { min max selectedMin } values { title count selected } }
        blocks { rowId columns { product { id selectedPrice { specialPrice } } } }
      }
    }`,
    variables,
  );
  // Expects each block to have columns. The offer banner has none, but it's added only for the
  // type `plp`, which no test here requests.
  const products = (result?.blocks ?? []).flatMap(
    ({ columns }: { columns: { product: Product }[] }) => columns.map(({ product }) => product),
  ) as Product[];
  const ids = products.map(({ id }) => id);
  // The search runs only when a test calls it. Without `showFacets` the facets are empty and
  // nothing is found.
  const facet = (code: string) =>
    result.facets.find((each: { facet: string }) => each.facet === code);
  return { ...result, products, ids, facet };
}
type Product = { id: string; selectedPrice: { specialPrice: number } };
type List = {
  totalPages: number;
  totalProducts: number;
  blocks: object[];
  products: Product[];
  ids: string[];
  facet(code: string): { values: { title: string; count: number; selected: boolean }[] };
};

const [sofa, mattress] = [skuOf('sofa', 'teal'), skuOf('mattress', 'white', 2)];

test('pages contain every product exactly once', async () => {
  // The slashes around this category are deliberate: the pages below omit them and must still give
  // the same products. The default size of 100 has to hold the whole category for this comparison.
  const fullList = await list({ categoryId: '/furniture/living-room/' });
  const pages = await Promise.all(
    [0, 1, 2, 3].map((pageOffset) =>
      list({ categoryId: 'furniture/living-room', pageSize: 8, pageOffset }),
    ),
  );
  // Comparing the joined pages with the full list checks the order as well as gaps and overlaps.
  expect(pages.flatMap(({ ids }) => ids)).toEqual(fullList.ids);
  // Duplicates would make the set smaller than the total, and so would a list cut off at 100.
  expect(new Set(fullList.ids).size).toBe(fullList.totalProducts);
  // Three pages of 8 mean that the category has 17 to 24 products. Catalogue changes beyond that
  // range need new numbers here.
  expect(pages.map(({ totalPages }) => totalPages)).toEqual([3, 3, 3, 3]);
  // Offset 3 is the fourth page, one past the end, and must be empty instead of failing.
  expect(pages[3]?.blocks).toEqual([]);
});

// Each row holds the end of the test's name, the input and a check of the returned IDs. In the
// lookup by ID, the unknown `nothing` is skipped and the mattress stays before the sofa, as
// requested.
test.each<[string, ListVariables, (ids: string[]) => void]>([
  [
    'a category',
    { categoryId: 'furniture/living-room/sofas' },
    (ids) => expect(ids).toContain(sofa),
  ],
  [
    'nothing in an unknown category',
    { categoryId: 'furniture/cars' },
    (ids) => expect(ids).toEqual([]),
  ],
  [
    'products by ID in the requested order, including unlisted sizes',
    { filters: [{ id: { in: [mattress, 'nothing', sofa] } }] },
    (ids) => expect(ids).toEqual([mattress, sofa]),
  ],
  [
    'nothing for an empty list of IDs',
    { filters: [{ id: { in: [] } }] },
    (ids) => expect(ids).toEqual([]),
  ],
  [
    'a colour by its Arabic name in an English list',
    { query: 'sofa', filters: [{ color: { in: ['أزرق'] } }] },
    (ids) => expect(ids).toEqual([sofa]),
  ],
  [
    'Arabic text regardless of its spelling',
    { query: 'الكنبه البا', store: { country: 'om', language: 'ar' } },
    (ids) => expect(ids).toContain(sofa),
  ],
  [
    'recommendations without the product itself',
    { type: 'recommendation', recommendationId: 'similar-products', productId: sofa },
    (ids) => {
      // Another colour of the same sofa counts as similar, while the sofa itself must be left out.
      expect(ids).toContain(skuOf('sofa', 'sand'));
      expect(ids).not.toContain(sofa);
    },
  ],
  [
    'nothing for an unknown recommendation',
    { type: 'recommendation', recommendationId: 'nothing', productId: sofa },
    (ids) => expect(ids).toEqual([]),
  ],
])('finds %s', async (_, input, check) => check((await list(input)).ids));

test('price filters accept numbers, strings and open ranges, and prices can be sorted', async () => {
  // Returns prices instead of IDs, so products with equal prices can't make the comparison of sort
  // orders fail.
  const prices = async (condition: object, order = 'asc') =>
    (await list({ filters: [{ price: condition }], sort: { key: 'price', order } })).products.map(
      ({ selectedPrice }) => selectedPrice.specialPrice,
    );
  const inRange = await prices({ min: '100', max: '500', type: 'range' });
  // Without this check, an empty result would pass the `every` check below.
  expect(inRange.length).toBeGreaterThan(10);
  expect(inRange.every((price) => price >= 100 && price <= 500)).toBe(true);
  expect(inRange).toEqual(inRange.toSorted((a, b) => a - b));
  // Repeats the range with numbers instead of strings and with an upper-case sort order. Both
  // spellings must work.
  expect(await prices({ min: 100, max: 500 }, 'DESC')).toEqual(inRange.toReversed());
  expect((await prices({ min: 1000, max: null }))[0]).toBeGreaterThanOrEqual(1000);
});

test('facet counts apply all filters except the facet’s own', async () => {
  // A page size of 0 returns only the totals and facets, which is all this test needs.
  const all = await list({ categoryId: 'furniture', showFacets: true, pageSize: 0 });
  // The empty brand filter must not restrict anything, unlike an empty list of IDs, which matches
  // nothing.
  const filters = [{ color: { in: ['Blue'] } }, { brand: { in: [] } }];
  const blue = await list({ categoryId: 'furniture', filters, showFacets: true, pageSize: 0 });

  // The colour facet ignores its own filter, so its counts equal those of the unfiltered list.
  // Only the `selected` flags differ and are reset before comparing.
  expect(blue.facet('color').values.map((value) => ({ ...value, selected: false }))).toEqual(
    all.facet('color').values,
  );
  expect(blue.facet('color').values).toContainEqual({
    title: 'Blue',
    count: blue.totalProducts,
    selected: true,
  });
  const counts = blue.facet('brand').values.map(({ count }) => count);
  // The brand facet does apply the colour filter, so its counts add up to the number of blue
  // products.
  expect(counts.reduce((sum, count) => sum + count, 0)).toBe(blue.totalProducts);
  expect(blue.blocks).toEqual([]);
});

// Arabic terms are searched in the default English store too, so they must match regardless of the
// list's language.
test.each([...trending.en, ...trending.ar])(
  'the trending search "%s" has results',
  async (query) => {
    expect((await list({ query, pageSize: 0 })).totalProducts).toBeGreaterThan(0);
  },
);
