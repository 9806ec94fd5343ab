import { env } from '#/core/config/env';
import type { PaymentMethodRecord } from '#/core/records/cart';
import type { OrderDetails } from '#/core/records/orders';

import { getPaymentText, getShipmentLabel, formatSummaryValue } from './confirmation/rules';
import type { ConfirmationTexts } from './confirmation/texts';
import {
  type CartShipment,
  getExpressCharge,
  needsTimeSlot,
  getSelectedDay,
} from './delivery/slots';
import { getAvailableMethods } from './payment/methods';

const methods = ['tamara', 'cashondelivery', 'payfort'].map(
  (code) => ({ code }) as PaymentMethodRecord,
);
const homeDelivery = { total: 500, country: 'ae', isClickAndCollect: false };

test.each([
  ['home delivery', homeDelivery, ['tamara', 'cashondelivery', 'payfort']],
  [
    'the highest total for pay later',
    { ...homeDelivery, total: 5000 },
    ['tamara', 'cashondelivery', 'payfort'],
  ],
  [
    'a total above the pay later limit',
    { ...homeDelivery, total: 5000.01 },
    ['cashondelivery', 'payfort'],
  ],
  ['click & collect', { ...homeDelivery, isClickAndCollect: true }, ['tamara', 'payfort']],
  [
    'Salalah, which has no cash on delivery',
    { ...homeDelivery, country: 'om', address: { region: 'صلالة' } },
    ['tamara', 'payfort'],
  ],
  [
    'a Salalah Street in another city',
    { ...homeDelivery, address: { address1: 'Salalah Street' } },
    ['tamara', 'cashondelivery', 'payfort'],
  ],
])('available payment methods: %s', (_order, context, codes) => {
  expect(getAvailableMethods(methods, context).map(({ code }) => code)).toEqual(codes);
});

test.each([
  ['CARD_PROVIDER_URL', []],
  ['CHECKOUT_PAYMENT_PUBLIC_KEY', ['bh']],
  ['CHECKOUT_PAYMENT_BH_PUBLIC_KEY', ['om']],
] as const)('without %s, the second card provider is only available in %j', (name, expected) => {
  const setting = jest.replaceProperty(env, name, '');
  const method = { code: 'checkout' } as PaymentMethodRecord;
  const countries = ['om', 'bh'].filter(
    (country) => getAvailableMethods([method], { ...homeDelivery, country }).length,
  );
  setting.restore();
  expect(countries).toEqual(expected);
});

const shipment = (selected?: CartShipment['selected']): CartShipment => ({
  showCalendar: true,
  dates: [{ dateId: 'fri', isExpress: true, charge: 50 }, { dateId: 'sat' }],
  selected,
});

test('the calendar opens on the booked day, or else on the second one', () => {
  const booked = { dateId: 'fri', timeId: 'fri 9' };
  const getOpenSlot = (...args: Parameters<typeof getSelectedDay>) => {
    const { day, timeId } = getSelectedDay(...args);
    return [day?.dateId, timeId];
  };
  expect(getOpenSlot(shipment())).toEqual(['sat', undefined]);
  expect(getOpenSlot(shipment(booked))).toEqual(['fri', 'fri 9']);
  expect(getOpenSlot(shipment(booked), 'sat')).toEqual(['sat', undefined]);
  expect([shipment(), shipment(booked)].map(needsTimeSlot)).toEqual([true, false]);
});

test('the express charge is split if both shipments are express', () => {
  const express = shipment({ timeId: 'fri 9', isExpress: true });
  const [date] = express.dates ?? [];
  expect(getExpressCharge(date!, true, [express, express])).toBe(25);
  expect(getExpressCharge(date!, false, [express, express])).toBe(50);
  expect(getExpressCharge(date!, true, [express, shipment()])).toBe(50);
});

test('the order confirmation formats amounts, payment and shipments', () => {
  const order: OrderDetails = {
    currency: 'AED',
    discountTotal: 50,
    shippingCharge: 0,
    gateway: 'Cash on delivery',
    walletRedeemInfo: { redeemedAmount: 20 },
  };
  expect(formatSummaryValue(order, { id: 'discountTotal', label: '', type: 'redeem' })).toBe(
    '-\u00a0AED\u00a050',
  );
  expect(formatSummaryValue(order, { id: 'shippingCharge', label: '', showEvenZero: 'Free' })).toBe(
    'Free',
  );
  expect(formatSummaryValue(order, { id: 'codCharges', label: '' })).toBeUndefined();
  expect(getPaymentText(order, 'Wallet')).toBe('Cash on delivery + Wallet');
  expect(getPaymentText({ ...order, paymentMode: 'free' }, 'Wallet')).toBe('Wallet');

  const texts = { deliveredBy: 'Delivered By', smallItemDelivery: 'Small' } as ConfirmationTexts;
  expect(getShipmentLabel({ shipmentNo: 'BB1', supplierInfo: 'Rimal' }, texts)).toBe(
    'Delivered By Rimal',
  );
  expect(getShipmentLabel({ shipmentNo: 'CN1' }, texts)).toBe('Small');
});
