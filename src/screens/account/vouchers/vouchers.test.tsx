import { fireEvent, screen } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';

import { signIn, testBackend } from '../../../../backend/testing';
import { CouponsAndVouchers } from './CouponsAndVouchers';

const { shop, faults } = testBackend();
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

test('an outage is not told as an empty account, and the arrow leads from a voucher to the list', async () => {
  const goBack = jest.fn();
  registerNavigator({ goBack } as never);
  store.dispatch(setUserToken(signIn(shop)));
  faults.set({ service: 'customer', kind: 'down', times: 1 });
  renderWithProviders(<CouponsAndVouchers />);
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));

  const voucher = { name: /^Thanks for shopping with us/ };
  fireEvent.press(await screen.findByRole('button', voucher));
  expect(screen.queryByRole('button', voucher)).toBeNull();
  press('Back');
  expect(screen.getByRole('button', voucher)).toBeTruthy();
  expect(goBack).not.toHaveBeenCalled();
  press('Back');
  expect(goBack).toHaveBeenCalled();
});
