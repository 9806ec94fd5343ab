import { parsePaymentRedirect } from './paymentRedirect';

const site = 'https://pay.example';

test.each([
  ['tamara', '/order/success?token=o1', {}],
  [
    'tamara',
    '/order/failure?message=No+money&status=9',
    { errorMessage: 'No money', failureCode: '9' },
  ],
  ['payfort', '/order/failure?msg=Declined', { errorMessage: 'Declined' }],
  ['tap', '/back?id=A1&status=success', { transactionId: 'A1' }],
  ['tap_knet', '/back?status=failure', {}],
  ['oman_net', '/checkout?do=restore&msg=Declined', { errorMessage: 'Declined' }],
  ['benefit', '/order/success?token=o1', {}],
])('%s: %s ends the payment', (code, path, expected) => {
  expect(parsePaymentRedirect(site + path, code)).toMatchObject(expected);
});

test.each([
  ['payfort', `/bank?back=${site}/order/success`],
  ['tap', `/bank?back=${encodeURIComponent(`${site}?status=success`)}`],
  ['tamara', '/pages/1'],
  ['tamara', ''],
])('%s: "%s" continues the payment', (code, path) => {
  expect(parsePaymentRedirect(path && site + path, code)).toBeUndefined();
});
