import { decrypt } from '#/core/cipher';

import type { RequestContext } from '../../http/requestContext';
import { HOUR } from '../../shop/days';
import { ApiError } from '../../shop/state';
import { secretOf } from '../serviceTokens';

/** Tolerated clock skew. */
const TOLERANCE = HOUR;

/** Requires a recent token that’s encrypted with the shared passphrase. */
export function requireRequestToken({ request }: RequestContext) {
  let claims: { verified?: unknown; date?: unknown } = {};
  try {
    const passphrase = secretOf('VLRC_KEY');
    claims = JSON.parse(decrypt(passphrase, request.headers.get('vlrc-token') ?? ''));
  } catch {
    // Invalid tokens are rejected below.
  }
  const isRecent = Math.abs(Date.now() - Number(claims.date)) < TOLERANCE;
  if (claims.verified !== true || !isRecent)
    throw new ApiError('This request is not verified.', 403);
}
