import { text } from '../data/text';
import { countries } from '../http/requestContext';
import type { RestContext } from '../http/rest';
import { ApiError } from '../shop/state';

type Route = (context: RestContext) => object | Promise<object>;

/** The order services return errors with status 200 and a `code` in the body. */
export const withResultCode =
  (route: Route) =>
  async (context: RestContext): Promise<object> => {
    try {
      return { code: 100, ...(await route(context)) };
    } catch (error) {
      if (!(error instanceof ApiError) || error.status !== 400) throw error;
      return { code: 400, message: error.in(context.language) };
    }
  };

/** Returns an empty string for anything but strings and numbers. */
export const asString = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

export function requireFound<T>(found: T | undefined): T {
  if (!found) throw new ApiError(text('We couldn’t find this order', 'لم نعثر على هذا الطلب'));
  return found;
}

/** Prefers the country in the request body. */
export const countryOf = ({ body, country }: RestContext) =>
  countries.find((each) => each === asString(body.country).toLowerCase()) ?? country;
