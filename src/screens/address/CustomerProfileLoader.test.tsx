import { fireEvent, screen } from '@testing-library/react-native';

import { VelmoraText } from '#/components';
import { renderWithProviders } from '#/components/testing';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';

import { signIn, testBackend } from '../../../backend/testing';
import { CustomerProfileLoader } from './CustomerProfileLoader';

const { shop, faults } = testBackend();

test('"Try again" reloads a profile that failed to load', async () => {
  store.dispatch(setUserToken(signIn(shop)));
  faults.set({ service: 'customer', kind: 'down', times: 1 });
  renderWithProviders(
    <CustomerProfileLoader>
      {({ email }) => <VelmoraText>{email}</VelmoraText>}
    </CustomerProfileLoader>,
  );
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByText('layla@example.com');
});
