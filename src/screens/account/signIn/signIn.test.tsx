import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { VL_ONLINE_GUEST_EMAIL } from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import { setEmailOrMobileField, setLogout } from '#/core/store/auth';
import { toast } from '#/platform/toast';
import { addToCartCustomer } from '#/services/cart';
import { getScreensAndSettings } from '#/services/content';

import { allProducts } from '../../../../backend/shop/catalogue';
import { DEMO_PASSWORD } from '../../../../backend/shop/customers/demo';
import { issueIdToken } from '../../../../backend/shop/customers/idTokens';
import { outbox } from '../../../../backend/shop/outbox';
import { testBackend } from '../../../../backend/testing';
import { maskContact } from './EnterOTP';
import { LoginRegisterScreen } from './LoginRegisterScreen';

const mockExchangeCode = jest.fn(async () => ({ provider: 'google', token: 'of nobody' }));
jest.mock('#/platform/socialSignIn', () => ({
  isSocialSignInAvailable: true,
  signInWith: async () => mockExchangeCode,
}));

const backend = testBackend();
const getSentCode = () => /\d{5}/.exec(outbox(backend.shop)[0]?.text ?? '')?.[0] ?? '';

const pressButton = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const fillField = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);

const afterSignIn = jest.fn();
const onClose = jest.fn();

beforeEach(async () => {
  afterSignIn.mockClear();
  mockExchangeCode.mockClear();
  store.dispatch(setLogout());
  store.dispatch(setEmailOrMobileField(''));
  await getScreensAndSettings({ language: 'en', country: 'ae' });
});

async function openSheet(identifier: string) {
  renderWithProviders(
    <LoginRegisterScreen afterSignIn={afterSignIn} onClose={onClose} isFromProceedToCheckout />,
  );
  fillField('Email or Mobile', identifier);
  pressButton('CONTINUE');
}

test('signing in with a password merges the guest’s cart', async () => {
  const sku = allProducts(backend.shop).find(({ stock }) => stock.ae > 3)?.sku ?? '';
  await addToCartCustomer({ items: [{ sku, qty: 2 }] });
  await openSheet('layla@example.com');
  await screen.findByText('Enter Your Password');

  // An existing password doesn’t have to follow the rules for new ones.
  fillField('Password', 'sunflower');
  pressButton('CONTINUE');
  await screen.findByText(/Incorrect .*password/);
  const message = 'Unauthorized request, Please login and try again';
  backend.faults.set({ service: 'customer', kind: 'refuse', message, times: 1 });
  pressButton('CONTINUE');
  await screen.findByText('Incorrect password');
  expect(afterSignIn).not.toHaveBeenCalled();

  fillField('Password', DEMO_PASSWORD);
  pressButton('CONTINUE');
  await waitFor(() => expect(afterSignIn).toHaveBeenCalledTimes(1));
  const { auth, cart } = store.getState();
  expect(afterSignIn).toHaveBeenCalledWith({ token: auth.authToken });
  expect(auth.userProfile?.firstName).toBe('Layla');
  expect(cart.cartData.items?.find((line) => line.sku === sku)?.qty).toBe(2);
});

test('a mobile number is accepted in any format', async () => {
  await openSheet('\u200e٠٥٠ 123-4567');
  await screen.findByText(/Enter the code we sent to .*4567/);
  fireEvent.changeText(screen.getByLabelText('Code'), getSentCode());
  pressButton('VERIFY');
  await waitFor(() => expect(afterSignIn).toHaveBeenCalledTimes(1));
  expect(store.getState().auth.userProfile?.firstName).toBe('Layla');
});

test('a new customer registers with the code sent to their number', async () => {
  await openSheet('\u200bNadia٢@Example.com\u200e');
  await screen.findByText('Sign up Here');
  expect(screen.getByPlaceholderText('First Name').props.autoFocus).toBe(true);
  pressButton('CONTINUE');
  expect(screen.getByText('Please enter your first name')).toBeOnTheScreen();

  fillField('First Name', 'Nadia');
  fillField('Last Name', 'Karim');
  fillField('Mobile No', '501112223');
  fillField('Password', 'Garden-2031');
  pressButton('CONTINUE');
  await screen.findByText(/Enter the code we sent to .*2223/);

  fireEvent.changeText(screen.getByLabelText('Code'), getSentCode());
  pressButton('VERIFY');
  await waitFor(() => expect(afterSignIn).toHaveBeenCalledTimes(1));
  expect(store.getState().auth.userProfile?.email).toBe('nadia2@example.com');
});

test('a new customer can switch to Google in the registration form, and retry a mistyped code', async () => {
  await openSheet('nadia@example.com');
  await screen.findByText('Sign up Here');
  fillField('First Name', 'N');
  const person = { email: 'nadia.k@example.com', firstName: 'Nadia', lastName: 'Karim' };
  const token = issueIdToken(backend.shop, { provider: 'google', ...person });
  mockExchangeCode.mockResolvedValueOnce({ provider: 'google', token });
  pressButton('Google');
  await screen.findByText('Verify your details');
  expect(screen.getByPlaceholderText('Email Id').props.value).toBe(person.email);
  fillField('Mobile No', '501112224');
  pressButton('CONTINUE');
  await screen.findByText(/Enter the code we sent to .*2224/);

  const code = () => screen.getByLabelText(/^Code/);
  fireEvent.changeText(code(), getSentCode() === '11111' ? '22222' : '11111');
  pressButton('VERIFY');
  await waitFor(() => expect(code().props.value).toBe(''));
  fireEvent.changeText(code(), getSentCode());
  await waitFor(() => expect(screen.getByRole('button', { name: 'VERIFY' })).toBeEnabled());
  pressButton('VERIFY');
  await waitFor(() => expect(afterSignIn).toHaveBeenCalledTimes(1));
  expect(store.getState().auth.userProfile?.firstName).toBe('Nadia');
});

test('a guest enters an email address without signing in', async () => {
  renderWithProviders(<LoginRegisterScreen onClose={onClose} isFromProceedToCheckout />);
  pressButton('CHECKOUT AS A GUEST? CLICK HERE');
  await screen.findByPlaceholderText('Email');
  fillField('Email', ' guest@example ');
  pressButton('CONTINUE');
  expect(screen.getByText('Please enter a valid email address')).toBeOnTheScreen();
  fillField('Email', ' guest@example.com ');
  pressButton('CONTINUE');
  await waitFor(async () => expect(await VL_ONLINE_GUEST_EMAIL.get()).toBe('guest@example.com'));
  expect(store.getState().auth.authToken).toBeFalsy();
});

test('a rejected social sign-in shows an error on any step', async () => {
  const show = jest.spyOn(toast, 'show');
  await openSheet('layla@example.com');
  await screen.findByText('Enter Your Password');
  pressButton('Google');
  pressButton('Google');
  await waitFor(() => expect(show).toHaveBeenCalledTimes(1));
  expect(mockExchangeCode).toHaveBeenCalledTimes(1);
});

test('closing the sheet during a request cancels signing in', async () => {
  await openSheet('layla@example.com');
  await screen.findByText('Enter Your Password');
  fillField('Password', DEMO_PASSWORD);
  const fetchRequest = jest.spyOn(globalThis, 'fetch');
  pressButton('CONTINUE');
  screen.unmount();
  await waitFor(() => expect(fetchRequest).toHaveBeenCalled());
  await fetchRequest.mock.results[0]?.value;
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(afterSignIn).not.toHaveBeenCalled();
  expect(store.getState().auth.authToken).toBeFalsy();
});

test('the entered email address is kept if the service is down', async () => {
  backend.faults.set({ service: 'customer', kind: 'down' });
  await openSheet('layla@example.com');
  await waitFor(() => expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeEnabled());
  expect(screen.getByPlaceholderText('Email or Mobile').props.value).toBe('layla@example.com');
});

test('only the last four characters of a contact are shown', () => {
  expect(maskContact('0501234567').replace(/[\u2066\u2069]/g, '')).toBe('******4567');
  expect(maskContact('1234')).toBe('');
});
