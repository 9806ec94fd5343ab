import type { CartItem } from '#/core/records/cart';

import {
  toggleService,
  hasExactServices,
  getServiceCost,
  type Service,
  getInitialServices,
} from './services';

const [sand, concrete] = [
  { sku: 'sand', price: 25 },
  { sku: 'concrete', price: 15 },
] as const;
const product = (isMandatory: boolean, suggested: Service[] = []) => ({
  installationOptions: [sand, concrete].map((service) => ({
    ...service,
    defaultSelected: suggested.some(({ sku }) => sku === service.sku),
  })),
  coreFields: { installation_option_mandatory: isMandatory },
});
const skus = (services: Service[]) => services.map(({ sku }) => sku);
const line = (...options: Service[]) => ({ options }) as CartItem;

test.each([
  ['nothing, where nothing has to be', product(false, [concrete]), undefined, []],
  [
    'what the shop suggests, where something has to be',
    product(true, [concrete]),
    undefined,
    ['concrete'],
  ],
  ['the first, where it suggests nothing', product(true), undefined, ['sand']],
  ['what the cart has, in any case', product(true, [concrete]), line(sand), ['sand']],
])('at first there is %s', (_case, served, inCart, expected) => {
  expect(skus(getInitialServices(served, inCart))).toEqual(expected);
});

const one = { allowsMultiple: false, isRequired: false };
const several = { allowsMultiple: true, isRequired: false };
test.each([
  ['one takes the place of the other', [sand], concrete, one, ['concrete']],
  ['the only one can be taken off', [sand], sand, one, []],
  ['unless it has to be', [sand], sand, { ...one, isRequired: true }, ['sand']],
  ['several are kept in the order of the taps', [concrete], sand, several, ['concrete', 'sand']],
  ['one of several goes alone', [sand, concrete], sand, several, ['concrete']],
  [
    'the last of several stays if it has to',
    [sand],
    sand,
    { ...several, isRequired: true },
    ['sand'],
  ],
])('%s', (_case, chosen, tapped, choice, expected) => {
  expect(skus(toggleService(tapped, [...chosen], choice))).toEqual(expected);
});

test('a service costs by the piece unless one price does for all', () => {
  expect(getServiceCost({ price: 150 }, 3)).toBe(450);
  expect(getServiceCost({ price: 150, pricePerQty: false }, 3)).toBe(150);
});

test('a line has what is wanted only if it has no more than that', () => {
  expect(hasExactServices([sand], line(sand))).toBe(true);
  expect(hasExactServices([sand], line(sand, concrete))).toBe(false);
  expect(hasExactServices([sand], line(concrete))).toBe(false);
});
