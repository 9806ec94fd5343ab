import { text } from '../data/text';
import { countries } from '../frame/call';
import type { RestCall } from '../frame/rest';
import { Refusal } from '../shop/state';

type Route = (call: RestCall) => object | Promise<object>;

/** The order services answer even a refusal with status 200: `code` says how it went. */
export const withCode =
  (route: Route) =>
  async (call: RestCall): Promise<object> => {
    try {
      return { code: 100, ...(await route(call)) };
    } catch (error) {
      if (!(error instanceof Refusal) || error.status !== 400) throw error;
      return { code: 400, message: error.in(call.language) };
    }
  };

/** A field of a call's body as text, whatever came. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

export function requireFound<T>(found: T | undefined): T {
  if (!found) throw new Refusal(text('We could not find this order', 'لم نعثر على هذا الطلب'));
  return found;
}

/** These services are told the country in the body. */
export const countryOf = ({ body, country }: RestCall) =>
  countries.find((each) => each === textOf(body.country).toLowerCase()) ?? country;
