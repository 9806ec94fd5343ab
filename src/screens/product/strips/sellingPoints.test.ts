import { DEFAULT_SELLER } from '#/core/constants/limits';
import type { ProductDetail } from '#/core/records/catalogue';

import type { OtherProductFields } from '../records';
import { getSellingPoints, getSellingPointText } from './sellingPoints';

const createProduct = (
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

const freeDelivery = { condition: { key: 'freedelivery', threshold: 500 } };
const notReturnable = { condition: { key: 'is_returnable', value: 0 } };
const selfInstallation = {
  title: 'Easy',
  condition: { key: 'installation_type', value: ['None'] },
};
const unconditional = { title: 'Open every day' };
const instalments = { condition: { key: 'emi_available' } };
const all = [freeDelivery, notReturnable, selfInstallation, unconditional, instalments];

test.each([
  ['within the free delivery threshold', createProduct(500), [freeDelivery, unconditional]],
  ['above the free delivery threshold', createProduct(501), [unconditional]],
  ['of another seller', createProduct(100, 'S1', { is_returnable: 0 }), [unconditional]],
  [
    'that cannot be returned',
    createProduct(501, DEFAULT_SELLER, { is_returnable: 0 }),
    [notReturnable, unconditional],
  ],
  [
    'without installation',
    createProduct(501, DEFAULT_SELLER, { installation_type: 'None' }),
    [selfInstallation, unconditional],
  ],
])('selling points of a product %s', (_case, product, points) => {
  expect(getSellingPoints(all, product)).toEqual(points);
});

test('the installation point shows the installation type unless it has its own title', () => {
  const product = createProduct(1, DEFAULT_SELLER, { installation_type: 'None' });
  expect(getSellingPointText(selfInstallation, product).title).toBe('None');
  const withTitle = {
    ...selfInstallation,
    condition: { ...selfInstallation.condition, showConfigTitle: true },
  };
  expect(getSellingPointText(withTitle, product).title).toBe('Easy');
});
