import { fireEvent, screen } from '@testing-library/react-native';

import { VelmoraText } from '#/components';
import { renderInApp } from '#/components/testing';
import { store } from '#/core/store';
import { setUserToken } from '#/core/store/auth';

import { signIn, testBackend } from '../../../backend/testing';
import { KnownCustomer } from './KnownCustomer';

const { shop, faults } = testBackend();

test('a profile that did not come can be asked for again', async () => {
  store.dispatch(setUserToken(signIn(shop)));
  faults.set({ service: 'customer', kind: 'down', times: 1 });
  renderInApp(<KnownCustomer>{({ email }) => <VelmoraText>{email}</VelmoraText>}</KnownCustomer>);
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByText('layla@example.com');
});
