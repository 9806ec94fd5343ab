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
  ['none, if none is mandatory', product(false, [concrete]), undefined, []],
  ['the suggested one, if one is mandatory', product(true, [concrete]), undefined, ['concrete']],
  ['the first one, if one is mandatory but none is suggested', product(true), undefined, ['sand']],
  ['the one in the cart, in any case', product(true, [concrete]), line(sand), ['sand']],
])('initially selected service: %s', (_case, product, inCart, expected) => {
  expect(skus(getInitialServices(product, inCart))).toEqual(expected);
});

const single = { allowsMultiple: false, isRequired: false };
const multiple = { allowsMultiple: true, isRequired: false };
test.each([
  [
    'single choice: another service replaces the selected one',
    [sand],
    concrete,
    single,
    ['concrete'],
  ],
  ['single choice: the selected service can be deselected', [sand], sand, single, []],
  [
    'single choice: a required service stays selected',
    [sand],
    sand,
    { ...single, isRequired: true },
    ['sand'],
  ],
  [
    'multiple choice: services are kept in the order of selection',
    [concrete],
    sand,
    multiple,
    ['concrete', 'sand'],
  ],
  [
    'multiple choice: one of several services can be deselected',
    [sand, concrete],
    sand,
    multiple,
    ['concrete'],
  ],
  [
    'multiple choice: the last required service stays selected',
    [sand],
    sand,
    { ...multiple, isRequired: true },
    ['sand'],
  ],
])('%s', (_case, selected, service, options, expected) => {
  expect(skus(toggleService(service, [...selected], options))).toEqual(expected);
});

test('a service is priced per item unless it has a flat price', () => {
  expect(getServiceCost({ price: 150 }, 3)).toBe(450);
  expect(getServiceCost({ price: 150, pricePerQty: false }, 3)).toBe(150);
});

test('a line item only matches the exact selection of services', () => {
  expect(hasExactServices([sand], line(sand))).toBe(true);
  expect(hasExactServices([sand], line(sand, concrete))).toBe(false);
  expect(hasExactServices([sand], line(concrete))).toBe(false);
});
