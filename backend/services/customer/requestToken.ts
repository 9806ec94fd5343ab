import { decrypt } from '#/core/cipher';

import type { RequestContext } from '../../http/requestContext';
import { HOUR } from '../../shop/days';
import { ApiError } from '../../shop/state';
import { secretOf } from '../serviceTokens';

/** A phone's clock may be off by this much. */
const TOLERANCE = HOUR;

/** The customer service answers only to who shares its passphrase. */
export function requireRequestToken({ request }: RequestContext) {
  let claims: { verified?: unknown; date?: unknown } = {};
  try {
    const passphrase = secretOf('VLRC_KEY');
    claims = JSON.parse(decrypt(passphrase, request.headers.get('vlrc-token') ?? ''));
  } catch {
    // Refused below like any token that says nothing.
  }
  const isRecent = Math.abs(Date.now() - Number(claims.date)) < TOLERANCE;
  if (claims.verified !== true || !isRecent)
    throw new ApiError('This request is not verified.', 403);
}
