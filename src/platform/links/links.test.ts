import { Linking } from 'react-native';

import { links } from '.';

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
