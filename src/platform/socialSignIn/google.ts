import {
  GoogleSignin,
  isErrorWithCode,
  statusCodes,
} from '@react-native-google-signin/google-signin';

import { buildSettings } from '#/platform/buildSettings';
import { withOverlaysHidden } from '#/platform/overlay';

import type { SocialIdentity } from './types';

GoogleSignin.configure({
  // The customer service verifies tokens with this ID on both platforms.
  webClientId: buildSettings.ANDROID_GOOGLE_CLIENT_ID,
  iosClientId: buildSettings.GOOGLE_IOS_CLIENT_ID,
});

/** Returns undefined if the customer cancelled, or if the account picker is open already. */
export async function signInWithGoogle(): Promise<SocialIdentity | undefined> {
  const { data } = await withOverlaysHidden(openAccountPicker);
  if (!data) return undefined;
  // Otherwise, Android would select the same account next time.
  GoogleSignin.signOut().catch(() => {});
  const { idToken, user } = data;
  if (!idToken) throw new Error('Google returned no ID token');
  return {
    provider: 'google',
    token: idToken,
    firstName: user.givenName,
    lastName: user.familyName,
  };
}

async function openAccountPicker() {
  try {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    return await GoogleSignin.signIn();
  } catch (error) {
    if (isErrorWithCode(error) && error.code === statusCodes.IN_PROGRESS) return { data: null };
    throw error;
  }
}
