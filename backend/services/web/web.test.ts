/*
 * Tests web pages through real requests to a test backend, and uses GraphQL for the steps that
 * happen outside these pages. The tests follow links as a customer would: from the settings, from
 * a message in the outbox and from a redirect after signing in. One backend serves them all.
 */
import { createHash } from 'node:crypto';

import { outbox } from '../../shop/outbox';
import { testBackend } from '../../testing';

const backend = testBackend();
const request = (query: string) => backend.requestGraphql('customer', query, {}, backend.headers());

/**
 * Passing a form turns the visit into a URL-encoded POST. Redirects aren't followed, so that a
 * test can read their target from the location header.
 */
async function visit(path: string, form?: object) {
  const response = await backend.fetch(`http://localhost:4010/web/${path}`, {
    method: form ? 'POST' : 'GET',
    body: form && new URLSearchParams({ ...form }).toString(),
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    redirect: 'manual',
  });
  return {
    status: response.status,
    text: await response.text(),
    to: response.headers.get('location'),
  };
}

test.each(['en-US', 'ar'])(
  'all web pages linked in the settings have a title (%s)',
  async (locale) => {
    const settings = await backend.requestGraphql(
      'content',
      `query ($locale: String) {
      screensCollection(limit: 100, locale: $locale) {
        items { componentsCollection { items { componentData config } } }
      }
    }`,
      { locale },
    );
    // Takes what follows /web/ up to a quote, question mark or hash, so /web/ae/en/stores?isApp=1
    // gives ae/en/stores. A path with a placeholder in braces doesn't match and is left out.
    const links = JSON.stringify(settings).match(/(?<=\/web\/)[^"?#{]+(?=["?#])/g);
    // Without any links, the loop below would have nothing to check.
    expect(links).not.toHaveLength(0);
    for (const link of new Set(links)) {
      const { text } = await visit(link);
      // The link is part of the compared object so that a failure shows which page caused it.
      expect({ link, title: /<h1>(.*)<\/h1>/.exec(text)?.[1] }).not.toEqual({
        link,
        title: expect.stringMatching(/Velmora Home|فيلمورا هوم/),
      });
    }
  },
);

test('a password reset link works only once', async () => {
  const forgot = 'mutation { forgotPassword(input: { email: "layla@example.com" }) { message } }';
  await request(forgot);
  // The match runs to the next whitespace, so the path includes the query with the reset key.
  const [, path = ''] = /\/web\/(\S+)/.exec(outbox(backend.shop)[0]!.text)!;

  expect((await visit(path, { password: 'long enough 1' })).text).toContain('has been changed');
  expect((await visit(path, { password: 'sunflower 2' })).text).toContain('no longer valid');
  // Signing in with the first password shows that the second, refused attempt changed nothing.
  const signIn = `mutation {
    signInAuth(input: { username: "layla@example.com", password: "long enough 1" }) { token }
  }`;
  expect((await request(signIn)).signInAuth.token).toBeTruthy();
});

test('an authorisation code is exchanged only once, with the right verifier', async () => {
  const form = { email: 'huda@example.com', firstName: 'Huda', lastName: 'Saif' };
  const codeVerifier = 'code verifier of the app';
  // This is the S256 method of PKCE: the challenge is the SHA-256 hash of the verifier in
  // base64url.
  const challenge = createHash('sha256').update(codeVerifier).digest('base64url');
  const appUrl = 'dovuziroroz://signed-in';
  const query = new URLSearchParams({ redirect_uri: appUrl, code_challenge: challenge });
  // Signs in afresh for a new code and then tries to exchange that code twice, one request after
  // the other.
  const exchange = async (code_verifier: string) => {
    const { searchParams } = new URL((await visit(`identity/google?${query}`, form)).to!);
    const code = searchParams.get('code')!;
    const request = () =>
      visit('identity/google/token', { code, code_verifier, redirect_uri: appUrl });
    return [await request(), await request()].map(({ status }) => status);
  };
  expect(await exchange(codeVerifier)).toEqual([200, 400]);
  // The code is new here, so the first 400 comes from the wrong verifier and not from an earlier
  // use.
  expect(await exchange('a guess')).toEqual([400, 400]);
});
