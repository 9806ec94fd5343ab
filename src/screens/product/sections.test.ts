import type { ProductDetail } from '#/core/records/catalogue';

import type { OtherProductFields } from './records';
import { getPageItems, getVisibleSections } from './sections';

const order = ['PDP Header', 'PDP_PRICE_AND_QUANTITY', 'FREE_INSTALLATION', 'PDP_MORE_OPTIONS'];
const group = { groupedProducts: [{}] } as ProductDetail;
const single = { selectedPrice: { isFlashSale: true } } as ProductDetail;

test.each<[string, ProductDetail, OtherProductFields, string[]]>([
  [
    'a single product shows its price unless a sale widget does',
    single,
    { installation_type: 'free installation' },
    ['PDP_PRICE_AND_QUANTITY', 'PDP_MORE_OPTIONS'],
  ],
  [
    'a set shows its price in the bottom bar only',
    group,
    { installation_type: 'تركيب مجاني' },
    ['FREE_INSTALLATION', 'PDP_MORE_OPTIONS'],
  ],
  [
    'a made-to-measure set shows none of these sections',
    group,
    { customized_category: 'tiles' },
    [],
  ],
])('%s', (_case, product, otherProductFields, expected) => {
  expect(getVisibleSections({ product, otherProductFields }, order)).toEqual(expected);
});

test('each review is a separate list item, so that long lists are virtualised', () => {
  const reviews = Array.from({ length: 300 }, (_, index) => ({ _id: `${index}` }));
  const product = { ratingReview: { ratingAverage: 4, reviews } } as unknown as ProductDetail;
  const items = getPageItems({ product, otherProductFields: {} }, [
    'REVIEW_DETAILS',
    'SELF_INSTALLATION',
  ]);
  expect(items).toEqual(['REVIEW_DETAILS', ...reviews, 'SELF_INSTALLATION']);
});
