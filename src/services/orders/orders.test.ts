import { store } from '#/core/store';
import { setLogout, setRemoteConfig, setUserToken } from '#/core/store/auth';
import { startOrderConfirmation } from '#/core/store/orderConfirmation';

import { skuOf } from '../../../backend/data/products';
import { tokenOf } from '../../../backend/shop/orders';
import { advanceOrder } from '../../../backend/shop/orders/afterSales';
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
  handleOrderInvoice,
  insertOrderShipQustionAnswer,
} from '.';

// Photo files only exist on a device.
jest.mock('#/platform/form', () => ({
  appendFile: async (form: FormData, field: string, { name, type }: Record<string, string>) =>
    form.append(field, new File(['photo'], name ?? '', { type })),
}));

const backend = testBackend();
const { faults } = backend;
const country = 'ae';
const mobile = '501234567';

async function getOrders(start: number) {
  const newestFirst = { range: '-12', sortBy: 'created_at', orderBy: 'desc' } as const;
  const { data } = await getOrderList({ country, start, limit: 5, ...newestFirst });
  return data?.orderList ?? [];
}

async function getShipments(referenceNo: string) {
  const { data } = await getOrderDetails({ country, referenceNo });
  return data?.shippingItemsInfo?.shipments ?? [];
}

/** Finds the latest order with this status. */
async function findOrder(status: string) {
  const orders = (await Promise.all([0, 5].map(getOrders))).flat();
  const order = orders.find(({ items }) => items?.[0]?.status === status)?.referenceNo ?? '';
  const [shipment] = await getShipments(order);
  return { order, shipment: shipment!, number: shipment?.shipmentNo ?? '' };
}

beforeEach(() => {
  store.dispatch(setLogout());
  store.dispatch(setUserToken(backend.headers('layla@example.com').authorization.slice(7)));
});

test('store purchases are found by reference or pickup number', async () => {
  const { data: orders } = await getStoreOrderList({ mobileNumber: mobile, country });
  const [{ referenceNo = '' } = {}] = orders ?? [];
  const { awsNo = '' } = orders?.find((order) => order.awsNo) ?? {};

  const { data } = await getStoreOrderDetails({ country, soNumber: referenceNo, mobile });
  expect(data?.fullName).toBe('Layla Haddad');
  expect((await getOrdersDetalsForCnc({ awsNo })).data?.fullName).toBe('Layla Haddad');
  expect((await getOrdersDetalsForCnc({ awsNo: 'x' })).success).toBe(false);
});

test('an order without content is an error', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(Response.json({ code: 100, data: {} }));
  const order = await getOrderDetails({ country, referenceNo: 'VL100001' });
  expect(order.success).toBe(false);
});

describe('a shipment', () => {
  test('can be asked about and rescheduled', async () => {
    const { order, shipment, number: reference_no } = await findOrder('Delivery Scheduled');
    const getQuestions = async () =>
      (await getQuestionAnswer({ data: { reference_no } })).data ?? [];
    const [question] = await getQuestions();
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
    expect(await getQuestions()).toMatchObject([
      { created_by: 'customer', description: 'At noon?' },
      { created_by: 'admin', answers: [{ description: 'Yes, a large one' }] },
    ]);

    const base_date = shipment.deliveryDate ?? '';
    const days = await getAvailableDaysForReschedule({ reference_no, base_date });
    const selected_date = days.data?.find((day) => new Date(day).getUTCDay() !== 0) ?? '';
    const params = { reference_no, base_date, selected_date };
    const [selected_slot = { start: '', end: '' }] =
      (await getAvailableSlotsForReschedule(params)).data ?? [];
    expect((await deliveryReschedule({ ...params, selected_slot })).success).toBe(true);
    expect((await getShipments(order))[0]?.deliveryDate).toBe(selected_date);
  });

  test.each([
    ['with an encrypted number', deliveryConfirm],
    ['with a plain number', deliveryConfirmWithoutEncryption],
  ])('is confirmed as delivered %s', async (_, confirm) => {
    const { order, number } = await findOrder('Out For Delivery');
    expect((await confirm('VL0')).success).toBe(false);
    expect((await confirm(number)).success).toBe(true);
    expect(await getShipments(order)).toMatchObject([{ status: 'Delivered' }]);
  });

  test('from another seller is confirmed by that seller’s service', async () => {
    const { reference, shipments: sent } = buy(backend.shop, {
      items: { [skuOf('armchair', 'mustard')]: 1 },
    });
    const confirm = () => backToBackDeliveryConfirm(sent[0]?.number ?? '');
    expect((await confirm()).success).toBe(false);
    advanceOrder(backend.shop, reference);
    expect((await confirm()).success).toBe(true);
  });

  test('has an invoice, which is requested from the current endpoint', async () => {
    const { number } = await findOrder('Delivered');
    const { data: address = '' } = await handleOrderInvoice(number, country);
    expect((await backend.fetch(address ?? '')).headers.get('content-type')).toContain('pdf');

    store.dispatch(setRemoteConfig({ omsAccessUrl: 'http://moved.test/elsewhere' }));
    expect((await handleOrderInvoice(number, country)).success).toBe(false);
  });

  test('can be returned with photos, and the service’s messages are passed on', async () => {
    const { order, shipment } = await findOrder('Delivered');
    const [line] = shipment.items ?? [];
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
    const rejected = await createReturnRequest(request, []);
    expect(rejected.error?.message).toBe('Please add photos of the item');
    const { data: message } = await createReturnRequest(request, [photo, photo]);
    expect(message).toBe('Your return request has been received');

    const page = { customer_id: 'demo-layla', country, start: 0, limit: 10 };
    const { data: returns } = await getReturnData(page);
    expect(returns?.[0]?.productDetails).toMatchObject({ sku: line?.sku });
    expect(returns?.[0]?.productDetails?.returnimage).toHaveLength(2);
  });

  test('is listed for tracking while it’s on its way', async () => {
    const { data } = await getOrdersDataForTracking({ country });
    expect(data?.map(({ trackingInfo }) => trackingInfo?.at(-1)?.statusCode)).toContain(
      'start_trip',
    );
  });
});

test('an order isn’t shown if the customer signs out while it loads', async () => {
  const request = getOrderData(
    tokenOf(buy(backend.shop, { items: { [skuOf('sofa', 'sand')]: 1 } })),
  );
  store.dispatch(setLogout());
  await request;
  expect(store.getState().orderConfirmation.orderDetails).toEqual({});
});

test.each(['down', 'empty', 'nonsense'] as const)(
  'the confirmation stops loading if the order service fails: %s',
  async (kind) => {
    store.dispatch(startOrderConfirmation('token'));
    faults.set({ service: 'orders', kind });
    await getOrderData('token');
    expect(store.getState().orderConfirmation).toMatchObject({
      orderDetails: {},
      isOrderSucess: false,
      orderConfirmationLoading: false,
    });
  },
);
