import { store } from '#/core/store';
import { wait } from '#/core/wait';
import { queueRecord } from '#/platform/collector';

import { skuOf } from '../../backend/data/products';
import { outbox } from '../../backend/shop/outbox';
import { testBackend } from '../../backend/testing';
import {
  addToCartCustomer,
  calculateShipments,
  placeOrder,
  saveAddressInfoToCart,
  setPaymentMethodToCart,
  setShipmentTimeAction,
  viewCart,
} from './cart';
import { getProductDetailForMobile } from './catalogue';
import { checkCustomerExist, completeSignIn, createCustomerAddress, verifyOTP } from './customer';
import { getOrderData, getOrderDetails, getOrderList } from './orders';
import { signOutCustomer } from './session';

const { shop } = testBackend();

const mobile = '501234567';
const country = 'ae';
const sofa = skuOf('sofa', 'sand');
const cushion = skuOf('cushion', 'teal');

const cart = () => store.getState().cart.cartData;
const lines = () => cart().items?.map(({ sku, qty }) => [sku, qty]);
const add = (sku: string, qty: number) => addToCartCustomer({ items: [{ sku, qty }] });

async function signInByCode() {
  await checkCustomerExist(mobile);
  const otp = /\d{5}/.exec(outbox(shop)[0]?.text ?? '')?.[0] ?? '';
  const { data } = await verifyOTP({ mobile, otp });
  await completeSignIn({ token: data?.token ?? '' });
}

test('a guest signs in, places an order, and finds it in the order history', async () => {
  await signInByCode();
  await add(cushion, 1);
  await signOutCustomer();
  expect(lines()).toBeUndefined();

  const { data: product } = await getProductDetailForMobile({ id: sofa, country, language: 'en' });
  await add(product?._id ?? '', 1);
  await add(cushion, 2);
  await signInByCode();
  expect(Object.fromEntries(lines() ?? [])).toMatchObject({ [sofa]: 1, [cushion]: 2 });

  await createCustomerAddress({
    firstName: 'Layla',
    lastName: 'Haddad',
    telephone: mobile,
    address1: 'Marina Walk - Dubai',
    city: 'Dubai',
    region: 'Dubai',
    country: 'AE',
    countryCode: country,
    latitude: '25.08',
    longitude: '55.14',
    addressType: 'home',
    flatNo: '1204',
    isDefault: true,
  });
  await wait(0);
  const event = expect.objectContaining({ event: 'Add_shipping_information' });
  expect(queueRecord).toHaveBeenCalledWith('marketing', event);

  const address = store.getState().auth.userProfile?.address?.find(({ isDefault }) => isDefault);
  await saveAddressInfoToCart({ shippingAddress: address ?? {} });

  await calculateShipments();
  for (const { shipmentId, dates } of cart().shipment?.items ?? []) {
    const timeId = dates?.[0]?.times?.[0]?.timeId ?? '';
    await setShipmentTimeAction({ shipmentId: shipmentId ?? '', timeId });
  }
  await setPaymentMethodToCart({ paymentMethodCode: 'cashondelivery' });
  const { grandTotal, shippingAddress } = cart();
  expect(shippingAddress?.flatNo).toBe('1204');

  const { data: token } = await placeOrder();
  const { data: order } = await getOrderData(token ?? '');
  expect(order).toMatchObject({ orderTotal: grandTotal, paymentMode: 'cashondelivery' });
  expect(store.getState().orderConfirmation).toMatchObject({
    orderDetails: order,
    isOrderSucess: true,
    orderConfirmationLoading: false,
  });
  await viewCart();
  expect(lines() ?? []).toEqual([]);

  const page = { start: 0, limit: 5, range: '-12', sortBy: 'created_at', orderBy: 'desc' } as const;
  const { data: history } = await getOrderList({ country, ...page });
  const [latest] = history?.orderList ?? [];
  expect(latest?.referenceNo).toBe(order?.orderNo);

  const { data } = await getOrderDetails({ country, referenceNo: latest?.referenceNo ?? '' });
  const { shippingItemsInfo, ...details } = data ?? {};
  expect(details).toMatchObject({ grandTotal, shippingInfo: { address: { flatNo: '1204' } } });
  const bought = shippingItemsInfo?.shipments?.flatMap(({ items }) => items ?? []);
  expect(bought?.map(({ sku }) => sku).toSorted()).toEqual([sofa, cushion].toSorted());
});
