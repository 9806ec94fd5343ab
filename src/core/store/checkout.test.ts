import type { CartItem, PaymentMethodRecord } from '#/core/records/cart';

import { checkout, setCartData, setPaymentsOrder, setPaymentTypes } from './checkout';
import { builtInRemoteConfig } from './builtInRemoteConfig';

const { bh, ae } = builtInRemoteConfig.paymentMethodOrder?.countries ?? {};
const on = (method: string) => ({ method, enabled: true });
const off = (method: string) => ({ method, enabled: false });

test.each([
  ['no order yet', undefined, 'tabby free tap', 'tabby free tap'],
  ['an empty order', [], 'tabby tap', ''],
  ['the built-in order of Bahrain', bh, 'cashondelivery tabby tap free', 'tap cashondelivery free'],
  ['a method listed twice, enabled both times', ae, 'free cashew tabby', 'tabby cashew free'],
  [
    'a method listed twice, the last time disabled',
    [on('cashew'), on('tap'), off('cashew')],
    'tap cashew',
    'tap',
  ],
  ['a flag that is a string', [{ method: 'tap', enabled: 'true' as never }], 'tap', ''],
])('payment methods with %s', (_case, order, inCart, offered) => {
  const methods = inCart.split(' ').map((code) => ({ code }) as PaymentMethodRecord);
  const ordered = order && checkout(undefined, setPaymentsOrder(order));
  const { paymentTypes } = checkout(ordered, setPaymentTypes(methods));
  expect(paymentTypes.map(({ code }) => code).join(' ')).toBe(offered);
});

test('setCartData updates and clears the grouped items', () => {
  const items = [{ _id: 'line', sku: 'SOFA' } as CartItem];
  const filled = checkout(undefined, setCartData({ _id: 'cart', items }));
  expect(filled.cartModifiedData?.general?.general?.items).toEqual(items);
  expect(checkout(filled, setCartData(null))).toMatchObject({
    cartData: {},
    cartModifiedData: null,
    cartItemsLoading: false,
  });
});
