import {
  addToCartLogEvent,
  cartViewLogEvent,
  logApplyCouponSuccess,
  logProductViewItem,
  placeOrderEvent,
  purchaseEvent,
} from '#/core/analytics';
import { store } from '#/core/store';
import { wait } from '#/core/wait';
import { queueRecord } from '#/platform/collector';

import { skuOf } from '../../backend/data/products';
import { testBackend } from '../../backend/testing';
import {
  addToCartCustomer,
  applyCoupon,
  placeOrder,
  saveAddressInfoToCart,
  setEmailToGuestCart,
  setPaymentMethodToCart,
} from './cart';
import { getProductDetailForMobile } from './catalogue';
import { getOrderData } from './orders';

testBackend();

const id = skuOf('sofa', 'sand');
const fields = ['brand', 'url_key'];
const address = {
  firstName: 'Huda',
  telephone: '551234567',
  address1: 'Corniche 1',
  city: 'Dubai',
};
const cart = () => store.getState().cart.cartData;

/** Takes the events that were queued for a party since the last call. */
async function takeEvents(target: 'marketing' | 'attribution') {
  await wait(0);
  const records = jest.mocked(queueRecord).mock.calls.splice(0);
  return records.flatMap(([party, record]) => (party === target ? record : []));
}

test('marketing receives the prices and totals of each step from the product page to the order', async () => {
  jest.mocked(queueRecord).mockClear();
  const { data } = await getProductDetailForMobile({ id, country: 'ae', language: 'en', fields });
  if (!data) throw new Error('The sofa wasn’t found');
  const price = data.selectedPrice?.specialPrice ?? 0;
  const item = { item_id: id, item_brand: 'Velmora', price, is_in_stock: 'yes' };

  logProductViewItem({ items: [data] });
  await addToCartCustomer({ items: [{ sku: id, qty: 2 }] });
  addToCartLogEvent({ dataDefinition: 'catalog', productData: data, cartData: cart() });
  expect(await takeEvents('marketing')).toMatchObject([
    { event: 'Product View', payload: { value: price, items: [item] } },
    { event: 'Add To Cart', payload: { value: price, amount: 2 * price, items: [item] } },
  ]);

  await applyCoupon({ couponCode: 'WELCOME10' });
  logApplyCouponSuccess({ cartData: cart() });
  cartViewLogEvent({ cartData: cart() });
  const discounted = { amount: 2 * price, discount: 200, discounted_cart_total: 2 * price - 200 };
  expect(await takeEvents('marketing')).toMatchObject([
    { event: 'Add_shipping_information', payload: {} },
    { event: 'coupon_success', payload: { couponCode: 'WELCOME10' } },
    { event: 'view_cart', payload: { ...discounted, items: [{ ...item, quantity: 2 }] } },
  ]);

  await saveAddressInfoToCart({ shippingAddress: address });
  await setEmailToGuestCart('huda@example.com');
  await setPaymentMethodToCart({ paymentMethodCode: 'cashondelivery' });
  const cartData = cart();
  const { data: token } = await placeOrder();
  const { data: order } = await getOrderData(token ?? '');
  const paid = { Payment_mode: 'cashondelivery', coupon_discount: 200, is_coupon: 'Yes' };
  placeOrderEvent({ cartData, paymentMode: 'cashondelivery' });
  purchaseEvent({ orderDetails: order ?? {}, cartData });
  expect(await takeEvents('marketing')).toMatchObject([
    { event: 'Place Order', payload: { ...paid, ...discounted } },
    { event: 'Product Purchase', payload: { ...paid, 'Cart value': cartData.grandTotal } },
  ]);
});
