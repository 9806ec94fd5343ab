import type { RestContext } from '../../http/rest';
import { ApiError } from '../../shop/state';

/** Rejects requests that lack a required field or have an unknown one. */
export function requireFields(
  body: RestContext['body'],
  required: string[],
  optional: string[] = [],
) {
  const missing = required.filter((name) => !body[name]);
  const unknown = Object.keys(body).filter((name) => ![...required, ...optional].includes(name));
  if (missing.length || unknown.length) {
    throw new ApiError(`Missing fields: ${missing.join()}, unknown fields: ${unknown.join()}`);
  }
}
