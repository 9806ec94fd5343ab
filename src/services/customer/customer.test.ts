import { VL_ONLINE_AUTH_TOKEN } from '#/core/constants/storageKeys';
import { store } from '#/core/store';
import { crashReports } from '#/platform/crashReports';

import { skuOf } from '../../../backend/data/products';
import { findCustomer } from '../../../backend/shop/customers';
import { DEMO_PASSWORD } from '../../../backend/shop/customers/demo';
import { issueIdToken } from '../../../backend/shop/customers/idTokens';
import { outbox } from '../../../backend/shop/outbox';
import { testBackend } from '../../../backend/testing';
import { addToCartCustomer, viewCart } from '../cart';
import { signOutCustomer } from '../session';
import {
  changePassword,
  checkCustomerExist,
  completeSignIn,
  createCustomerAddress,
  createNewCustomer,
  deleteAddress,
  deleteCustomer,
  forgotCustomerPassword,
  generateOTP,
  getCustomerDirectCall,
  getCustomerProfile,
  onSuccessSocialLogin,
  reloadCustomerProfile,
  setCustomerSelectedStore,
  setDefaultAddress,
  signInCustomer,
  updateCustomerAction,
  updateCustomerAddress,
  updateCustomerMobile,
  updateProfile,
  verifyOTP,
} from '.';

const { shop, faults } = testBackend();
const capture = jest.spyOn(crashReports, 'capture').mockImplementation();

const auth = () => store.getState().auth;
const sentCode = () => /\d{5}/.exec(outbox(shop)[0]?.text ?? '')?.[0] ?? '';
const unauthorized = 'Unauthorized request, Please login and try again';

async function signIn(username = 'layla@example.com') {
  const { data } = await signInCustomer({ username, password: DEMO_PASSWORD });
  return completeSignIn({ token: data?.token ?? '' });
}

beforeEach(async () => {
  await signOutCustomer();
  capture.mockClear();
});

describe('signing in', () => {
  test('loads the profile, merges the guest cart and persists the session', async () => {
    await addToCartCustomer({ items: [{ sku: skuOf('cushion', 'teal'), qty: 2 }] });
    expect((await signIn()).success).toBe(true);

    expect(auth()).toMatchObject({ isGuest: false, userProfile: { firstName: 'Layla' } });
    expect(auth().userProfile?.country?.[0]?.data?.tovra?.tier).toBe('Gold');
    expect(auth().guestCartToMerge).toBeUndefined();
    expect(store.getState().cart.cartData.totalItems).toBe(2);
    expect(await VL_ONLINE_AUTH_TOKEN.get()).toBe(auth().authToken);
  });

  test('loads the profile before the token is stored', async () => {
    const username = 'layla@example.com';
    const { data } = await signInCustomer({ username, password: DEMO_PASSWORD });
    expect((await getCustomerDirectCall({ token: data?.token ?? '' })).success).toBe(true);
    expect(auth()).toMatchObject({ isGuest: true, userProfile: { email: username } });
  });

  test('merges the guest cart later if the first attempt fails', async () => {
    await addToCartCustomer({ items: [{ sku: skuOf('cushion', 'teal'), qty: 2 }] });
    faults.set({ service: 'cart', operation: 'MERGE_CARTS', kind: 'down', times: 1 });
    await signIn();
    await viewCart();
    expect(store.getState().cart.cartData.totalItems).toBe(2);
  });

  test('shows the service’s message for a wrong code, without logging an error', async () => {
    expect((await checkCustomerExist('501234567')).data?.screenType).toBe('MobileOtpLoginScreen');
    const { success, error } = await verifyOTP({ mobile: '501234567', otp: 'x' });
    expect({ success, message: error?.message }).toEqual({
      success: false,
      message: 'This code isn’t correct. Please check it and try again.',
    });
    expect((await verifyOTP({ mobile: '501234567', otp: sentCode() })).data?.token).toBeTruthy();
    expect(capture).not.toHaveBeenCalled();
    expect(auth().isGuest).toBe(true);
  });

  test('registers new customers with a password or a Google account', async () => {
    const sara = { firstName: 'Sara', lastName: 'Naser', email: 'sara@example.com' };
    const mobile = '551234567';
    await generateOTP({ otpType: 'register', mobile, email: sara.email });
    const password = 'long enough 1';
    const created = await createNewCustomer({ ...sara, mobile, password, otp: sentCode() });
    expect(created.data?.token).toBeTruthy();

    const huda = { firstName: 'Huda', lastName: 'Saif', email: 'huda@example.com' };
    const identity = issueIdToken(shop, { ...huda, provider: 'google' });
    const signInWithGoogle = () => onSuccessSocialLogin({ token: identity, provider: 'google' });
    const { data } = await signInWithGoogle();
    expect(data).toMatchObject({ ...huda, token: '', screenType: 'EnterSocialMobile' });
    await generateOTP({ otpType: 'verifySocialMob', mobile: '551112223' });
    const { success } = await updateCustomerAction({
      ...huda,
      mobile: '551112223',
      otp: sentCode(),
      provider: 'google',
      source: data?.source ?? '',
      accessToken: data?.accessToken ?? '',
    });
    expect(success).toBe(true);
    expect((await signInWithGoogle()).data?.token).toBeTruthy();
  });

  test('sends a link to reset the password', async () => {
    await forgotCustomerPassword({ email: 'layla@example.com' });
    expect(outbox(shop)[0]?.text).toContain('reset-password');
  });
});

describe('a signed-in customer', () => {
  const addresses = () => auth().userProfile?.address ?? [];
  const data = { city: 'Dubai', region: 'Dubai', latitude: '25.1', longitude: '55.2' };

  beforeEach(() => signIn());

  test('creates, updates and deletes addresses, and keeps the loyalty membership', async () => {
    const initialCount = addresses().length;
    await createCustomerAddress({ ...data, flatNo: '7', companyName: 'Rimal', isDefault: true });
    const { _id = '' } = addresses().find(({ flatNo }) => flatNo === '7') ?? {};
    await updateCustomerAddress(_id, { ...data, flatNo: '8', isDefault: true });
    const changed = addresses().find((address) => address._id === _id);
    expect(changed).toMatchObject({ flatNo: '8', latitude: '25.1' });
    expect(changed).not.toHaveProperty('companyName');
    expect(auth().userProfile).toMatchObject({
      currentSelectedCountry: 'ae',
      authDetails: { isSocial: false },
      country: [{ data: { tovra: { tier: 'Gold' } } }, {}],
    });

    expect((await deleteAddress(_id)).error?.message).toContain('can’t delete');
    await setDefaultAddress('demo-home');
    await deleteAddress(_id);
    await getCustomerProfile();
    expect(addresses()).toHaveLength(initialCount);
  });

  test('sees a change in the reloaded profile, even if a request was already running', async () => {
    const { fetch } = globalThis;
    let release = () => {};
    const hasRead = new Promise<void>((resolve) => {
      globalThis.fetch = async (...args) => {
        globalThis.fetch = fetch;
        const response = await fetch(...args);
        resolve();
        await new Promise<void>((deliver) => (release = deliver));
        return response;
      };
    });
    void getCustomerProfile();
    await hasRead;
    await setDefaultAddress('demo-office');
    const reload = reloadCustomerProfile();
    release();
    await reload;
    expect(addresses().find(({ isDefault }) => isDefault)?._id).toBe('demo-office');
  });

  test('has no loyalty membership once it has ended', async () => {
    delete findCustomer(shop, 'layla@example.com')!.loyalty;
    await getCustomerProfile();
    expect(auth().userProfile?.country?.[0]?.data).not.toHaveProperty('tovra');
  });

  test('changes their name, mobile number, password and preferred store', async () => {
    await generateOTP({ otpType: 'update', mobile: '561234567' });
    const names = { firstName: 'Lila', lastName: 'Haddad' };
    const address = addresses();
    await updateProfile({ ...names, otpType: 'update', mobile: '561234567', otp: sentCode() });
    expect(auth().userProfile).toMatchObject({
      ...names,
      address,
      country: [{ code: 'ae', data: { basicInfo: { mobile: '561234567' } } }, { code: 'bh' }],
    });

    await generateOTP({ otpType: 'updateSocialMobileNo', mobile: '571234567' });
    expect((await updateCustomerMobile({ mobile: '571234567', otp: 'x' })).success).toBe(false);
    expect((await updateCustomerMobile({ mobile: '571234567', otp: sentCode() })).success).toBe(
      true,
    );

    const newPassword = 'another one 2';
    expect((await changePassword({ oldPassword: 'wrong', newPassword })).success).toBe(false);
    expect((await changePassword({ oldPassword: DEMO_PASSWORD, newPassword })).success).toBe(true);
    expect((await setCustomerSelectedStore({ country: 'ae', storeCode: 'x' })).success).toBe(true);
  });

  test.each(['down', 'empty', 'nonsense', 'refuse'] as const)(
    'keeps the current profile if the service fails: %s',
    async (kind) => {
      const { userProfile } = auth();
      faults.set({ service: 'customer', kind });
      expect((await getCustomerProfile()).success).toBe(false);
      expect((await deleteCustomer()).success).toBe(false);
      expect(auth().userProfile).toBe(userProfile);
    },
  );

  test('is signed out if the token has expired, but not if the password is wrong', async () => {
    faults.set({ service: 'customer', kind: 'refuse', message: unauthorized, times: 2 });
    await changePassword({ oldPassword: 'wrong', newPassword: 'another one 2' });
    expect(auth().authToken).toBeTruthy();
    expect((await getCustomerProfile()).success).toBe(false);
    expect(auth()).toMatchObject({ isGuest: true });
    expect(auth().userProfile).toBeUndefined();
  });

  test('has no profile after signing out, even if a stale response arrives', async () => {
    faults.set({ service: 'customer', kind: 'slow', delayMs: 50 });
    const staleRequest = getCustomerProfile();
    await Promise.resolve();
    await signOutCustomer();
    await staleRequest;
    expect(auth().userProfile).toBeUndefined();
  });

  test('can delete the account', async () => {
    expect((await deleteCustomer()).success).toBe(true);
    const credentials = { username: 'layla@example.com', password: DEMO_PASSWORD };
    expect((await signInCustomer(credentials)).success).toBe(false);
  });
});
