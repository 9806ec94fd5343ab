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

import { endSessions, findCustomer } from '../../../backend/shop/customers';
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
const layla = () => findCustomer(shop, 'layla@example.com');

const opened = { navigate: jest.fn(), push: jest.fn(), resetTo: jest.fn(), goHome: jest.fn() };
const goBack = jest.fn();

beforeEach(async () => {
  jest.clearAllMocks();
  registerNavigator({ ...opened, goBack });
  await getScreensAndSettings({ language: 'en', country: 'ae' });
  store.dispatch(setUserToken(signIn(shop)));
  await getCustomerProfile();
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const fill = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);

function deliver(screenName: string, componentName: string, texts: object, config: object = {}) {
  const component = { componentName, componentData: { ...texts }, config: { ...config } };
  return { screenName, componentsCollection: { items: [component] } };
}

test('links show where they are offered, and open their screens', async () => {
  const sections = [
    { id: 'card_details', title: 'Saved cards' },
    { id: 'bahrain', title: 'Bahrain alone', countriesEnabled: ['bh'] },
    { id: 'everywhere', title: 'Everywhere', countriesEnabled: [] },
    { id: 'off', title: 'Off', disabled: true },
    { id: 'guests', title: 'For guests', hideIfAuthTokenExist: true },
    { id: 'dashboard', title: 'Locked profile' },
  ];
  const items = [
    deliver(SCREEN_NAME_MY_ACCOUNT, MY_LINKS, { sections }),
    deliver(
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

  press('Locked profile');
  expect(opened.navigate).not.toHaveBeenCalled();
  press('Everywhere');
  const url = `${env.BASE_URL}ae/en/my-account/everywhere?isApp=1`;
  expect(opened.navigate).toHaveBeenCalledWith('MY_ACCOUNT_WEB_VIEW', { url });
});

test('names are saved without a code; a new number only with the one that was sent to it', async () => {
  renderWithProviders(<EditProfile />);
  fill('First name', '   ');
  press('UPDATE PROFILE');
  await screen.findByText('Please enter your first name');

  fill('First name', ' Mary Ann ');
  press('UPDATE PROFILE');
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  expect(layla()?.firstName).toBe('Mary Ann');
  expect(outbox(shop)).toHaveLength(0);

  fill('Mobile', '507654321');
  press('UPDATE PROFILE');
  fireEvent.changeText(await screen.findByLabelText('Code'), '1234');
  press('VERIFY & CONTINUE');
  await screen.findByText('Please enter all 5 digits');
  const code = /\d{5}/.exec(outbox(shop)[0]?.text ?? '')?.[0] ?? '';
  fireEvent.changeText(screen.getByLabelText(/^Code/), code);
  press('VERIFY & CONTINUE');
  await waitFor(() => expect(layla()?.mobiles.ae).toBe('507654321'));
  // What the answer does not tell is still known.
  expect(store.getState().auth.userProfile?.country?.[0]?.data?.tovra?.tier).toBe('Gold');
});

test('a name that was corrected on another device stays so', async () => {
  renderWithProviders(<EditProfile />);
  Object.assign(layla()!, { firstName: 'Leila' });
  fill('Last name', 'Saif');
  press('UPDATE PROFILE');
  await waitFor(() => expect(goBack).toHaveBeenCalled());
  expect(layla()).toMatchObject({ firstName: 'Leila', lastName: 'Saif' });
});

test('a new password may have blanks, and is checked before it is sent', async () => {
  renderWithProviders(<ChangePassword />);
  press('Update Password');
  expect(await screen.findAllByText('This field cannot be empty')).toHaveLength(1);

  fill('Current password', 'Majlis-2030');
  fill('New Password', ' my pass');
  fill('Confirm Password', ' my pass1');
  press('Update Password');
  await screen.findByText('Passwords not matching');
  fill('Confirm Password', ' my pass');
  press('Update Password');
  await screen.findByText('Use at least 8 characters, including a letter and a number');

  const before = layla()?.passwordHash;
  fill('New Password', ' my pass1');
  fill('Confirm Password', ' my pass1');
  press('Update Password');
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  expect(layla()?.passwordHash).not.toBe(before);
});

test('the marketing service hears who signed out before it forgets them', async () => {
  const track = jest.spyOn(marketing, 'track');
  const forget = jest.spyOn(marketing, 'logoutAndClearIdentity');
  await signOut();
  expect(store.getState().auth.authToken).toBeUndefined();
  const told = expect.objectContaining({ EMAIL: 'layla@example.com', MOBILE: '501234567' });
  expect(track).toHaveBeenCalledWith('sign_out', told);
  expect(track.mock.invocationCallOrder[0]).toBeLessThan(forget.mock.invocationCallOrder[0] ?? 0);
});

test('an account is deleted in the shop and on the device, or not at all', async () => {
  await RECENT_SEARCHES.set(['sofa']);
  faults.set({ service: 'customer', operation: 'deleteCustomer', kind: 'refuse' });
  expect(await deleteAccount()).toBe(false);
  expect(store.getState().auth.authToken).toBeTruthy();
  expect(await RECENT_SEARCHES.get()).toEqual(['sofa']);

  // A session that has ended proves nothing.
  faults.clear();
  faults.set({ service: 'customer', operation: 'deleteCustomer', kind: 'down' });
  endSessions(shop, layla()!);
  expect(await deleteAccount()).toBe(false);
  expect(layla()).toBeDefined();

  // It is gone although no answer comes.
  faults.clear();
  store.dispatch(setUserToken(signIn(shop)));
  faults.set({ service: 'customer', operation: 'deleteCustomer', kind: 'lost' });
  expect(await deleteAccount()).toBe(true);
  expect(layla()).toBeUndefined();
  // The shop goes on without them.
  expect(findOrder(shop, () => true)).toBeDefined();
  expect(store.getState().auth.userProfile).toBeUndefined();
  expect(await RECENT_SEARCHES.get()).toBeUndefined();
});

test.each(['apple', undefined] as const)(
  'Apple hears of a deleted account only if it was used to sign in: %s',
  async (provider) => {
    Object.assign(layla() ?? {}, { provider });
    await getCustomerProfile();
    await LAST_APPLE_LOGIN.set({ identityToken: 'who', authorizationCode: 'why' });
    const calls = jest.spyOn(globalThis, 'fetch');
    await deleteAccount();
    const told = calls.mock.calls.find(([address]) => String(address).endsWith('/auth/revoke'));
    const form = /^token=who&client_secret=why&client_id=/;
    expect(told?.[1]?.body).toEqual(provider && expect.stringMatching(form));
    expect(await LAST_APPLE_LOGIN.get()).toBeUndefined();
  },
);

test.each([
  [`${env.BASE_URL}ae/en/my-account/orders`, true],
  [env.BASE_URL.replace('://', '://www.'), false],
  [env.BASE_URL.replace(/^http:/, 'ftp:'), false],
  [`https://else.test/?${env.BASE_URL}`, false],
  ['not an address', false],
])('%s is the retailer’s own page: %s', (address, isOwn) => {
  expect(isSiteUrl(address)).toBe(isOwn);
});

test('the way to the phone’s settings goes once notifications are allowed there', async () => {
  const areAllowed = jest.spyOn(notifications, 'hasPermission').mockResolvedValue(false);
  const watch = jest.spyOn(appState, 'subscribe');
  renderWithProviders(<NotificationSettingsStrip />);
  await screen.findByText('Would you like notifications?');

  areAllowed.mockResolvedValue(true);
  jest.spyOn(appState, 'current').mockReturnValue('active');
  watch.mock.calls.at(-1)?.[0]();
  await waitFor(() => expect(screen.queryByText('Would you like notifications?')).toBeNull());
});

test('only customers without a number are asked for one, and a wrong code can be mended', async () => {
  const onClose = jest.fn();
  renderWithProviders(<UpdateMobile onClose={onClose} />).unmount();
  renderWithProviders(<UpdateMobile onClose={onClose} />);
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  screen.unmount();

  const customer = layla();
  if (customer) customer.mobiles = { bh: '33123456', ae: '000000000' };
  store.dispatch(setCountry('ae'));
  await getCustomerProfile();
  renderWithProviders(<UpdateMobile onClose={onClose} />);
  fireEvent.changeText(await screen.findByPlaceholderText('5xxxxxxxx'), '050 111 2223');
  press('ADD MOBILE NUMBER');
  fireEvent.changeText(await screen.findByLabelText('Code'), '00000');
  press('VERIFY');
  await screen.findByText(/code isn’t correct/);
  const code = /\d{5}/.exec(outbox(shop)[0]?.text ?? '')?.[0] ?? '';
  fireEvent.changeText(screen.getByLabelText(/^Code/), code);
  press('VERIFY');
  await waitFor(() => expect(layla()?.mobiles.ae).toBe('501112223'));
});
