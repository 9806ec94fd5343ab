import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { type Navigator, registerNavigator } from '#/core/routes';
import { fetchRemoteConfig } from '#/core/settings/remoteConfig';
import { store } from '#/core/store';
import { addToCartCustomer } from '#/services/cart';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../../backend/data/products';
import { testBackend } from '../../../../backend/testing';
import { CheckoutLineItems } from './CheckoutLineItems';

testBackend();

const push = jest.fn();
registerNavigator({ push, dispatch: push } as unknown as Navigator);

test('checkout lists the items read-only, if remote config enables it', async () => {
  await getScreensAndSettings({ country: 'ae', language: 'en' });
  await addToCartCustomer({ items: [{ sku: skuOf('cushion', 'teal'), qty: 3 }] });
  renderWithProviders(<CheckoutLineItems />);
  expect(screen.queryByText('Your Order Summary')).toBeNull();

  await act(() => fetchRemoteConfig());
  screen.getByText('Your Order Summary');
  screen.getByText('Qty 3');
  expect(screen.queryByText(/Item code/)).toBeNull();
  expect(screen.queryByRole('button', { name: 'Remove' })).toBeNull();

  const [line] = store.getState().cart.cartData.items ?? [];
  fireEvent.press(screen.getByRole('button', { name: line?.product?.name ?? '' }));
  expect(push).toHaveBeenCalled();
});
