import type { CancellableItem, TrackedShipment } from '#/core/records/orders';
import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';

import type { SelectionOption } from './claims/SelectionSheet';
import {
  getCancellationNote,
  getCancellationResolutions,
  getCancellationState,
} from './cancel/rules';
import { isPlacedAfter } from './help/useHelpOptions';
import { hasPendingQuestion } from './help/questions';
import { getNextDay } from './reschedule/RescheduleButton';
import { getMessageByStatus, walletModeMessages } from './returns/details/refundMessages';
import { getReturnResolutions, getReturnableQty } from './returns/request/rules';
import { returnStatus } from './returns/status';
import { cncStatusMap, statusMap } from '#/core/orders';
import { getHeaderText, getTrackingState } from './tracking/shipment';
import type { TrackTexts } from './tracking/texts';

const cancelStatuses = ['canceled', 'cancelpending', 'cancel'];
const modes: SelectionOption[] = ['refund', 'wallet', 'exchange'].map((value) => ({
  id: value,
  label: value,
  value,
}));
const getValues = (options: SelectionOption[]) => options.map(({ value }) => value);

test.each<[CancellableItem, string, boolean, string | undefined]>([
  [{ isCancelEligible: true, isFlowLs: '1' }, 'WH1', true, undefined],
  [{ isCancelEligible: true, isFlowLs: '0' }, 'WH1', false, undefined],
  [{ isCancelEligible: true, isFlowLs: '0' }, 'BB1', true, undefined],
  [{ isCancelEligible: false, isFlowLs: '0' }, 'WH1', false, 'cantProcessCancelation'],
  [{ isCancelEligible: false, isFlowLs: '0' }, 'BB1', false, 'eligibleForCancellation'],
  [
    { isCancelEligible: true, isFlowLs: '1', Status: 'Cancel Pending' },
    'WH1',
    false,
    'cancelationIsRequested',
  ],
  [{ isCancelEligible: true, isFlowLs: '1', Status: 'Cancelled' }, 'WH1', false, undefined],
  [
    { isCancelEligible: true, isFlowLs: '1', Status: 'Cancel Rejected' },
    'WH1',
    true,
    'cancelationRejectedNote',
  ],
])(
  'item %j in shipment %s can be cancelled: %s, with the note %s',
  (item, shipmentNo, canBeCancelled, note) => {
    const state = getCancellationState(item, shipmentNo, cancelStatuses);
    expect(state.canBeCancelled).toBe(canBeCancelled);
    expect(getCancellationNote(item, state)?.text).toBe(note);
  },
);

test.each([
  ['payfort', {}, ['refund', 'wallet']],
  ['payfort', { giftCardAmount: '50' }, ['wallet']],
  ['tabby', { walletAmount: 50 }, ['refund', 'wallet']],
  ['bank', { walletAmount: 50 }, ['refund', 'wallet', 'exchange']],
])(
  'the refund options of a cancellation paid by %s and %j are %j',
  (PaymentMode, redeemed, expected) => {
    const methods = ['payfort', 'tabby'];
    expect(
      getValues(getCancellationResolutions({ PaymentMode, ...redeemed }, modes, methods)),
    ).toEqual(expected);
  },
);

test.each([
  [{}, {}, ['refund', 'wallet', 'exchange']],
  [{}, { paymentInfo: { paymentMode: 'cashondelivery' } }, ['wallet', 'exchange']],
  [{}, { walletRedeemInfo: { redeemedAmount: '25' } }, ['wallet', 'exchange']],
  [{ itemMode: '2', awbNumber: 'A1' }, { walletRedeemInfo: { redeemedAmount: 25 } }, ['wallet']],
  [{ itemMode: '2', awbNumber: null }, {}, ['refund', 'wallet', 'exchange']],
])('the resolutions for returning %j from order %j are %j', (item, order, expected) => {
  expect(getValues(getReturnResolutions(item, order, modes))).toEqual(expected);
});

test('returned quantities can’t be returned again', () => {
  expect(getReturnableQty({ qtyOrdered: '3', qtyReturn: 1 })).toBe(2);
  expect(getReturnableQty({ qtyOrdered: 3 })).toBe(3);
});

test('a delivery can be rescheduled from the next day, across months and years', () => {
  expect(getNextDay('2024-01-31')).toBe('2024-02-01');
  expect(getNextDay('2024-12-31')).toBe('2025-01-01');
});

test('a question is pending until customer care answers it', () => {
  const question = { qa_id: '1', created_by: 'customer', is_replied: '1' } as const;
  expect(hasPendingQuestion([question])).toBe(true);
  expect(hasPendingQuestion([{ ...question, answers: [{ qa_id: '2' }] }, question])).toBe(false);
  expect(hasPendingQuestion([{ ...question, created_by: 'admin', is_replied: '0' }])).toBe(false);
  expect(hasPendingQuestion([])).toBe(false);
});

test('isPlacedAfter compares the order date with the cutoff', () => {
  const cutoff = '2024-09-11 11:30:17';
  expect(isPlacedAfter('2024-09-11 11:30:18', cutoff)).toBe(true);
  expect(isPlacedAfter(cutoff, cutoff)).toBe(false);
  expect(isPlacedAfter(undefined, cutoff)).toBe(true);
  expect(isPlacedAfter('soon', cutoff)).toBe(false);
});

test.each([
  ['ae', 'AED', 250.5, 'AED\u00a0250.50'],
  ['bh', 'BHD', 1250.5, 'BHD\u00a01,250.500'],
] as const)(
  'refund amounts have the currency’s decimals: %s',
  (country, currency, amount, text) => {
    store.dispatch(setCountry(country));
    const step = { statusKey: 'refundcredited', resolution_type: 'wallet', amount };
    const messages = { wallet: walletModeMessages };
    expect(getMessageByStatus(step, currency, messages)).toContain(`credited ${text} to`);
    expect(getMessageByStatus({ ...step, resolution_type: 'exchange' }, currency, messages)).toBe(
      '',
    );
  },
);

test('the return status ignores case and spaces', () => {
  expect(returnStatus(' PENDING ')?.text).toBe('t_pending');
  expect(returnStatus('In Progress')).toBeUndefined();
});

const texts = {
  statusMapLabels: statusMap,
  labels: statusMap,
  cncLabels: cncStatusMap,
  headerLabel: '{shipmentSerialNo}/{totalShipments} #{orderNumber} {currentStatus}',
  headerLabelWithoutShipmentNumber: '#{orderNumber} {currentStatus}',
  storeOrderHeader: '{referenceNumber} {currentStatus}',
} as TrackTexts;

test.each<[TrackedShipment, string, number, number]>([
  [{ shipmentSerialNo: 1, totalShipments: 2 }, '1/2 #A1 Delivery Scheduled', 1, 4],
  [{ shipmentSerialNo: 1 }, '#A1 Delivery Scheduled', 1, 4],
  [{ onlineOrder: 'No', referenceNumber: 'S1' }, 'S1 Delivery Scheduled', 1, 4],
  [{ referenceNumber: 'cnc1' }, '#A1 ', 0, 2],
  [
    { trackingInfo: [{ statusCode: 'Delivered' }, { statusCode: 'delivered' }] },
    '#A1 Delivered',
    3,
    4,
  ],
])('the tracking header of %j is %p', (shipment, header, currentStep, steps) => {
  const trackedShipment = {
    OrderNumber: 'A1',
    trackingInfo: [{ statusCode: 'confirmed' }],
    ...shipment,
  };
  const state = getTrackingState(trackedShipment, texts, 'en');
  expect(getHeaderText(trackedShipment, state.statusLabel, texts)).toBe(header);
  expect(state).toMatchObject({ currentStep, steps: { length: steps } });
});
