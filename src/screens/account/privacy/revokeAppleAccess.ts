import { COMPONENT_NAME_COMMON } from '#/core/constants/componentKeys';
import { SCREEN_NAME_SPLASH } from '#/core/constants/screens';
import { LAST_APPLE_LOGIN } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import { readConfig } from '#/core/settings';
import { store } from '#/core/store';
import { device } from '#/platform/device';
import { requestStatus } from '#/platform/http';

const defaultConfig = {
  appleTokenRevokeEnabled: true,
  appleTokenRevokeApi: '',
  clientSecret: '',
  appleClientId: '',
};

/**
 * Removes the app from the customer’s Apple account. Must run before signing out, which deletes
 * the tokens.
 */
export async function revokeAppleAccess() {
  const settings = readConfig(SCREEN_NAME_SPLASH, COMPONENT_NAME_COMMON, defaultConfig);
  const isAppleAccount = store.getState().auth.userProfile?.authDetails?.provider === 'apple';
  if (device.os !== 'ios' || !isAppleAccount || !settings.appleTokenRevokeEnabled) return;
  try {
    const appleLogin = await LAST_APPLE_LOGIN.get();
    if (!appleLogin) return;
    // Not awaited: deleting the account doesn’t depend on it.
    const body = new URLSearchParams({
      token: appleLogin.identityToken ?? '',
      client_secret: settings.clientSecret || (appleLogin.authorizationCode ?? ''),
      client_id: settings.appleClientId || device.appId,
    });
    const url = settings.appleTokenRevokeApi || DEFAULT_REVOCATION_URL;
    requestStatus(url, '', { method: 'POST', body }).catch(logError);
  } catch (error) {
    logError(error);
  }
}

const DEFAULT_REVOCATION_URL = 'https://appleid.apple.com/auth/revoke';
