import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { queryClient } from '#/core/queryClient';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';
import { getScreensAndSettings } from '#/services/content';

import { findCustomer } from '../../../../../backend/shop/customers';
import { signIn, testBackend } from '../../../../../backend/testing';
import { CardPanel } from './CardPanel';

const { shop } = testBackend();

test('a typed card number is kept when the saved cards are refetched', async () => {
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  const customer = findCustomer(shop, 'layla@example.com')!;
  const [savedCard] = customer.cards.splice(0);
  store.dispatch(setUserToken(signIn(shop)));
  renderWithProviders(<CardPanel placeOrder={jest.fn()} registerForm={jest.fn()} />);
  fireEvent.changeText(await screen.findByPlaceholderText(/card number/i), '4111');

  customer.cards.push(savedCard!);
  await act(() => queryClient.invalidateQueries());
  await waitFor(() => expect(screen.getAllByRole('radio')).toHaveLength(1));
  expect(screen.getByPlaceholderText(/card number/i).props.value).toBe('4111');
});
