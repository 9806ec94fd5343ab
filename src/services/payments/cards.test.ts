import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';

import { signIn, testBackend } from '../../../backend/testing';
import { getScreensAndSettings } from '../content';
import { completeSignIn } from '../customer';
import { getToken, tokenizeCard } from './cards';
import { getCountryGatewaySettings } from './gateway';

const { shop } = testBackend();
const card = { number: '4111 1111 1111 1111', expiry: '09/30', cvc: '123' };

test.each([true, false])(
  'the card form matches its signature, with isRemembered: %s',
  async (isRemembered) => {
    await getScreensAndSettings({ language: 'en', country: 'ae' });
    await completeSignIn({ token: signIn(shop) });
    const { data: form } = await getToken(card, { isRemembered });
    const response = await fetch(getCountryGatewaySettings().payfortTokenizationUrl, {
      method: 'POST',
      headers: { 'content-type': 'application/x-www-form-urlencoded' },
      body: form!,
    });
    const { searchParams } = new URL(response.headers.get('location')!);
    expect(searchParams.get('status')).toBe('18');
    expect(searchParams.get('remember_me')).toBe(isRemembered ? 'YES' : 'NO');
  },
);

test.each(['om', 'bh'] as const)('the second provider tokenises cards in %s', async (country) => {
  store.dispatch(setCountry(country));
  expect(await tokenizeCard(card)).toMatchObject({ data: expect.stringMatching(/^tok_/) });
});
