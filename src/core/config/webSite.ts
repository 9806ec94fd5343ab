import { env } from './env';

/** URL of a page on the retailer’s website. `relativeUrl` starts with a slash. */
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
