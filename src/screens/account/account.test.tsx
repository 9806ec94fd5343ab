import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { env } from '#/core/config/env';
import { MY_LINKS, PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT, SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { LAST_APPLE_LOGIN, RECENT_SEARCHES } from '#/core/constants/storageKeys';
import { registerNavigator } from '#/core/routes';
import { store } from '#/core/store';
import { setCountry, setUserToken } from '#/core/store/auth';
import { setScreenSettings } from '#/core/store/screen';
import { appState } from '#/platform/appState';
import { marketing } from '#/platform/marketing';
import { notifications } from '#/platform/notifications';
import { getScreensAndSettings } from '#/services/content';
import { getCustomerProfile } from '#/services/customer';

import { findCustomer } from '../../../backend/shop/customers';
import { findOrder } from '../../../backend/shop/orders';
import { outbox } from '../../../backend/shop/outbox';
import { signIn, testBackend } from '../../../backend/testing';
import { deleteAccount } from './privacy/deleteAccount';
import { ChangePassword } from './profile/ChangePassword';
import { EditProfile } from './profile/EditProfile';
import { MyLinks } from './sections/MyLinks';
import { NotificationSettingsStrip } from './sections/NotificationSettingsStrip';
import { signOut } from './signOut';
import { UpdateMobile } from './updateMobile/UpdateMobile';
import { isSiteUrl } from './webPage/siteUrl';

const { shop, faults } = testBackend();
const getLayla = () => findCustomer(shop, 'layla@example.com');

const navigator = { navigate: jest.fn(), push: jest.fn(), resetTo: jest.fn(), goHome: jest.fn() };
const goBack = jest.fn();

beforeEach(async () => {
  jest.clearAllMocks();
  registerNavigator({ ...navigator, goBack });
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  store.dispatch(setUserToken(signIn(shop)));
  await getCustomerProfile();
});

const pressButton = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const fillField = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);

function createComponent(
  screenName: string,
  componentName: string,
  texts: object,
  config: object = {},
) {
  const component = { componentName, componentData: { ...texts }, config: { ...config } };
  return { screenName, componentsCollection: { items: [component] } };
}

test('links are shown if they are available, and open their screens', async () => {
  const sections = [
    { id: 'card_details', title: 'Saved cards' },
    { id: 'bahrain', title: 'Bahrain alone', countriesEnabled: ['bh'] },
    { id: 'everywhere', title: 'Everywhere', countriesEnabled: [] },
    { id: 'off', title: 'Off', disabled: true },
    { id: 'guests', title: 'For guests', hideIfAuthTokenExist: true },
    { id: 'dashboard', title: 'Locked profile' },
  ];
  const items = [
    createComponent(SCREEN_NAME_MY_ACCOUNT, MY_LINKS, { sections }),
    createComponent(
      SCREEN_NAME_CHECKOUT,
      PAYMENT_METHOD_COMPONENT,
      {},
      { saveCardMobileAppV2: { ae: true } },
    ),
  ];
  store.dispatch(setScreenSettings({ screensCollection: { items }, country: 'ae' }));
  renderWithProviders(<MyLinks />);
  const labels = screen.getAllByRole('button').map((tile) => tile.props.accessibilityLabel);
  expect(labels).toEqual(['Saved cards', 'Everywhere', 'Locked profile']);

  pressButton('Locked profile');
  expect(navigator.navigate).not.toHaveBeenCalled();
  pressButton('Everywhere');
  const url = `${env.BASE_URL}ae/en/my-account/everywhere?isApp=1`;
  expect(navigator.navigate).toHaveBeenCalledWith('MY_ACCOUNT_WEB_VIEW', { url });
});

test('changing a name needs no code, but a new mobile number has to be verified', async () => {
  renderWithProviders(<EditProfile />);
  fillField('First name', '   ');
  pressButton('UPDATE PROFILE');
  await screen.findByText('Please enter your first name');

  fillField('First name', ' Mary Ann ');
  pressButton('UPDATE PROFILE');
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  expect(getLayla()?.firstName).toBe('Mary Ann');
  expect(outbox(shop)).toHaveLength(0);

  fillField('Mobile', '507654321');
  pressButton('UPDATE PROFILE');
  fireEvent.changeText(await screen.findByLabelText('Code'), '1234');
  pressButton('VERIFY & CONTINUE');
  await screen.findByText('Please enter all 5 digits');
  const code = /\d{5}/.exec(outbox(shop)[0]?.text ?? '')?.[0] ?? '';
  fireEvent.changeText(screen.getByLabelText(/^Code/), code);
  pressButton('VERIFY & CONTINUE');
  await waitFor(() => expect(getLayla()?.mobiles.ae).toBe('507654321'));
  // The response lacks the tier, which must not be lost.
  expect(store.getState().auth.userProfile?.country?.[0]?.data?.tovra?.tier).toBe('Gold');
});

test('a new password is validated before it is sent, and may contain spaces', async () => {
  renderWithProviders(<ChangePassword />);
  pressButton('Update Password');
  expect(await screen.findAllByText('This field cannot be empty')).toHaveLength(1);

  fillField('Current password', 'Majlis-2030');
  fillField('New Password', ' my pass');
  fillField('Confirm Password', ' my pass1');
  pressButton('Update Password');
  await screen.findByText('Passwords not matching');
  fillField('Confirm Password', ' my pass');
  pressButton('Update Password');
  await screen.findByText('Use at least 8 characters, including a letter and a number');

  const before = getLayla()?.passwordHash;
  fillField('New Password', ' my pass1');
  fillField('Confirm Password', ' my pass1');
  pressButton('Update Password');
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  expect(getLayla()?.passwordHash).not.toBe(before);
});

test('signing out is reported to the marketing service before its identity is cleared', async () => {
  const track = jest.spyOn(marketing, 'track');
  const clearIdentity = jest.spyOn(marketing, 'logoutAndClearIdentity');
  await signOut();
  expect(store.getState().auth.authToken).toBeUndefined();
  const customer = expect.objectContaining({ EMAIL: 'layla@example.com', MOBILE: '501234567' });
  expect(track).toHaveBeenCalledWith('sign_out', customer);
  expect(track.mock.invocationCallOrder[0]).toBeLessThan(
    clearIdentity.mock.invocationCallOrder[0] ?? 0,
  );
});

test('deleting an account removes it from the service and the device, or from neither', async () => {
  await RECENT_SEARCHES.set(['sofa']);
  faults.set({ service: 'customer', operation: 'deleteCustomer', kind: 'refuse' });
  expect(await deleteAccount()).toBe(false);
  expect(store.getState().auth.authToken).toBeTruthy();
  expect(await RECENT_SEARCHES.get()).toEqual(['sofa']);

  faults.clear();
  expect(await deleteAccount()).toBe(true);
  expect(getLayla()).toBeUndefined();
  // Orders of other customers are still there.
  expect(findOrder(shop, () => true)).toBeDefined();
  expect(store.getState().auth.userProfile).toBeUndefined();
  expect(await RECENT_SEARCHES.get()).toBeUndefined();
});

test.each(['apple', undefined] as const)(
  'deleting an account revokes the access to Apple only for Apple accounts: %s',
  async (provider) => {
    Object.assign(getLayla() ?? {}, { provider });
    await getCustomerProfile();
    await LAST_APPLE_LOGIN.set({ identityToken: 'who', authorizationCode: 'why' });
    const calls = jest.spyOn(globalThis, 'fetch');
    await deleteAccount();
    const revocation = calls.mock.calls.find(([address]) =>
      String(address).endsWith('/auth/revoke'),
    );
    const form = /^token=who&client_secret=why&client_id=/;
    expect(revocation?.[1]?.body).toEqual(provider && expect.stringMatching(form));
    expect(await LAST_APPLE_LOGIN.get()).toBeUndefined();
  },
);

test.each([
  [`${env.BASE_URL}ae/en/my-account/orders`, true],
  [new URL('/ae/en/sofas', env.BASE_URL).href, false],
  [env.BASE_URL.replace('://', '://www.'), false],
  [env.BASE_URL.replace(/^http:/, 'ftp:'), false],
  [`https://else.test/?${env.BASE_URL}`, false],
  ['not an address', false],
])('%s is recognised as a page of the retailer: %s', (address, isOwn) => {
  expect(isSiteUrl(address)).toBe(isOwn);
});

test('the notification prompt disappears once notifications are allowed in the phone’s settings', async () => {
  const areAllowed = jest.spyOn(notifications, 'hasPermission').mockResolvedValue(false);
  const watch = jest.spyOn(appState, 'subscribe');
  renderWithProviders(<NotificationSettingsStrip />);
  await screen.findByText('Would you like notifications?');

  areAllowed.mockResolvedValue(true);
  jest.spyOn(appState, 'current').mockReturnValue('active');
  watch.mock.calls.at(-1)?.[0]();
  await waitFor(() => expect(screen.queryByText('Would you like notifications?')).toBeNull());
});

test('only customers without a mobile number are prompted for one, and can retry after a wrong code', async () => {
  const onClose = jest.fn();
  renderWithProviders(<UpdateMobile onClose={onClose} />).unmount();
  renderWithProviders(<UpdateMobile onClose={onClose} />);
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  screen.unmount();

  const customer = getLayla();
  if (customer) customer.mobiles = { bh: '33123456', ae: '000000000' };
  store.dispatch(setCountry('ae'));
  await getCustomerProfile();
  renderWithProviders(<UpdateMobile onClose={onClose} />);
  fireEvent.changeText(await screen.findByPlaceholderText('5xxxxxxxx'), '050 111 2223');
  pressButton('ADD MOBILE NUMBER');
  fireEvent.changeText(await screen.findByLabelText('Code'), '00000');
  pressButton('VERIFY');
  await screen.findByText(/code isn’t correct/);
  const code = /\d{5}/.exec(outbox(shop)[0]?.text ?? '')?.[0] ?? '';
  fireEvent.changeText(screen.getByLabelText(/^Code/), code);
  pressButton('VERIFY');
  await waitFor(() => expect(getLayla()?.mobiles.ae).toBe('501112223'));
});
