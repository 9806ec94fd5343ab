import { encrypt } from '#/core/cipher';
import type { CancellableItem, OrderListItem, OrderRecord } from '#/core/records/orders';

import settings from '../../../settings.json';
import { skuOf } from '../../data/products';
import { balanceOf } from '../../shop/balanceAccounts';
import { findCustomer, openSession } from '../../shop/customers';
import { fromMinorUnits } from '../../shop/money';
import { ordersOf, storeOrdersOf } from '../../shop/orders';
import { advanceOrder } from '../../shop/orders/afterSales';
import { buy, signIn, testBackend } from '../../testing';

const backend = testBackend();

const as = (token: string): Record<string, string> => ({ authorization: `Bearer ${token}` });
const signedIn = (name: string) =>
  as(openSession(backend.shop, findCustomer(backend.shop, `${name}@example.com`)!));

async function tell(path: string, body: object, headers = signedIn('layla')) {
  const answer = await backend.requestRest(path, { country: 'ae', ...body }, headers);
  return answer.body;
}
const order = (path: string, body: object, headers?: Record<string, string>) =>
  tell(`/orders/webapi/v1/${path}`, body, headers);

const history = () => ordersOf({ shop: backend.shop, bearer: signIn(backend.shop) }, 'ae');

/** One of Layla's parcels in that state. */
function parcel(status: string) {
  const [found] = history().flatMap(({ reference, shipments }) =>
    shipments.flatMap((each) =>
      each.status === status ? { reference, number: each.number, sku: each.lines[0]!.sku } : [],
    ),
  );
  return found!;
}

test('an order is in the history as soon as it is placed, for its owner alone', async () => {
  const customer = { ...signedIn('layla'), country: 'ae' };
  const cart = (operation: string) => backend.requestGraphql('cart', operation, {}, customer);
  await cart(`mutation { addToCart(input: { items: { sku: "${skuOf('cushion', 'teal')}", qty: 3 } }) {
    success } }`);
  await cart('mutation { applyCoupon(input: { couponCode: "WELCOME10" }) { success } }');
  await cart(`mutation { setShippingAddress(input: { shippingAddress: {
    firstName: "Layla", telephone: "501234567", address1: "Al Wasl Road" } }) { _id } }`);
  const { setPaymentMethodToCart } = await cart(
    'mutation { setPaymentMethodToCart(paymentMethodCode: "cashondelivery") { grandTotal } }',
  );
  const { placeOrder } = await cart('mutation { placeOrder { token } }');

  const details = { order_token: placeOrder.token };
  const { status, OrderDetails } = await tell(
    '/orders/mobapi/v2/orders/details',
    details,
    as(settings.OMS_ACCESS_TOKEN),
  );
  expect([status, OrderDetails.orderTotal]).toEqual(['success', setPaymentMethodToCart.grandTotal]);

  const { data } = await order('orders/list', { start: 0, limit: 1 });
  const [{ referenceNo }] = data.orderList;
  expect([referenceNo, data.recordsTotal]).toEqual([OrderDetails.orderNo, history().length]);
  const found = await order('orders/reference-details', { referenceNo });
  expect(found.code).toBe(100);
  expect(sumOf(found.data)).toBeCloseTo(found.data.grandTotal, 3);

  const others = await order('orders/reference-details', { referenceNo }, signedIn('yousef'));
  expect(others).toEqual({ code: 400, message: expect.any(String) });
});

const sumOf = (record: OrderRecord) => {
  const { shippingInfo, paymentInfo, promotionInfo } = record;
  return [
    record.subTotal,
    shippingInfo?.shippingFeeDetails?.shippingAmt,
    shippingInfo?.assemblyCharge,
    paymentInfo?.codFee,
    -Number(promotionInfo?.discountAmt),
  ].reduce<number>((sum, amount) => sum + Number(amount), 0);
};

test('the history comes in pages, newest first', async () => {
  const starts = history().flatMap((_, index) => (index % 5 === 0 ? index : []));
  const pages = await Promise.all(starts.map((start) => order('orders/list', { start, limit: 5 })));
  const orders: OrderListItem[] = pages.flatMap(({ data }) => data.orderList);
  const dates = orders.map(({ createdAt }) => createdAt);
  expect(new Set(orders.map(({ referenceNo }) => referenceNo)).size).toBe(history().length);
  expect(dates).toEqual(dates.toSorted().toReversed());
});

test('a waiting delivery moves to an open day, a delivered one does not', async () => {
  const { number: reference_no, reference: referenceNo } = parcel('Delivery Scheduled');
  const base_date = backend.shop.now().toISOString().slice(0, 10);
  const { data } = await order('orders/get-available-days', { reference_no, base_date });
  const slots = await Promise.all(
    data.availableDates.map(async (selected_date: string) => {
      const answer = await order('orders/get-available-slot', { reference_no, selected_date });
      return { selected_date, selected_slot: answer.data.availableSlots[0] };
    }),
  );
  const isSunday = ({ selected_date }: (typeof slots)[number]) =>
    new Date(selected_date).getUTCDay() === 0;
  expect(slots.filter(({ selected_slot }) => !selected_slot)).toEqual(slots.filter(isSunday));

  const open = slots.find(({ selected_slot }) => selected_slot)!;
  const move = (number: string) =>
    order('orders/delivery-reschdule', { reference_no: number, ...open });
  expect((await move(parcel('Delivered').number)).code).toBe(400);
  expect((await move(reference_no)).code).toBe(100);
  const found = await order('orders/reference-details', { referenceNo });
  expect(found.data.shippingItemsInfo.shipments).toContainEqual(
    expect.objectContaining({
      status: 'Rescheduled',
      deliveryDate: open.selected_date,
      deliveryTimeSlot: '09:00-13:00',
    }),
  );
});

test('the invoice of a parcel is a file, for its owner alone', async () => {
  const path = `orders/invoice?country=ae&reference_no=${parcel('Delivered').number}`;
  expect((await order(path, {}, signedIn('yousef'))).code).toBe(400);
  const { data } = await order(path, {});
  const file = await backend.fetch(data);
  expect(file.headers.get('content-type')).toBe('application/pdf');
  expect(await file.text()).toMatch(/^%PDF/);
});

test.each([
  [
    'the order service',
    (number: string) =>
      tell(
        '/orders/mobapi/v2/orders/update-delivered',
        { order_token: btoa(number) },
        as(settings.OMS_ACCESS_TOKEN_MOBILE),
      ),
    { code: 100 },
  ],
  [
    'the delivery service',
    (number: string) =>
      tell('/delivery/rest/v1/order/update-delivery-status', {
        referenceNo: encrypt(settings.OMS_ENCRYPTION_KEY, number),
      }),
    { statusCode: 200 },
  ],
])('a parcel is confirmed as delivered at %s', async (_, confirm, expected) => {
  const { number } = parcel('Out For Delivery');
  expect(await confirm(number)).toEqual(expected);
  expect(parcel('Out For Delivery')).toBeUndefined();
  for (const over of ['Delivered', 'Canceled']) {
    expect(await confirm(parcel(over).number)).not.toMatchObject(expected);
  }
  expect(await confirm('nothing')).not.toMatchObject(expected);
});

test('an item is called off once, and the customer can follow it', async () => {
  const { number, sku, reference } = parcel('Processing');
  const request = {
    referenceNumber: number,
    sku,
    reason: 'No reason',
    paymentMode: 'cashondelivery',
  };
  const track = async () => {
    const steps = await order('cancel-return-queue-history', { shipmentNo: number, sku });
    return steps.data.find((step: { iconStatus: string }) => step.iconStatus === 'current')
      ?.statusKey;
  };
  expect(await track()).toBeUndefined();
  expect((await order('wms/checkSo', request, signedIn('yousef'))).code).toBe(400);
  expect((await order('wms/checkSo', request)).code).toBe(100);
  expect((await order('wms/checkSo', request)).message).toMatch('cannot be cancelled');
  const inArabic = { ...signedIn('layla'), 'accept-language': 'ar' };
  expect((await order('wms/checkSo', request, inArabic)).message).toMatch('لا يمكن إلغاء');
  expect(await track()).toBe('cancelrequested');
  advanceOrder(backend.shop, reference);
  expect(await track()).toBe('cancelapproved');
  const { data } = await order(
    'items-by-orderno',
    { orderNo: reference },
    as(settings.OMS_ACCESS_TOKEN),
  );
  expect(data).toMatchObject([{ Status: 'Canceled', isCancelEligible: false }]);
});

test('of two sizes of one mattress, the one that was meant is called off', async () => {
  const sku = skuOf('mattress', 'white', 4);
  const cut = (_id: string, width: number) => {
    const size = { length: 200, width, unit: 'cm-sqm' };
    return { _id, sku, qty: 1, options: [], size };
  };
  const lines = [cut('wide', 180), cut('narrow', 90), cut('small', 60)];
  const { reference, shipments } = buy(backend.shop, { items: {}, lines });
  const states = async () => {
    const asService = as(settings.OMS_ACCESS_TOKEN);
    const { data } = await order('items-by-orderno', { orderNo: reference }, asService);
    return data.map(({ customizationInfo, Status }: CancellableItem) => [
      customizationInfo?.width,
      Status,
    ]);
  };
  const wish = { referenceNumber: shipments[0]!.number, sku, reason: 'No reason' };
  const paymentMode = 'cashondelivery';
  await order('wms/checkSo', { ...wish, paymentMode, lineNumbers: 'narrow' });
  expect(await states()).toEqual([
    [180, 'Processing'],
    [90, 'Cancel Pending'],
    [60, 'Processing'],
  ]);
  // Without a number, the first that still can be.
  for (const lineNumbers of ['', '']) {
    await order('wms/checkSo', { ...wish, paymentMode, lineNumbers });
  }
  expect(await states()).toContainEqual([60, 'Cancel Pending']);
});

test('a return with a photo ends in the wallet', async () => {
  const { reference, sku, number } = parcel('Delivered');
  const { _id, wallets } = findCustomer(backend.shop, 'layla@example.com')!;
  const wallet = () => fromMinorUnits(balanceOf(wallets.ae!), 'ae');
  const send = async (quantity: string, withPhoto = true) => {
    const form = new FormData();
    form.append('order_id', reference);
    form.append('item_sku', sku);
    form.append('return_item_qty', quantity);
    form.append('approved_payment_mode', 'wallet');
    if (withPhoto) form.append('upload_image[0]', new File(['…'], 'a.jpg', { type: 'image/JPEG' }));
    const answer = await backend.fetch('http://localhost/orders/webapi/v1/return/create', {
      method: 'POST',
      body: form,
      headers: signedIn('layla'),
    });
    return answer.json();
  };
  expect(await send('1', false)).toEqual({ code: 400, message: expect.stringMatching('photos') });
  expect((await send('99')).return_no).toBeUndefined();
  const { return_no } = await send('1');

  const service = as(settings.OMS_ACCESS_TOKEN);
  const listed = await order('return/list', { customer_id: _id }, service);
  expect(listed.data[0].returnDetails).toMatchObject({ returnStatus: 'Pending', orderId: number });
  const photo = await backend.fetch(listed.data[0].productDetails.returnimage[0]);
  expect(photo.headers.get('content-type')).toBe('image/jpeg');

  const before = wallet();
  for (let step = 0; step < 8; step += 1) advanceOrder(backend.shop, reference);
  const { data } = await order('return-queue-history', { return_no }, service);
  const last = data.statuses.at(-1);
  expect(last).toMatchObject({ statusKey: 'returncompleated', iconStatus: 'current' });
  expect(wallet()).toBeCloseTo(before + last.amount, 2);
});

test('a question of customer care is answered in its thread', async () => {
  const { number: reference_no } = parcel('Delivery Scheduled');
  const ask = (body: object) =>
    order('orders/insert-order-qa', { reference_no, ...body }, as(settings.OMS_ACCESS_TOKEN));
  const thread = async () => (await order('orders/get-qa', { reference_no })).data;
  const [first] = await thread();
  expect(first).toMatchObject({ created_by: 'admin', is_replied: '0' });
  await ask({ qa_type: '2', parent_id: first.qa_id, qa_description: 'Yes, two.' });
  await ask({ qa_type: '1', parent_id: '0', qa_description: 'May I call the driver?' });
  expect((await ask({ qa_type: '1', qa_description: 'x'.repeat(251) })).code).toBe(400);
  expect(await thread()).toMatchObject([
    { created_by: 'customer', answers: [] },
    { is_replied: '1', answers: [{ description: 'Yes, two.' }] },
  ]);
});

test('the wallet opens to its owner and tells its moves in pages', async () => {
  const ask = (path: string, mobileNumber: string, page = 0) =>
    tell(`/wallet/rest/v1/${path}`, { mobileNumber, page, pageSize: 10 });
  expect((await ask('wallet/balance', '501234567')).data).toMatchObject({ balance: 325.5 });
  expect((await ask('wallet/balance', '92123456')).data).toBeUndefined();
  const { history } = (await ask('transaction/list-by-mobile', '501234567', 2)).data.tabs;
  expect(history.pageInfo).toEqual({ currentPage: 2, totalPages: 3 });
  expect(history.transactions.length).toBeGreaterThan(0);
});

test('orders of a store are found by mobile number, and looked up by their own number', async () => {
  const service = as(settings.KQS_ACCESS_TOKEN);
  const list = (mobileNumber: string) =>
    tell('/leads/api/v1/lsapi/order/list', { mobileNumber }, service);
  const { orderList } = (await list('501234567')).data;
  expect(orderList).toHaveLength(storeOrdersOf(backend.shop, '501234567', 'ae').length);
  expect((await list('')).data.orderList).toEqual([]);

  const { awsNo, rescheduleLink } = orderList[0];
  const details = await tell('/leads/api/v1/lsapi/order/basic-order-details', { awsNo }, service);
  expect(details.data.grandTotal).toBeGreaterThan(0);
  expect((await backend.fetch(rescheduleLink)).status).toBe(200);
  // What a store has yet to deliver is followed like the rest.
  const { data: tracked } = await order('orders/track-order-by-mobile', {});
  expect(tracked).toContainEqual(expect.objectContaining({ onlineOrder: 'no', awsNo }));
});
