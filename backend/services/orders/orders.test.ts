/*
 * Runs the order, return, delivery, wallet and store-order endpoints against one `backend` and
 * checks the answers. REST calls go through `request`, which returns the parsed body, and
 * `requestOrders`, which adds the path prefix of the order service. Expected values and sample
 * shipments are read straight from `backend.shop` with `getHistory` and `findShipment`, so the
 * endpoints aren't checked against themselves. Tests find a shipment by its status and then often
 * change that status, so they depend on the sample orders being in their initial state when they
 * start.
 */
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

/**
 * The helpers below read `backend.shop` when they’re called instead of keeping a reference to it,
 * so they work with the shop that the backend holds at that moment.
 */
const backend = testBackend();

const withToken = (token: string): Record<string, string> => ({ authorization: `Bearer ${token}` });
const signInAs = (name: string) =>
  withToken(openSession(backend.shop, findCustomer(backend.shop, `${name}@example.com`)!));

/**
 * The default headers are evaluated per call and apply when `headers` is left out or undefined.
 * Pass `{}` to send a request without a token. `body` is spread last, so a test could replace the
 * country.
 */
async function request(path: string, body: object, headers = signInAs('layla')) {
  const response = await backend.requestRest(path, { country: 'ae', ...body }, headers);
  return response.body;
}
/**
 * Undefined headers are passed on as they are, which makes `request` fall back to Layla’s session.
 */
const requestOrders = (path: string, body: object, headers?: Record<string, string>) =>
  request(`/orders/webapi/v1/${path}`, body, headers);

/**
 * Reads the orders from the shop without a REST request, as an independent source for counts and
 * shipment numbers.
 */
const getHistory = () => ordersOf({ shop: backend.shop, bearer: signIn(backend.shop) }, 'ae');

/** One of Layla’s shipments with the given status. */
function findShipment(status: string) {
  // `flatMap` filters and maps in one go: a shipment with another status contributes an empty
  // array. The first match wins, and `sku` is that of its first line. `reference` identifies the
  // order, `number` the shipment.
  const [found] = getHistory().flatMap(({ reference, shipments }) =>
    shipments.flatMap((each) =>
      each.status === status ? { reference, number: each.number, sku: each.lines[0]!.sku } : [],
    ),
  );
  // The result is undefined if no shipment has the status, despite the `!`. The test for delivered
  // shipments relies on that.
  return found!;
}

test('a new order is in the order history immediately, and only for its owner', async () => {
  // The cart gets the country along with the headers, while `request` puts it into the body.
  const customer = { ...signInAs('layla'), country: 'ae' };
  const cart = (operation: string) => backend.requestGraphql('cart', operation, {}, customer);
  await cart(`mutation { addToCart(input: { items: { sku: "${skuOf('cushion', 'teal')}", qty: 3 } }) {
    success } }`);
  await cart('mutation { applyCoupon(input: { couponCode: "WELCOME10" }) { success } }');
  await cart(`mutation { setShippingAddress(input: { shippingAddress: {
    firstName: "Layla", telephone: "501234567", address1: "Al Wasl Road" } }) { _id } }`);
  // Comes after the coupon and the address, so that the returned total can be compared with the
  // total of the placed order.
  const { setPaymentMethodToCart } = await cart(
    'mutation { setPaymentMethodToCart(paymentMethodCode: "cashondelivery") { grandTotal } }',
  );
  const { placeOrder } = await cart('mutation { placeOrder { token } }');

  // The token returned by `placeOrder` identifies the order here, and the request is authorised
  // with a service token instead of the customer’s session.
  const details = { order_token: placeOrder.token };
  const { status, OrderDetails } = await request(
    '/orders/mobapi/v2/orders/details',
    details,
    withToken(settings.OMS_ACCESS_TOKEN),
  );
  expect([status, OrderDetails.orderTotal]).toEqual(['success', setPaymentMethodToCart.grandTotal]);

  // With a limit of 1 the list has to contain the order that was just placed, as the newest comes
  // first. `recordsTotal` still counts the whole history, not the page.
  const { data } = await requestOrders('orders/list', { start: 0, limit: 1 });
  const [{ referenceNo }] = data.orderList;
  expect([referenceNo, data.recordsTotal]).toEqual([OrderDetails.orderNo, getHistory().length]);
  const found = await requestOrders('orders/reference-details', { referenceNo });
  expect(found.code).toBe(100);
  // The separately reported amounts have to add up to the grand total. The tolerance of 0.0005
  // absorbs floating-point errors.
  expect(sumOf(found.data)).toBeCloseTo(found.data.grandTotal, 3);

  // The same reference with another customer’s session. `toEqual` also makes sure that no `data`
  // comes with the error.
  const others = await requestOrders(
    'orders/reference-details',
    { referenceNo },
    signInAs('yousef'),
  );
  expect(others).toEqual({ code: 400, message: expect.any(String) });
});

/**
 * Adds up the amounts that make up the total. The discount is reported as a positive number and is
 * therefore negated: 300 + 20 + 0 + 10 − 30 = 300. An amount that is undefined turns the sum into
 * NaN and fails the test. Gift cards, points and wallet payments are left out, because the tested
 * order doesn’t use them.
 */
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

test('the order history is paginated, newest first', async () => {
  // Keeps the indexes that are multiples of 5 as page starts: 12 orders give 0, 5 and 10.
  const starts = getHistory().flatMap((_, index) => (index % 5 === 0 ? index : []));
  // The pages are requested concurrently, but `Promise.all` keeps their order, which the check of
  // the dates below needs.
  const pages = await Promise.all(
    starts.map((start) => requestOrders('orders/list', { start, limit: 5 })),
  );
  const orders: OrderListItem[] = pages.flatMap(({ data }) => data.orderList);
  const dates = orders.map(({ createdAt }) => createdAt);
  // Counts distinct references, so an order that is repeated on one page and missing from another
  // makes the number too small.
  expect(new Set(orders.map(({ referenceNo }) => referenceNo)).size).toBe(getHistory().length);
  // Sorts the dates as text, which equals sorting by time for ISO strings. Both methods return
  // copies, so `dates` itself stays in the order of the response.
  expect(dates).toEqual(dates.toSorted().toReversed());
});

test('a shipment can be rescheduled until it’s delivered', async () => {
  // Mind the two similar names: `reference_no` is the number of the shipment, `referenceNo` the
  // reference of the whole order.
  const { number: reference_no, reference: referenceNo } = findShipment('Delivery Scheduled');
  // The first ten characters of an ISO string are the date in UTC.
  const base_date = backend.shop.now().toISOString().slice(0, 10);
  const { data } = await requestOrders('orders/get-available-days', { reference_no, base_date });
  // Asks for the slots of every available date and keeps the first one. A date without slots may
  // come back without `data`, hence the optional chaining.
  const slots = await Promise.all(
    data.availableDates.map(async (selected_date: string) => {
      const response = await requestOrders('orders/get-available-slot', {
        reference_no,
        selected_date,
      });
      return { selected_date, selected_slot: response.data?.availableSlots[0] };
    }),
  );
  // A date without a time is parsed as midnight UTC, so `getUTCDay` returns the right weekday in
  // any time zone. 0 is Sunday.
  const isSunday = ({ selected_date }: (typeof slots)[number]) =>
    new Date(selected_date).getUTCDay() === 0;
  // Comparing the two filtered lists checks both directions: each Sunday lacks a slot, and no
  // other day does.
  expect(slots.filter(({ selected_slot }) => !selected_slot)).toEqual(slots.filter(isSunday));

  const slot = slots.find(({ selected_slot }) => selected_slot)!;
  // `slot` contributes both `selected_date` and `selected_slot` to the body.
  const reschedule = (number: string) =>
    requestOrders('orders/delivery-reschdule', { reference_no: number, ...slot });
  expect((await reschedule(findShipment('Delivered').number)).code).toBe(400);
  expect((await reschedule(reference_no)).code).toBe(100);
  // Loads the order again to check that the new date and the first time slot were stored, not just
  // accepted.
  const found = await requestOrders('orders/reference-details', { referenceNo });
  expect(found.data.shippingItemsInfo.shipments).toContainEqual(
    expect.objectContaining({
      status: 'Rescheduled',
      deliveryDate: slot.selected_date,
      deliveryTimeSlot: '09:00-13:00',
    }),
  );
});

test('a shipment has an invoice', async () => {
  // The shipment is given in the query string. The empty headers replace the default session, so
  // the invoice is requested without signing in.
  const getInvoice = (number: string) =>
    requestOrders(`orders/invoice?country=ae&reference_no=${number}`, {}, {});
  expect((await getInvoice('nothing')).code).toBe(400);
  const { data } = await getInvoice(findShipment('Delivered').number);
  // `data` is a link to the invoice, and it has to open without any headers.
  const file = await backend.fetch(data);
  expect(file.headers.get('content-type')).toBe('application/pdf');
  expect(await file.text()).toMatch(/^%PDF/);
});

// Each row has a name for the test title, a function that confirms the delivery, and the response
// to expect on success. The services identify the shipment differently: one takes the number in
// Base64, the other takes it encrypted. Their success codes also have different names.
test.each([
  [
    'the order service',
    (number: string) =>
      request(
        '/orders/mobapi/v2/orders/update-delivered',
        { order_token: btoa(number) },
        withToken(settings.OMS_ACCESS_TOKEN_MOBILE),
      ),
    { code: 100 },
  ],
  [
    'the delivery service',
    (number: string) =>
      request('/delivery/rest/v1/order/update-delivery-status', {
        referenceNo: encrypt(settings.OMS_ENCRYPTION_KEY, number),
      }),
    { statusCode: 200 },
  ],
])('a shipment can be marked as delivered via %s', async (_, confirm, expected) => {
  // Both rows need a shipment that is out for delivery, and each leaves none behind. The second
  // row therefore works only with fresh shop data.
  const { number } = findShipment('Out For Delivery');
  expect(await confirm(number)).toEqual(expected);
  expect(findShipment('Out For Delivery')).toBeUndefined();
  // Shipments that have already been delivered or cancelled are refused. Errors are checked as
  // “not the success response”, because the two services don’t share one format.
  for (const status of ['Delivered', 'Canceled']) {
    expect(await confirm(findShipment(status).number)).not.toMatchObject(expected);
  }
  expect(await confirm('nothing')).not.toMatchObject(expected);
});

test('an item can be cancelled once, and the cancellation can be tracked', async () => {
  const { number, sku, reference } = findShipment('Processing');
  // Hides the `request` function within this test, where all calls go through `requestOrders`.
  const request = {
    referenceNumber: number,
    sku,
    reason: 'No reason',
    paymentMode: 'cashondelivery',
  };
  // Returns the key of the step marked as current, or undefined while there is no cancellation to
  // track.
  const getCurrentStep = async () => {
    const steps = await requestOrders('cancel-return-queue-history', { shipmentNo: number, sku });
    return steps.data?.find((step: { iconStatus: string }) => step.iconStatus === 'current')
      ?.statusKey;
  };
  expect(await getCurrentStep()).toBeUndefined();
  // This attempt by another customer has to leave the item untouched, since the owner’s request on
  // the next line must still succeed.
  expect((await requestOrders('wms/checkSo', request, signInAs('yousef'))).code).toBe(400);
  expect((await requestOrders('wms/checkSo', request)).code).toBe(100);
  expect((await requestOrders('wms/checkSo', request)).message).toMatch('cannot be cancelled');
  // The same refusal, with the language chosen by the request header.
  const inArabic = { ...signInAs('layla'), 'accept-language': 'ar' };
  expect((await requestOrders('wms/checkSo', request, inArabic)).message).toMatch('لا يمكن إلغاء');
  expect(await getCurrentStep()).toBe('cancelrequested');
  // Moves the cancellation on from requested to approved. `statusOf` then returns 'Canceled'
  // instead of 'Cancel Pending'.
  advanceOrder(backend.shop, reference);
  expect(await getCurrentStep()).toBe('cancelapproved');
  const { data } = await requestOrders(
    'items-by-orderno',
    { orderNo: reference },
    withToken(settings.OMS_ACCESS_TOKEN),
  );
  // `toMatchObject` compares the length of arrays too, so the order has to contain exactly this
  // one item.
  expect(data).toMatchObject([{ Status: 'Canceled', isCancelEligible: false }]);
});

test('cancelling one size of a mattress doesn’t cancel another', async () => {
  const sku = skuOf('mattress', 'white', 4);
  // Two lines with the same SKU, 200 × 180 and 200 × 90, that differ in their ID and size.
  const lines = [180, 90].map((width) => {
    const size = { length: 200, width, unit: 'cm-sqm' };
    return { _id: String(width), sku, qty: 1, options: [], size };
  });
  const { reference, shipments } = buy(backend.shop, { items: {}, lines });
  // The request names the shipment and the SKU but no size, so it fits both lines.
  const cancellation = { referenceNumber: shipments[0]!.number, sku, reason: 'No reason' };
  await requestOrders('wms/checkSo', { ...cancellation, paymentMode: 'cashondelivery' });
  const asService = withToken(settings.OMS_ACCESS_TOKEN);
  const { data } = await requestOrders('items-by-orderno', { orderNo: reference }, asService);
  const states = data.map(({ Status }: CancellableItem) => Status);
  // One request cancels one line, here the first. The other keeps the status of the shipment.
  expect(states).toEqual(['Cancel Pending', 'Processing']);
});

test('a return requires a photo and is refunded to the wallet', async () => {
  const { reference, sku, number } = findShipment('Delivered');
  const { _id, wallets } = findCustomer(backend.shop, 'layla@example.com')!;
  const getBalance = () => fromMinorUnits(balanceOf(wallets.ae!), 'ae');
  // Sends the return as a form, because it includes a file. No token is sent: the order and
  // customer IDs together identify the order.
  const requestReturn = async (quantity: string, withPhoto = true) => {
    const form = new FormData();
    form.append('order_id', reference);
    form.append('customer_id', _id);
    form.append('item_sku', sku);
    form.append('return_item_qty', quantity);
    form.append('approved_payment_mode', 'wallet');
    // `readPhotos` looks for field names that start with “upload_image”. The type is deliberately
    // in mixed case, while the photo has to be served as 'image/jpeg' below.
    if (withPhoto) form.append('upload_image[0]', new File(['…'], 'a.jpg', { type: 'image/JPEG' }));
    const response = await backend.fetch('http://localhost/orders/webapi/v1/return/create', {
      method: 'POST',
      body: form,
    });
    return response.json();
  };
  expect(await requestReturn('1', false)).toEqual({
    code: 400,
    message: expect.stringMatching('photos'),
  });
  // A quantity of 99 is more than was ordered, so no return number may be issued.
  expect((await requestReturn('99')).return_no).toBeUndefined();
  const { return_no } = await requestReturn('1');

  const service = withToken(settings.OMS_ACCESS_TOKEN);
  // The list reports the number of the shipment as `orderId`, not the reference of the order.
  const listed = await requestOrders('return/list', { customer_id: _id }, service);
  expect(listed.data[0].returnDetails).toMatchObject({ returnStatus: 'Pending', orderId: number });
  const photo = await backend.fetch(listed.data[0].productDetails.returnimage[0]);
  expect(photo.headers.get('content-type')).toBe('image/jpeg');

  // Has to be read before the return advances, because the refund changes the balance along the
  // way.
  const before = getBalance();
  // Eight rounds are enough to bring the return to its last step, as the check of `last` confirms.
  for (let step = 0; step < 8; step += 1) advanceOrder(backend.shop, reference);
  const { data } = await requestOrders('return-queue-history', { return_no }, service);
  const last = data.statuses.at(-1);
  expect(last).toMatchObject({ statusKey: 'returncompleated', iconStatus: 'current' });
  // The amount shown in the last step has to be what the wallet received, to within 0.005.
  expect(getBalance()).toBeCloseTo(before + last.amount, 2);
});

test('replies to customer care are added to their thread', async () => {
  const { number: reference_no } = findShipment('Delivery Scheduled');
  // Posts with the service token, while `getThread` reads the messages as Layla.
  const post = (body: object) =>
    requestOrders(
      'orders/insert-order-qa',
      { reference_no, ...body },
      withToken(settings.OMS_ACCESS_TOKEN),
    );
  const getThread = async () => (await requestOrders('orders/get-qa', { reference_no })).data;
  const [first] = await getThread();
  expect(first).toMatchObject({ created_by: 'admin', is_replied: '0' });
  // A reply carries the ID of the message it answers as `parent_id`. The question on the next line
  // has '0' there and starts a thread of its own.
  await post({ qa_type: '2', parent_id: first.qa_id, qa_description: 'Yes, two.' });
  await post({ qa_type: '1', parent_id: '0', qa_description: 'May I call the driver?' });
  // 251 characters are too many. The thread below must not contain this message.
  expect((await post({ qa_type: '1', qa_description: 'x'.repeat(251) })).code).toBe(400);
  // The new question comes first. The reply isn’t an entry of its own but is listed under the
  // first message, whose `is_replied` has changed from '0' to '1'.
  expect(await getThread()).toMatchObject([
    { created_by: 'customer', answers: [] },
    { is_replied: '1', answers: [{ description: 'Yes, two.' }] },
  ]);
});

test('the wallet is available only to its owner, with paginated transactions', async () => {
  // All calls use Layla’s session, so only the mobile number decides whether the wallet is her
  // own.
  const post = (path: string, mobileNumber: string, page = 0) =>
    request(`/wallet/rest/v1/${path}`, { mobileNumber, page, pageSize: 10 });
  expect((await post('wallet/balance', '501234567')).data).toMatchObject({ balance: 325.5 });
  expect((await post('wallet/balance', '92123456')).data).toBeUndefined();
  // The requested page is returned as `currentPage`, and it must still contain transactions.
  const { history } = (await post('transaction/list-by-mobile', '501234567', 2)).data.tabs;
  expect(history.pageInfo).toEqual({ currentPage: 2, totalPages: 3 });
  expect(history.transactions.length).toBeGreaterThan(0);
});

test('store orders are found by mobile number and by order number', async () => {
  const service = withToken(settings.KQS_ACCESS_TOKEN);
  const list = (mobileNumber: string) =>
    request('/leads/api/v1/lsapi/order/list', { mobileNumber }, service);
  const { orderList } = (await list('501234567')).data;
  expect(orderList).toHaveLength(storeOrdersOf(backend.shop, '501234567', 'ae').length);
  // An empty number must match no orders, instead of matching all of them.
  expect((await list('')).data.orderList).toEqual([]);

  const { awsNo, rescheduleLink } = orderList[0];
  const details = await request(
    '/leads/api/v1/lsapi/order/basic-order-details',
    { awsNo },
    service,
  );
  expect(details.data.grandTotal).toBeGreaterThan(0);
  // `rescheduleLink` is empty unless a shipment can be rescheduled, so the first store order has
  // to have such a shipment.
  expect((await backend.fetch(rescheduleLink)).status).toBe(200);
  // Pending store deliveries are tracked together with online orders.
  const { data: tracked } = await requestOrders('orders/track-order-by-mobile', {});
  // The request contains no mobile number, so the orders are found through the session.
  expect(tracked).toContainEqual(expect.objectContaining({ onlineOrder: 'no', awsNo }));
});
