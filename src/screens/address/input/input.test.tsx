import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import MapView from 'react-native-maps';

import { renderScreen } from '#/components/testing';
import { type Navigator, registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setCurrentGuestAddress } from '#/core/store/general';
import { getScreensAndSettings } from '#/services/content';
import { completeSignIn } from '#/services/customer';

import { guestAddress, signIn, testBackend } from '../../../../backend/testing';
import { AddressInputScreen } from './AddressInputScreen';

const { faults, shop } = testBackend();
const navigate = jest.fn();
registerNavigator({ navigate, goBack: jest.fn() } as unknown as Navigator);

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

const savedAddress = { ...guestAddress, flatNo: '12 B', latitude: '25.27', longitude: '55.31' };

test('a new account starts with the guest address; moving to another building clears the flat number, also after a failed lookup', async () => {
  await getScreensAndSettings({ country: 'ae', language: 'en' });
  store.dispatch(setCurrentGuestAddress(savedAddress));
  await completeSignIn({ token: signIn(shop, 'noor@example.com') });
  renderScreen('AddressInput', AddressInputScreen);
  await screen.findByDisplayValue(savedAddress.firstName);
  screen.getByDisplayValue(savedAddress.flatNo);

  press('Change on map');
  const map = await waitFor(() => screen.UNSAFE_getByType(MapView));
  faults.set({ service: 'location', kind: 'down', times: 1 });
  const mirdif = { latitude: 25.2204, longitude: 55.4213 };
  fireEvent(map, 'regionChangeComplete', mirdif, { isGesture: true });
  await screen.findByText(/Location not selected/);
  press('CONFIRM LOCATION');
  await screen.findByText(/Mirdif/);
  press('CONFIRM LOCATION');
  expect(screen.queryByDisplayValue(savedAddress.flatNo)).toBeNull();

  fireEvent.changeText(screen.getByPlaceholderText(/^Apartment/), '31');
  await act(async () => press('SAVE ADDRESS'));
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('Checkout'));
  const [address] = store.getState().auth.userProfile?.address ?? [];
  expect(address).toMatchObject({ flatNo: '31', firstName: savedAddress.firstName });
  expect(address?.address1).toMatch(/Mirdif/);
});
