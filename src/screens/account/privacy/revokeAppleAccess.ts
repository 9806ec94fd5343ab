import { COMPONENT_NAME_COMMON } from '#/core/constants/componentKeys';
import { SCREEN_NAME_SPLASH } from '#/core/constants/screens';
import { LAST_APPLE_LOGIN } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { readConfig } from '#/core/settings';
import { store } from '#/core/store';
import { device } from '#/platform/device';
import { requestStatus } from '#/platform/http';

const switches = {
  appleTokenRevokeEnabled: true,
  appleTokenRevokeApi: '',
  clientSecret: '',
  appleClientId: '',
};

/**
 * Customers who signed in with Apple find the app among those that may use their Apple account: it
 * is taken off that list. Signing out removes what is needed for it from the device.
 */
export async function revokeAppleAccess() {
  const settings = readConfig(SCREEN_NAME_SPLASH, COMPONENT_NAME_COMMON, switches);
  const isWithApple = store.getState().auth.userProfile?.authDetails?.provider === 'apple';
  if (device.os !== 'ios' || !isWithApple || !settings.appleTokenRevokeEnabled) return;
  try {
    const answer = await LAST_APPLE_LOGIN.get();
    if (!answer) return;
    // Nobody waits for Apple.
    const body = new URLSearchParams({
      token: answer.identityToken ?? '',
      client_secret: settings.clientSecret || (answer.authorizationCode ?? ''),
      client_id: settings.appleClientId || device.appId,
    });
    const address = settings.appleTokenRevokeApi || REVOCATION;
    requestStatus(address, '', { method: 'POST', body }).catch(logError);
  } catch (error) {
    logError(error);
  }
}

const REVOCATION = 'https://appleid.apple.com/auth/revoke';
