import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import MapView from 'react-native-maps';

import { renderWithProviders } from '#/components/testing';
import type { CountryCode } from '#/core/constants/countries';
import { GUEST_USER_SHIPPING_ADDRESS } from '#/core/constants/storageKeys';
import type { Address } from '#/core/records/address';
import type { UserProfile } from '#/core/records/customer';
import { store } from '#/core/store';
import { setCountry, setLogout, setUserProfile, setUserToken } from '#/core/store/auth';
import { setCurrentGuestAddress, setMapModalVisible } from '#/core/store/general';
import { getScreensAndSettings } from '#/services/content';

import { testBackend } from '../../../../backend/testing';
import { ChooseLocationBottomStrip } from './ChooseLocationBottomStrip';
import { GeneralDataSource } from './GeneralDataSource';
import { saveGuestLocation } from './guestAddress';

testBackend();

const guestAddress: Address = {
  _id: 'guest',
  firstName: 'Sara',
  telephone: '501234567',
  flatNo: '12',
  address1: 'Deira - Dubai',
};

beforeEach(() => {
  store.dispatch(setLogout());
  store.dispatch(setCurrentGuestAddress({}));
});

test.each([
  ['the same building', 'Deira - Dubai', '12'],
  ['another building', 'Mirdif - Dubai', undefined],
])(
  'selecting %s on the map keeps the guest’s contact details',
  async (_case, formatted_address, flatNo) => {
    store.dispatch(setCurrentGuestAddress(guestAddress));
    const geocode = { results: [{ formatted_address }] };
    await saveGuestLocation({ latitude: 25.2, longitude: 55.4, geocode }, 'Saved');

    const { currentGuestAddress } = store.getState().general;
    expect(currentGuestAddress).toMatchObject({
      _id: 'guest',
      firstName: 'Sara',
      telephone: '501234567',
    });
    expect(currentGuestAddress).toMatchObject({ address1: formatted_address });
    expect(currentGuestAddress.flatNo).toBe(flatNo);
    const stored = await GUEST_USER_SHIPPING_ADDRESS.get();
    expect(stored).toEqual(JSON.parse(JSON.stringify(currentGuestAddress)));
  },
);

test('the app-wide map saves a guest’s location, also after a correction by a few metres', async () => {
  renderWithProviders(<GeneralDataSource />);
  expect(screen.queryByRole('button', { name: 'CONFIRM' })).toBeNull();

  act(() => void store.dispatch(setMapModalVisible(true)));
  const map = await waitFor(() => screen.UNSAFE_getByType(MapView));
  // iOS throws an exception if the maximum is missing.
  expect(map.props.maxZoomLevel).toBeGreaterThan(map.props.minZoomLevel);
  const { latitude, longitude } = map.props.initialRegion;
  const correction = { latitude: latitude + 0.00005, longitude };
  fireEvent(map, 'regionChangeComplete', correction, { isGesture: false });
  expect(screen.getByRole('button', { name: 'CONFIRM' })).toBeDisabled();
  fireEvent(map, 'regionChangeComplete', correction, { isGesture: true });
  fireEvent.press(await screen.findByRole('button', { name: 'CONFIRM', disabled: false }));
  await waitFor(() => expect(store.getState().general.mapModalVisible).toBe(false));
  expect(store.getState().general.currentGuestAddress.city).toBe('Dubai');
});

const signIn = (address?: object[]) => () => {
  store.dispatch(setUserToken('token'));
  if (address) store.dispatch(setUserProfile({ _id: 'sara', address } as UserProfile));
};

test.each<[string, CountryCode, boolean, () => void]>([
  ['a guest', 'ae', true, () => {}],
  ['a guest outside the UAE', 'bh', false, () => {}],
  [
    'a guest with a location',
    'ae',
    false,
    () => store.dispatch(setCurrentGuestAddress(guestAddress)),
  ],
  ['a customer without addresses', 'ae', true, signIn([])],
  ['a customer with an address', 'ae', false, signIn([guestAddress])],
  ['a customer whose profile is still loading', 'ae', false, signIn()],
])('location prompt for %s (%s): %s', async (_case, country, isVisible, setUp) => {
  store.dispatch(setCountry(country));
  await getScreensAndSettings({ language: 'en', country });
  setUp();
  renderWithProviders(<ChooseLocationBottomStrip />);
  expect(screen.queryAllByText('Select your area')).toHaveLength(isVisible ? 1 : 0);
  if (!isVisible) return;
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(screen.queryByText('Select your area')).toBeNull();
});
