import { DEFAULT_SELLER } from '#/core/constants/limits';
import type { ProductDetail } from '#/core/records/catalogue';

import type { OtherProductFields } from '../records';
import { getSellingPoints, getSellingPointText } from './sellingPoints';

const known = (
  price: number,
  code = DEFAULT_SELLER,
  otherProductFields: OtherProductFields = {},
) => ({
  product: {
    selectedPrice: { specialPrice: price },
    coreFields: { supplierInfo: { code } },
  } as ProductDetail,
  otherProductFields,
});

const free = { condition: { key: 'freedelivery', threshold: 500 } };
const final = { condition: { key: 'is_returnable', value: 0 } };
const fitting = { title: 'Easy', condition: { key: 'installation_type', value: ['None'] } };
const plain = { title: 'Open every day' };
const instalments = { condition: { key: 'emi_available' } };
const all = [free, final, fitting, plain, instalments];

test.each([
  ['up to a price', known(500), [free, plain]],
  ['above it', known(501), [plain]],
  ['of another seller', known(100, 'S1', { is_returnable: 0 }), [plain]],
  ['that cannot come back', known(501, DEFAULT_SELLER, { is_returnable: 0 }), [final, plain]],
  [
    'that nobody puts together',
    known(501, DEFAULT_SELLER, { installation_type: 'None' }),
    [fitting, plain],
  ],
])('what speaks for a product %s', (_case, product, points) => {
  expect(getSellingPoints(all, product)).toEqual(points);
});

test('a point tells the kind of installation unless it has words of its own', () => {
  const product = known(1, DEFAULT_SELLER, { installation_type: 'None' });
  expect(getSellingPointText(fitting, product).title).toBe('None');
  const own = { ...fitting, condition: { ...fitting.condition, showConfigTitle: true } };
  expect(getSellingPointText(own, product).title).toBe('Easy');
});
