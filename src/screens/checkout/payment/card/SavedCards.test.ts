import { act, waitFor } from '@testing-library/react-native';

import { renderHookWithProviders } from '#/components/testing';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';
import { getScreensAndSettings } from '#/services/content';

import { signIn, testBackend } from '../../../../../backend/testing';
import { useSavedCards } from './SavedCards';

const { shop, faults } = testBackend();

test('the saved cards of a previous customer aren’t shown to the next one', async () => {
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  store.dispatch(setUserToken(signIn(shop, 'layla@example.com')));
  const { result } = renderHookWithProviders(useSavedCards, undefined);
  await waitFor(() => expect(result.current?.length).toBeGreaterThan(0));

  faults.set({ service: 'customer', kind: 'down' });
  act(() => void store.dispatch(setUserToken(signIn(shop, 'noor@example.com'))));
  expect(result.current).toBeUndefined();
  await waitFor(() => expect(result.current).toEqual([]));
});
