import { fireEvent, screen } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';

import { signIn, testBackend } from '../../../../backend/testing';
import { CouponsAndVouchers } from './CouponsAndVouchers';

const { shop, faults } = testBackend();
const pressButton = (name: string | RegExp) =>
  fireEvent.press(screen.getByRole('button', { name }));

test('an outage shows a retry button, and going back from a voucher returns to the list', async () => {
  const goBack = jest.fn();
  registerNavigator({ goBack } as never);
  store.dispatch(setUserToken(signIn(shop)));
  faults.set({ service: 'customer', kind: 'down', times: 1 });
  renderWithProviders(<CouponsAndVouchers />);
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));

  const voucher = { name: /^Thanks for shopping with us/ };
  fireEvent.press(await screen.findByRole('button', voucher));
  expect(screen.queryByRole('button', voucher)).toBeNull();
  pressButton('Back');
  expect(screen.getByRole('button', voucher)).toBeTruthy();
  expect(goBack).not.toHaveBeenCalled();
  pressButton('Back');
  expect(goBack).toHaveBeenCalled();
});
