import settings from '../../settings.json';
import type { RequestContext } from '../http/requestContext';
import { ApiError } from '../shop/state';

/** A secret that the app and the shop's services share. */
export const secretOf = (name: keyof typeof settings): string =>
  process.env[name] ?? settings[name];

type TokenName =
  'OMS_ACCESS_TOKEN' | 'OMS_ACCESS_TOKEN_MOBILE' | 'KQS_ACCESS_TOKEN' | 'SELLER_SERVICE_TOKEN';

/** Some services know only that the shop's own app is calling, not for whom. */
export function requireServiceToken({ bearer }: RequestContext, name: TokenName) {
  if (bearer !== secretOf(name)) throw new ApiError('This service token is not valid', 403);
}
