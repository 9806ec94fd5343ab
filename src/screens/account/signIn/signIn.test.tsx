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
import { outbox } from '../../../../backend/shop/outbox';
import { testBackend } from '../../../../backend/testing';
import { maskContact } from './EnterOTP';
import { LoginRegisterScreen } from './LoginRegisterScreen';

jest.mock('#/platform/socialSignIn', () => ({
  signInWith: async () => ({ provider: 'google', token: 'of nobody' }),
}));

const backend = testBackend();
const sentCode = () => /\d{5}/.exec(outbox(backend.shop)[0]?.text ?? '')?.[0] ?? '';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const fill = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);

const afterSignIn = jest.fn();
const onClose = jest.fn();

beforeEach(async () => {
  afterSignIn.mockClear();
  store.dispatch(setLogout());
  store.dispatch(setEmailOrMobileField(''));
  await getScreensAndSettings({ language: 'en', country: 'ae' });
});

async function open(identifier: string) {
  renderWithProviders(
    <LoginRegisterScreen afterSignIn={afterSignIn} onClose={onClose} isFromProceedToCheckout />,
  );
  fill('Email or Mobile', identifier);
  press('CONTINUE');
}

test('a password signs in, and the guest’s cart comes along', async () => {
  const sku = allProducts(backend.shop).find(({ stock }) => stock.ae > 3)?.sku ?? '';
  await addToCartCustomer({ items: [{ sku, qty: 2 }] });
  await open('layla@example.com');
  await screen.findByText('Enter Your Password');

  fill('Password', 'Wrong-Password-1');
  press('CONTINUE');
  await screen.findByText(/Incorrect .*password/);
  expect(afterSignIn).not.toHaveBeenCalled();

  fill('Password', DEMO_PASSWORD);
  press('CONTINUE');
  await waitFor(() => expect(afterSignIn).toHaveBeenCalledTimes(1));
  const { auth, cart } = store.getState();
  expect(afterSignIn).toHaveBeenCalledWith({ token: auth.authToken });
  expect(auth.userProfile?.firstName).toBe('Layla');
  expect(cart.cartData.items?.find((line) => line.sku === sku)?.qty).toBe(2);
});

test('a mobile number signs in, however it was typed', async () => {
  await open('050 123 4567');
  await screen.findByText(/Enter the code we sent to .*4567/);
  fireEvent.changeText(screen.getByLabelText('Code'), sentCode());
  press('VERIFY');
  await waitFor(() => expect(afterSignIn).toHaveBeenCalledTimes(1));
  expect(store.getState().auth.userProfile?.firstName).toBe('Layla');
});

test('a new customer registers with the code that was sent', async () => {
  await open('nadia@example.com');
  await screen.findByText('Sign up Here');
  expect(screen.getByPlaceholderText('First Name').props.autoFocus).toBe(true);
  press('CONTINUE');
  expect(screen.getByText('Please enter your first name')).toBeOnTheScreen();

  fill('First Name', 'Nadia');
  fill('Last Name', 'Karim');
  fill('Mobile No', '501112223');
  fill('Password', 'Garden-2031');
  press('CONTINUE');
  await screen.findByText(/Enter the code we sent to .*2223/);

  fireEvent.changeText(screen.getByLabelText('Code'), sentCode());
  press('VERIFY');
  await waitFor(() => expect(afterSignIn).toHaveBeenCalledTimes(1));
  expect(store.getState().auth.userProfile?.email).toBe('nadia@example.com');
});

test('a guest leaves an e-mail and signs in to nothing', async () => {
  renderWithProviders(<LoginRegisterScreen onClose={onClose} isFromProceedToCheckout />);
  press('CHECKOUT AS A GUEST? CLICK HERE');
  await screen.findByPlaceholderText('Email');
  fill('Email', ' guest@example ');
  press('CONTINUE');
  expect(screen.getByText('Please enter a valid email address')).toBeOnTheScreen();
  fill('Email', ' guest@example.com ');
  press('CONTINUE');
  await waitFor(async () => expect(await VL_ONLINE_GUEST_EMAIL.get()).toBe('guest@example.com'));
  expect(store.getState().auth.authToken).toBeFalsy();
});

test('a refused outside account is told on every step', async () => {
  const show = jest.spyOn(toast, 'show');
  await open('layla@example.com');
  await screen.findByText('Enter Your Password');
  press('Google');
  await waitFor(() => expect(show).toHaveBeenCalledTimes(1));
});

test('who closes the sheet meanwhile is led nowhere, and not signed in', async () => {
  await open('layla@example.com');
  await screen.findByText('Enter Your Password');
  fill('Password', DEMO_PASSWORD);
  const ask = jest.spyOn(globalThis, 'fetch');
  press('CONTINUE');
  screen.unmount();
  await waitFor(() => expect(ask).toHaveBeenCalled());
  await ask.mock.results[0]?.value;
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(afterSignIn).not.toHaveBeenCalled();
  expect(store.getState().auth.authToken).toBeFalsy();
});

test('the service being down keeps the shopper where they are', async () => {
  backend.faults.set({ service: 'customer', kind: 'down' });
  await open('layla@example.com');
  await waitFor(() => expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeEnabled());
  expect(screen.getByPlaceholderText('Email or Mobile').props.value).toBe('layla@example.com');
});

test('only the end of where a code went is shown', () => {
  expect(maskContact('0501234567').replace(/[\u2066\u2069]/g, '')).toBe('******4567');
  expect(maskContact('1234')).toBe('');
});
