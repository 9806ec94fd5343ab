import { act, waitFor } from '@testing-library/react-native';

import { renderHookWithProviders } from '#/components/testing';
import type { CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';
import { setCartData } from '#/core/store/checkout';

import { skuOf } from '../../../../backend/data/products';
import { signIn, testBackend } from '../../../../backend/testing';
import { useFreeGifts } from './useFreeGifts';

const { shop, faults } = testBackend();

test('free gifts load after a failed request, even if the customer signs in meanwhile', async () => {
  const productSkus = [{ sku: skuOf('cushion', 'teal'), qty: 1 }];
  store.dispatch(setCartData({ cartMeta: { freebieInfo: { productSkus } } } as CartOutput));
  faults.set({ service: 'listing', kind: 'down', times: 1 });
  const { result } = renderHookWithProviders(useFreeGifts, undefined);
  act(() => void store.dispatch(setUserToken(signIn(shop))));
  await waitFor(() => expect(result.current?.blocks).toHaveLength(1), { timeout: 4000 });
});
