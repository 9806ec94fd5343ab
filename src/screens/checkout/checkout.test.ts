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
const here = { total: 500, country: 'ae', isClickAndCollect: false };

test.each([
  ['a usual order', here, ['tamara', 'cashondelivery', 'payfort']],
  [
    'the highest total that can be split',
    { ...here, total: 5000 },
    ['tamara', 'cashondelivery', 'payfort'],
  ],
  ['a total beyond it', { ...here, total: 5000.01 }, ['cashondelivery', 'payfort']],
  ['a pickup', { ...here, isClickAndCollect: true }, ['tamara', 'payfort']],
  [
    'Salalah, where no cash is taken',
    { ...here, country: 'om', address: { region: 'صلالة' } },
    ['tamara', 'payfort'],
  ],
  [
    'a street of that name elsewhere',
    { ...here, address: { address1: 'Salalah Street' } },
    ['tamara', 'cashondelivery', 'payfort'],
  ],
])('%s can be paid by what suits it', (_order, circumstances, codes) => {
  expect(getAvailableMethods(methods, circumstances).map(({ code }) => code)).toEqual(codes);
});

const shipment = (selected?: CartShipment['selected']): CartShipment => ({
  showCalendar: true,
  dates: [{ dateId: 'fri', isExpress: true, charge: 50 }, { dateId: 'sat' }],
  selected,
});

test('a day opens before it is tapped: the booked one, else the second', () => {
  const booked = { dateId: 'fri', timeId: 'fri 9' };
  const open = (...about: Parameters<typeof getSelectedDay>) => {
    const { day, timeId } = getSelectedDay(...about);
    return [day?.dateId, timeId];
  };
  expect(open(shipment())).toEqual(['sat', undefined]);
  expect(open(shipment(booked))).toEqual(['fri', 'fri 9']);
  expect(open(shipment(booked), 'sat')).toEqual(['sat', undefined]);
  expect([shipment(), shipment(booked)].map(needsTimeSlot)).toEqual([true, false]);
});

test('two shipments that both come express share the charge', () => {
  const express = shipment({ timeId: 'fri 9', isExpress: true });
  const [date] = express.dates ?? [];
  expect(getExpressCharge(date!, true, [express, express])).toBe(25);
  expect(getExpressCharge(date!, false, [express, express])).toBe(50);
  expect(getExpressCharge(date!, true, [express, shipment()])).toBe(50);
});

test('the confirmation tells what was paid, and how', () => {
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
