/*
 * Plays the part of an external sign-in provider, following the OAuth authorisation code flow with
 * PKCE. The sign-in form posts to authorize, which stores a grant under a new code and redirects
 * back to the app. The app then trades the code for an ID token in exchangeCode. The two steps
 * share nothing but the grants in the shop state, so a code works only with the shop that issued
 * it.
 */
import { createHash, randomUUID } from 'node:crypto';

import { html, page } from '../../http/page';
import type { RestContext } from '../../http/rest';
import { issueIdToken } from '../../shop/customers/idTokens';
import type { Identity } from '../../shop/customers/idTokens';
import { defineState } from '../../shop/state';

/** The sign-in page of Google or Apple. */
export const authorizationPage = ({ params }: RestContext) =>
  page(
    { title: `Sign in with ${params.provider === 'apple' ? 'Apple' : 'Google'}` },
    html`<p class="muted">
        This is a test page. Any name and email address will work. There’s already an account for
        layla@example.com.
      </p>
      <form method="post">
        <label>Email <input name="email" type="email" required /></label>
        <label>First name <input name="firstName" required /></label>
        <label>Last name <input name="lastName" required /></label>
        <button>Continue</button>
        <button class="secondary" name="cancel" value="1" formnovalidate>Cancel</button>
      </form>`,
  );

/**
 * What has to be remembered between the redirect and the token request.
 */
interface Grant {
  /**
   * The form fields plus the provider from the address.
   */
  identity: Identity;
  /** The query of the authorisation request. */
  request: Record<string, string>;
}

/** By authorisation code. */
const grants = defineState(() => new Map<string, Grant>());

/** Returns to the app with an authorisation code. */
export function authorize({ shop, params, query, body }: RestContext) {
  const redirectUrl = new URL(query.redirect_uri ?? '');
  // Set before the branch, so the app can match the answer to its request after cancelling too.
  redirectUrl.searchParams.set('state', query.state ?? '');
  // The cancel button skips form validation, so the other fields may be empty here. No grant is
  // stored.
  if (body.cancel) {
    redirectUrl.searchParams.set('error', 'access_denied');
  } else {
    const code = randomUUID();
    // The provider comes last so that it overrides a form field of the same name.
    const identity = { ...body, provider: params.provider } as Identity;
    // The whole query is kept because the exchange needs its code_challenge, redirect_uri and
    // nonce.
    grants(shop).set(code, { identity, request: query });
    redirectUrl.searchParams.set('code', code);
  }
  return Response.redirect(redirectUrl);
}

/** Exchanges an authorisation code for an ID token, once and with the right PKCE verifier. */
export function exchangeCode({ shop, body }: RestContext) {
  const { code = '', code_verifier = '', redirect_uri } = body as Partial<Record<string, string>>;
  const grant = grants(shop).get(code);
  // Deleted before any check, so a failed attempt uses up the code as well and the app has to
  // start again.
  grants(shop).delete(code);
  // PKCE's S256 method: the app sent this hash at the start and now proves that it knows the
  // original value.
  const challenge = createHash('sha256').update(code_verifier).digest('base64url');
  // An unknown or used code has no grant, so its challenge is undefined and never equals the hash.
  // The redirect address must be exactly the one from the first request.
  if (grant?.request.code_challenge !== challenge || grant.request.redirect_uri !== redirect_uri) {
    return Response.json({ error: 'invalid_grant' }, { status: 400 });
  }
  // The nonce from the first request goes into the token, which lets the app tie the token to its
  // own sign-in attempt.
  return { id_token: issueIdToken(shop, grant.identity, grant.request.nonce) };
}
