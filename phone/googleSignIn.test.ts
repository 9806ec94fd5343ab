import { issueIdToken } from '../backend/shop/customers/idTokens';
import { testBackend } from '../backend/testing';
import { findText, press, start } from './app';

// Only the local backend has an identity provider of its own.
jest.mock('#/platform/buildSettings', () => {
  const { buildSettings } = jest.requireActual('#/platform/buildSettings');
  return { buildSettings: { ...buildSettings, BACKEND_URL: '' } };
});

const { shop } = testBackend();

const googleSignIn = {
  getConstants: () => ({ SIGN_IN_CANCELLED: '12501', IN_PROGRESS: 'ASYNC_OP_IN_PROGRESS' }),
  configure: jest.fn(async () => null),
  playServicesAvailable: jest.fn(async () => true),
  signIn: jest.fn(),
  signOut: jest.fn(async () => null),
};

const createError = (code: string) => Object.assign(new Error(code), { code });

test('a customer signs in with Google, after attempts that were cancelled or failed', async () => {
  await start();
  const { NativeModules, Platform } = require('react-native');
  NativeModules.RNGoogleSignin = googleSignIn;
  const { signInWith } = require('#/platform/socialSignIn');
  const signIn = async () => (await signInWith('google'))();
  const user = { givenName: 'Layla', familyName: 'H' };

  googleSignIn.signIn.mockRejectedValueOnce(createError('12501'));
  expect(await signIn()).toBeUndefined();
  googleSignIn.signIn.mockRejectedValueOnce(createError('ASYNC_OP_IN_PROGRESS'));
  expect(await signIn()).toBeUndefined();
  googleSignIn.signIn.mockResolvedValueOnce({ idToken: null, user });
  await expect(signIn()).rejects.toThrow('no ID token');
  if (Platform.OS === 'android') {
    googleSignIn.playServicesAvailable.mockRejectedValueOnce(createError('NO_PLAY_SERVICES'));
    await expect(signIn()).rejects.toThrow('NO_PLAY_SERVICES');
  }

  const identity = { provider: 'google', email: 'layla@example.com' } as const;
  const idToken = issueIdToken(shop, { ...identity, firstName: 'Layla', lastName: 'H' });
  googleSignIn.signIn.mockResolvedValueOnce({ idToken, user });
  await press('UAE');
  await press('Me');
  await press(/sign in/i);
  await press('Google');
  await findText(/Layla/);
});
