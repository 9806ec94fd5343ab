import settings from '../../settings.json';
import type { RequestContext } from '../http/requestContext';
import { ApiError } from '../shop/state';

/** A secret shared by the app and its services. */
export const secretOf = (name: keyof typeof settings): string =>
  process.env[name] ?? settings[name];

type TokenName =
  'OMS_ACCESS_TOKEN' | 'OMS_ACCESS_TOKEN_MOBILE' | 'KQS_ACCESS_TOKEN' | 'SELLER_SERVICE_TOKEN';

/** Some services authenticate the app instead of the customer. */
export function requireServiceToken({ bearer }: RequestContext, name: TokenName) {
  if (bearer !== secretOf(name)) throw new ApiError('This service token is not valid', 403);
}
