import { store } from '#/core/store';
import { setLogout, setRemoteConfig, setUserToken } from '#/core/store/auth';
import { awaitOrderConfirmation } from '#/core/store/orderConfirmation';

import { skuOf } from '../../../backend/data/products';
import { tokenOf } from '../../../backend/shop/orders';
import { moveOn } from '../../../backend/shop/orders/afterSales';
import { buy, testBackend } from '../../../backend/testing';
import { createReturnRequest, getReturnData } from '../returns';
import {
  backToBackDeliveryConfirm,
  deliveryConfirm,
  deliveryConfirmWithoutEncryption,
  deliveryReschedule,
  getAvailableDaysForReschedule,
  getAvailableSlotsForReschedule,
  getOrderData,
  getOrderDetails,
  getOrderList,
  getOrdersDataForTracking,
  getOrdersDetalsForCnc,
  getQuestionAnswer,
  getStoreOrderDetails,
  getStoreOrderList,
  getTrackingDetails,
  handleOrderInvoice,
  insertOrderShipQustionAnswer,
} from '.';

// A picked photo is a file of the device.
jest.mock('#/platform/form', () => ({
  appendFile: async (form: FormData, field: string, { name, type }: Record<string, string>) =>
    form.append(field, new File(['photo'], name ?? '', { type })),
}));

const backend = testBackend();
const { faults } = backend;
const country = 'ae';
const mobile = '501234567';

const history = () => store.getState().myAccount;
const references = () => history().orderList.map(({ referenceNo }) => referenceNo);
const shipments = () => history().currentSelectedOrder.shippingItemsInfo?.shipments ?? [];

const page = (start: number, isRefresh = false) =>
  getOrderList({
    params: { country, start, limit: 5, range: '-12', sortBy: 'created_at', orderBy: 'desc' },
    isRefresh,
  });

/** Opens the latest order that has reached a station. */
async function openOrder(status: string) {
  await page(0, true);
  await page(5);
  const order = history().orderList.find(({ items }) => items?.[0]?.status === status);
  await getOrderDetails({ country, referenceNo: order?.referenceNo ?? '' });
  const [shipment] = shipments();
  return { order: order?.referenceNo ?? '', shipment: shipment?.shipmentNo ?? '' };
}

beforeEach(() => {
  store.dispatch(setLogout());
  store.dispatch(setUserToken(backend.headers('layla@example.com').authorization.slice(7)));
});

describe('the history', () => {
  test('grows page by page, none twice, and begins anew', async () => {
    await page(0, true);
    const first = references();
    await Promise.all([page(5), page(5)]);
    expect(references()).toHaveLength(10);
    expect(new Set(references()).size).toBe(10);
    expect(history().orderListOffset).toBe(1);
    expect(history().allOrdersDetails.recordsTotal).toBeGreaterThan(10);

    faults.set({ service: 'orders', kind: 'slow', delayMs: 50, times: 1 });
    await Promise.all([page(10), page(0, true)]);
    expect(references()).toEqual(first);
  });

  test('of a customer who has left does not come back', async () => {
    const answer = page(0, true);
    store.dispatch(setLogout());
    await answer;
    expect(references()).toEqual([]);
  });

  test('has the orders of the stores, by their reference or their pickup number', async () => {
    const { data: orders } = await getStoreOrderList({ params: { mobileNumber: mobile, country } });
    expect(history().storeOrdersList).toEqual(orders);
    const [{ referenceNo = '' } = {}] = orders ?? [];
    const { awsNo = '' } = orders?.find((order) => order.awsNo) ?? {};

    await getStoreOrderDetails({ country, soNumber: referenceNo, mobile });
    expect(history().currentSelectedOrder.fullName).toBe('Layla Haddad');
    expect((await getOrdersDetalsForCnc({ awsNo })).data?.fullName).toBe('Layla Haddad');
    expect((await getOrdersDetalsForCnc({ awsNo: 'x' })).success).toBe(false);
    expect(history().currentSelectedOrder).toEqual({});
  });

  test('opens the order that was chosen last', async () => {
    await page(0, true);
    const [one = '', other = ''] = references();
    await getOrderDetails({ country, referenceNo: other });
    const expected = history().currentSelectedOrder;
    faults.set({ service: 'orders', kind: 'slow', delayMs: 50, times: 1 });
    await Promise.all([
      getOrderDetails({ country, referenceNo: one }),
      getOrderDetails({ country, referenceNo: other }),
    ]);
    expect(history().currentSelectedOrder).toEqual(expected);
  });
});

describe('a shipment', () => {
  test('is asked about and moved to another day', async () => {
    const { shipment: reference_no } = await openOrder('Delivery Scheduled');
    const ask = async () => (await getQuestionAnswer({ data: { reference_no } })).data ?? [];
    const [question] = await ask();
    const shared = { reference_no, created_by: 'customer' } as const;
    await insertOrderShipQustionAnswer({
      data: { ...shared, qa_description: 'At noon?', qa_type: '1', parent_id: '0' },
    });
    await insertOrderShipQustionAnswer({
      data: {
        ...shared,
        qa_description: 'Yes, a large one',
        qa_type: '2',
        parent_id: question?.qa_id ?? '',
        is_replied: '1',
      },
    });
    expect(await ask()).toMatchObject([
      { created_by: 'customer', description: 'At noon?' },
      { created_by: 'admin', answers: [{ description: 'Yes, a large one' }] },
    ]);

    const base_date = shipments()[0]?.deliveryDate ?? '';
    const days = await getAvailableDaysForReschedule({ reference_no, base_date });
    const selected_date = days.data?.find((day) => new Date(day).getUTCDay() !== 0) ?? '';
    const wish = { reference_no, base_date, selected_date };
    const [selected_slot = { start: '', end: '' }] =
      (await getAvailableSlotsForReschedule(wish)).data ?? [];
    expect((await deliveryReschedule({ ...wish, selected_slot })).success).toBe(true);
    expect((await getTrackingDetails({ reference_no })).data?.deliveryDate).toBe(selected_date);
  });

  test.each([
    ['by its sealed number', deliveryConfirm],
    ['by its plain number', deliveryConfirmWithoutEncryption],
  ])('is confirmed %s', async (_, confirm) => {
    const { order: referenceNo, shipment } = await openOrder('Out For Delivery');
    expect((await confirm('VL0')).success).toBe(false);
    expect((await confirm(shipment)).success).toBe(true);
    await getOrderDetails({ country, referenceNo });
    expect(shipments()[0]?.status).toBe('Delivered');
  });

  test('of another seller is confirmed there', async () => {
    const { reference, shipments: sent } = buy(backend.shop, {
      goods: { [skuOf('armchair', 'mustard')]: 1 },
    });
    const confirm = () => backToBackDeliveryConfirm(sent[0]?.number ?? '');
    expect((await confirm()).success).toBe(false);
    moveOn(backend.shop, reference);
    expect((await confirm()).success).toBe(true);
  });

  test('gives its invoice to its owner alone, wherever the order service has moved', async () => {
    const { shipment } = await openOrder('Delivered');
    const { data: address = '' } = await handleOrderInvoice(shipment, country);
    expect((await backend.fetch(address ?? '')).headers.get('content-type')).toContain('pdf');

    store.dispatch(setRemoteConfig({ omsAccessUrl: 'http://moved.test/elsewhere' }));
    expect((await handleOrderInvoice(shipment, country)).success).toBe(false);
    store.dispatch(setRemoteConfig({}));
    store.dispatch(setLogout());
    expect((await handleOrderInvoice(shipment, country)).success).toBe(false);
  });

  test('goes back with photos; the service’s words reach the customer', async () => {
    const { order } = await openOrder('Delivered');
    const [line] = shipments()[0]?.items ?? [];
    const request = {
      order_id: order,
      item_sku: line?.sku ?? '',
      ordered_item_qty: 1,
      return_item_qty: 1,
      item_condition: 'Damaged',
      return_reason: 'It arrived broken',
      return_comments: '',
      customer_id: 'demo-layla',
      country,
      approved_payment_mode: 'refund',
      time_slot: '',
    };
    const photo = { uri: 'file:///photo.jpg', name: 'photo.jpg', type: 'image/jpeg' };
    const refused = await createReturnRequest(request, []);
    expect(refused.error?.message).toBe('Please add photos of the item');
    const { data: message } = await createReturnRequest(request, [photo, photo]);
    expect(message).toBe('Your return request has been received');

    const own = { customer_id: 'demo-layla', country, start: 0, limit: 10 };
    const { data: returns } = await getReturnData(own);
    expect(returns?.[0]?.productDetails).toMatchObject({ sku: line?.sku });
    expect(returns?.[0]?.productDetails?.returnimage).toHaveLength(2);
  });

  test('on its way is on the home page', async () => {
    const { data } = await getOrdersDataForTracking({ country });
    expect(data?.map(({ trackingInfo }) => trackingInfo?.at(-1)?.statusCode)).toContain(
      'start_trip',
    );
  });
});

test('the order of a customer who has left meanwhile is not shown', async () => {
  const answer = getOrderData(
    tokenOf(buy(backend.shop, { goods: { [skuOf('sofa', 'sand')]: 1 } })),
  );
  store.dispatch(setLogout());
  await answer;
  expect(store.getState().orderConfirmation.orderDetails).toEqual({});
});

test.each(['down', 'empty', 'nonsense'] as const)(
  'the confirmation stops waiting when the order service is %s',
  async (kind) => {
    store.dispatch(awaitOrderConfirmation());
    faults.set({ service: 'orders', kind });
    expect((await getOrderData('token')).success).toBe(false);
    expect(store.getState().orderConfirmation).toMatchObject({
      orderDetails: {},
      isOrderSucess: false,
      orderConfirmationLoading: false,
    });
  },
);
