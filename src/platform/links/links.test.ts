import { Linking } from 'react-native';

import { links } from '.';
import { openPaymentApp } from './paymentApp';

test.each([
  ['https://shop.test', true],
  ['tel:800700', true],
  ['market://details?id=shop', true],
  ['javascript:alert(1)', false],
  ['intent://scan/#Intent;end', false],
  ['file:///data/cart', false],
])('opening %s is allowed: %s', async (link, isOpened) => {
  jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  expect(await links.open(link)).toBe(isOpened);
});

const intent = (extras: string) => `intent://pay?id=1#Intent;${extras};end`;
const fallback = 'S.browser_fallback_url=https%3A%2F%2Fbank.test%2F%3Fa%3D1%26b%3D2';

test.each([
  ['a bank’s scheme', 'bank://pay?id=1', ['bank://pay?id=1'], undefined],
  [
    'an intent',
    intent(`scheme=bank;${fallback}`),
    ['bank://pay?id=1'],
    'https://bank.test/?a=1&b=2',
  ],
  [
    'an intent without a fallback',
    intent('scheme=bank;package=com.bank'),
    ['bank://pay?id=1', 'market://details?id=com.bank'],
    undefined,
  ],
  ['an unsafe fallback', intent('S.browser_fallback_url=javascript:alert(1)'), [], undefined],
  ['a component', intent('component=com.bank/.Transfer'), [], undefined],
  ['a file', 'file:///data/cart', [], undefined],
  ['a file in an intent', intent('scheme=file'), [], undefined],
  ['nested intents', intent('scheme=intent'), [], undefined],
])(
  'payment pages can’t open more than an app, and its fallback if it isn’t installed: %s',
  async (_, link, opened, page) => {
    const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockRejectedValue(new Error());
    expect(await openPaymentApp(link)).toBe(page);
    expect(openURL.mock.calls.flat()).toEqual(opened);
  },
);
