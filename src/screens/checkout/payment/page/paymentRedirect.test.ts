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
])('a page of %s ends at %s', (code, path, told) => {
  expect(parsePaymentRedirect(site + path, code)).toMatchObject(told);
});

test.each([
  ['payfort', `/bank?back=${site}/order/success`],
  ['tap', `/bank?back=${encodeURIComponent(`${site}?status=success`)}`],
  ['tamara', '/pages/1'],
  ['tamara', ''],
])('a page of %s goes on at %s', (code, path) => {
  expect(parsePaymentRedirect(path && site + path, code)).toBeUndefined();
});
