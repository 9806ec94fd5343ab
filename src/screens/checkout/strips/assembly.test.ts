import type { CartItem, CartOutput } from '#/core/records/cart';

import { getAssemblyState } from './AssemblyCharge';

const OWN = 'ZIVOVUDARIDEVAVID';

/** One product to be put together by each seller, at the seller's charge. */
const cart = (charges: Record<string, number>, chosen: string[] = []) =>
  ({
    countryInfo: { currency: 'AED' },
    items: Object.keys(charges).map(
      (code) =>
        ({
          product: { coreFields: { assembly_required: true, supplierInfo: { code } } },
        }) as CartItem,
    ),
    cartMeta: {
      sellers: Object.entries(charges).map(([sellerId, installationCharge]) => ({
        sellerId,
        installationCharge,
      })),
      sellerAssemblyInfo: chosen,
    },
  }) as Partial<CartOutput>;

test.each<[string, Partial<CartOutput>, string | undefined, object?]>([
  ['the retailer alone, for free', cart({ [OWN]: 0 }), 'freeAssemblyAvailable'],
  ['another seller, for free', cart({ rimal: 0 }), undefined],
  ['two sellers, for free', cart({ [OWN]: 0, rimal: 0 }), undefined],
  ['nothing to put together', { ...cart({ rimal: 75 }), items: [] }, undefined],
  [
    'nothing chosen',
    cart({ [OWN]: 99, rimal: 75 }),
    'nothingSelectedDescription',
    { totalAssemblyCharge: '174' },
  ],
  [
    'one of two chosen',
    cart({ [OWN]: 99, rimal: 75 }, ['rimal']),
    'assemblyChargeAdded',
    { toalAssemblyApplied: '75', noOfProductsSelected: 1 },
  ],
  [
    'all chosen that costs something',
    cart({ [OWN]: 0, rimal: 75 }, ['rimal']),
    'fullAdded',
    { totalAssemblyApplied: '75' },
  ],
])('the strip of assembly: %s', (_case, record, title, figures = {}) => {
  const state = getAssemblyState(record);
  expect(state?.title).toBe(title);
  if (state) expect(state.figures).toMatchObject(figures);
});
