import { createHash, randomUUID } from 'node:crypto';

import { normalizeEmail } from '#/core/format/input';

import { html, page } from '../../http/page';
import type { RestContext } from '../../http/rest';
import { demoCustomers } from '../../shop/customers/demo';
import { issueIdToken } from '../../shop/customers/idTokens';
import type { Identity } from '../../shop/customers/idTokens';
import { defineState, ApiError } from '../../shop/state';

/** The sign-in page of an OpenID provider. */
export function authorizationPage({ shop, params, query, origin }: RestContext) {
  const provider = readProvider(params.provider);
  readRedirectUrl(query.redirect_uri, origin);
  const [existingCustomer] = demoCustomers(shop.now());
  return page(
    { title: `Sign in with ${provider === 'apple' ? 'Apple' : 'Google'}` },
    html`<p class="muted">
        This is a test page. Any name and email address will work. There’s already an account for
        ${existingCustomer?.email}.
      </p>
      <form method="post">
        <label>Email <input name="email" type="email" required /></label>
        <label>First name <input name="firstName" required /></label>
        <label>Last name <input name="lastName" required /></label>
        <button>Continue</button>
        <button class="secondary" name="cancel" value="1" formnovalidate>Cancel</button>
      </form>`,
  );
}

export function authorize({ shop, params, query, body, origin }: RestContext) {
  const redirectUrl = readRedirectUrl(query.redirect_uri, origin);
  const { email, firstName, lastName, cancel } = body as Partial<Record<string, string>>;
  redirectUrl.searchParams.set('state', query.state ?? '');
  if (cancel || !email) {
    redirectUrl.searchParams.set('error', 'access_denied');
  } else {
    const provider = readProvider(params.provider);
    const identity = { provider, email: normalizeEmail(email), firstName, lastName } as Identity;
    const code = randomUUID();
    codes(shop).set(code, { identity, request: query });
    redirectUrl.searchParams.set('code', code);
  }
  return new Response(null, { status: 302, headers: { location: redirectUrl.href } });
}

const codes = defineState(
  () => new Map<string, { identity: Identity; request: Partial<Record<string, string>> }>(),
);

/** Exchanges an authorisation code for an ID token, once and with the right PKCE verifier. */
export function exchangeCode({ shop, body }: RestContext) {
  const { code = '', code_verifier = '', redirect_uri } = body as Partial<Record<string, string>>;
  const grant = codes(shop).get(code);
  codes(shop).delete(code);
  const challenge = createHash('sha256').update(code_verifier).digest('base64url');
  const { request, identity } = grant ?? {};
  if (!identity || request?.code_challenge !== challenge || request.redirect_uri !== redirect_uri) {
    return Response.json({ error: 'invalid_grant' }, { status: 400 });
  }
  return { id_token: issueIdToken(shop, identity, request.nonce) };
}

function readProvider(name?: string): Identity['provider'] {
  if (name !== 'google' && name !== 'apple') throw new ApiError('Unknown provider', 404);
  return name;
}

/** Allows redirects to the app only. */
function readRedirectUrl(text = '', origin: string): URL {
  const redirectUrl = URL.canParse(text) ? new URL(text) : undefined;
  const isApp =
    redirectUrl?.origin === origin ||
    ['dovuziroroz:', 'zivovudaridevavid:', 'exp:'].includes(redirectUrl?.protocol ?? '') ||
    ['localhost', '127.0.0.1'].includes(redirectUrl?.hostname ?? '');
  if (!redirectUrl || !isApp) throw new ApiError('This return address is not allowed');
  return redirectUrl;
}
