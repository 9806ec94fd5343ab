import type { CartItem, CartOutput } from '#/core/records/cart';

import { getAssemblyState } from './AssemblyCharge';

const OWN = 'ZIVOVUDARIDEVAVID';

/** One product that needs assembly per seller, at the given charge. */
const createCart = (charges: Record<string, number>, selectedSellers: string[] = []) =>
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
      sellerAssemblyInfo: selectedSellers,
    },
  }) as Partial<CartOutput>;

test.each<[string, Partial<CartOutput>, string | undefined, object?]>([
  ['free assembly by the retailer', createCart({ [OWN]: 0 }), 'freeAssemblyAvailable'],
  ['free assembly by another seller', createCart({ rimal: 0 }), undefined],
  ['free assembly by two sellers', createCart({ [OWN]: 0, rimal: 0 }), undefined],
  ['no items that need assembly', { ...createCart({ rimal: 75 }), items: [] }, undefined],
  [
    'nothing selected',
    createCart({ [OWN]: 99, rimal: 75 }),
    'nothingSelectedDescription',
    { totalAssemblyCharge: '174' },
  ],
  [
    'one of two sellers selected',
    createCart({ [OWN]: 99, rimal: 75 }, ['rimal']),
    'assemblyChargeAdded',
    { toalAssemblyApplied: '75', noOfProductsSelected: 1 },
  ],
  [
    'every paid assembly selected',
    createCart({ [OWN]: 0, rimal: 75 }, ['rimal']),
    'fullAdded',
    { totalAssemblyApplied: '75' },
  ],
])('assembly strip: %s', (_case, cart, title, variables = {}) => {
  const state = getAssemblyState(cart);
  expect(state?.title).toBe(title);
  if (state) expect(state.variables).toMatchObject(variables);
});
