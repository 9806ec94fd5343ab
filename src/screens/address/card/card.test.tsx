import { screen } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import type { CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';
import { getScreensAndSettings } from '#/services/content';

import { testBackend } from '../../../../backend/testing';
import { AddressRows } from './AddressRows';

testBackend();

const address = { firstName: 'Sara', flatNo: '3', address1: 'Al Faseel - Fujairah' };

test.each([
  ['that a seller does not deliver to', true, address, true],
  ['that every seller delivers to', false, address, false],
  ['that is not in the cart yet', true, null, false],
  ['in another country', false, null, true, 'OM'],
])(
  'the delivery warning for an address %s',
  async (_case, isUndeliverable, shippingAddress, hasWarning, countryCode = 'AE') => {
    await getScreensAndSettings({ language: 'en', country: 'ae' });
    store.dispatch(setCartData({ shippingAddress } as CartOutput));
    renderWithProviders(
      <AddressRows address={{ ...address, countryCode }} isUndeliverable={isUndeliverable} />,
    );
    expect(screen.getByText('3, Al Faseel - Fujairah')).toBeOnTheScreen();
    const warning = screen.queryAllByText(/^Sorry, we don’t deliver to .*Al Faseel - Fujairah/);
    expect(warning).toHaveLength(hasWarning ? 1 : 0);
  },
);
