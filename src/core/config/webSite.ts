import { env } from './env';

/** A page of the retailer's web site; `relativeUrl` brings its own leading slash. */
export function targetToNewUrl({
  relativeUrl = '',
  language = '',
  country = '',
}: {
  relativeUrl?: string;
  language?: string;
  country?: string;
}) {
  return `${env.BASE_URL}${country}/${language}${relativeUrl}`;
}
