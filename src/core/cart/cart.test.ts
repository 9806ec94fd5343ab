/*
 * Checks how cart lines are grouped by promotion and how discounts are added up. The fixtures hold
 * just a few fields and are cast to the full types.
 */
import type { CartItem } from '#/core/records/cart';

import { getDiscountData, renderCartData } from '.';

const line = (sku: string, groupBy?: { id: string; name: string; ruleType?: string }) =>
  ({ sku, product: { cart: { groupBy } } }) as unknown as CartItem;

const combo = (id: string, name = id) => ({ id, name, ruleType: 'combo' });

test('renderCartData groups cart items by promotion type, then by promotion', () => {
  // The mattress repeats promotion 12 under another name, to show that a group keeps the details
  // of its first line. The desk's empty `ruleType` puts it under 'general', in a group of its own.
  const grouped = renderCartData([
    line('bed', combo('12', 'Bedroom')),
    line('lamp'),
    line('chair', combo('3')),
    line('desk', { id: 'd', name: 'Desk', ruleType: '' }),
    line('mattress', combo('12', 'Renamed')),
  ]);
  expect(Object.keys(grouped)).toEqual(['freebie', 'general', 'bogo', 'combo']);
  // Objects list integer-like keys in ascending order, so '3' precedes '12' although the bed came
  // first.
  expect(Object.keys(grouped.combo ?? {})).toEqual(['3', '12']);
  expect(grouped.combo?.['12']).toMatchObject({
    name: 'Bedroom',
    items: [{ sku: 'bed' }, { sku: 'mattress' }],
  });
  expect(grouped.general).toMatchObject({
    general: { id: 'general', name: '', items: [{ sku: 'lamp' }] },
    d: { items: [{ sku: 'desk' }] },
  });
});

test.each([undefined, []])('renderCartData(%j) returns the three default groups', (lines) => {
  expect(renderCartData(lines)).toEqual({ freebie: {}, general: {}, bogo: {} });
});

test('getDiscountData adds up promotion and coupon discounts', () => {
  const cartData = { subTotal: 500, discountApplied: 50, cartMeta: { couponDiscount: 25 } };
  expect(getDiscountData({ cartData: cartData as never })).toEqual({
    amount: 500,
    discount: 75,
    discounted_cart_total: 425,
  });
  // Without a cart the amount is NaN, which keeps an unknown subtotal apart from 0.
  expect(getDiscountData({})).toMatchObject({ amount: NaN, discount: 0 });
});
