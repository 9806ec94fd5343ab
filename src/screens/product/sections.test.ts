import type { ProductDetail } from '#/core/records/catalogue';

import type { OtherProductFields } from './records';
import { getPageItems, getVisibleSections } from './sections';

const order = ['PDP Header', 'PDP_PRICE_AND_QUANTITY', 'FREE_INSTALLATION', 'PDP_MORE_OPTIONS'];
const group = { groupedProducts: [{}] } as ProductDetail;
const single = { selectedPrice: { isFlashSale: true } } as ProductDetail;

test.each<[string, ProductDetail, OtherProductFields, string[]]>([
  [
    'a single product, with its price as long as nothing else tells it',
    single,
    { installation_type: 'free installation' },
    ['PDP_PRICE_AND_QUANTITY', 'PDP_MORE_OPTIONS'],
  ],
  [
    'a set, whose price is told by its bar',
    group,
    { installation_type: 'تركيب مجاني' },
    ['FREE_INSTALLATION', 'PDP_MORE_OPTIONS'],
  ],
  ['a set that is cut to size', group, { customized_category: 'tiles' }, []],
])('%s', (_case, product, otherProductFields, shown) => {
  expect(getVisibleSections({ product, otherProductFields }, order)).toEqual(shown);
});

test('hundreds of reviews are as many items, so that the page draws those near the screen', () => {
  const reviews = Array.from({ length: 300 }, (_, nth) => ({ _id: `${nth}` }));
  const product = { ratingReview: { ratingAverage: 4, reviews } } as unknown as ProductDetail;
  const items = getPageItems({ product, otherProductFields: {} }, [
    'REVIEW_DETAILS',
    'SELF_INSTALLATION',
  ]);
  expect(items).toEqual(['REVIEW_DETAILS', ...reviews, 'SELF_INSTALLATION']);
});
