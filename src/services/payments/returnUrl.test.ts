import { PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { store } from '#/core/store';
import { setScreenSettings } from '#/core/store/screen';

import { parseReturnUrl } from './returnUrl';

const site = 'https://pay.example';

test.each([
  ['tamara', '/order/success?token=o1', { status: 'success' }],
  [
    'tamara',
    '/ae/en/order/failure?message=No+money&status=9',
    { status: 'failure', message: 'No money', failureCode: '9' },
  ],
  ['payfort', '/order/failure?msg=Declined', { status: 'failure', message: 'Declined' }],
  ['tap', '/back?id=A1&status=success', { status: 'success', transactionId: 'A1' }],
  ['tap', '/back?status=success&tap_id=A1', { status: 'success', transactionId: 'A1' }],
  ['tap', '/back?tap_status=success', { status: 'success' }],
  ['tap', '/#/r?status=success', { status: 'success' }],
  ['tap_knet', '/back?status=failure', { status: 'failure' }],
  ['oman_net', '/checkout?do=restore&msg=Declined', { status: 'failure', message: 'Declined' }],
  ['oman_net', '/back?status=failure', { status: 'failure' }],
  ['benefit', '/order/success?token=o1', { status: 'success' }],
])('%s: %s ends the payment', (code, path, expected) => {
  expect(parseReturnUrl(site + path, code)).toMatchObject(expected);
});

test.each([
  ['payfort', `/bank?back=${site}/order/success`],
  ['tap', `/bank?back=${encodeURIComponent(`${site}?status=success`)}`],
  ['tap', `/bank?back=${site}?status=success&id=1`],
  ['tamara', '/pages/1'],
  ['tamara', ''],
])('%s: "%s" continues the payment', (code, path) => {
  expect(parseReturnUrl(path && site + path, code)).toBeUndefined();
});

test('the content service can configure return URLs on another origin', async () => {
  const item = {
    componentName: PAYMENT_METHOD_COMPONENT,
    componentData: null,
    config: { omanNetSuccessUrl: 'https://gate.example/paid?' },
  };
  const screen = { screenName: SCREEN_NAME_CHECKOUT, componentsCollection: { items: [item] } };
  store.dispatch(setScreenSettings({ screensCollection: { items: [screen] } }));
  const parse = (url: string) => parseReturnUrl(url, 'oman_net')?.status;
  expect(parse('https://gate.example/paid?id=1')).toBe('success');
  expect(parse('https://bank.example/pay?next=https://gate.example/paid?id=1')).toBeUndefined();
});
