import { env } from '#/core/config/env';

/** Difference between the server’s clock and the device’s. */
let offset = 0;

/** Services reject requests with the time of a device whose clock is wrong. */
export const getServerTime = () => Date.now() + offset;

export async function measureServerTime() {
  // A small file of the website, because browsers only reveal the date of responses from their own origin.
  // The query prevents a cached response: phones ignore the `cache` option.
  const { href } = new URL(`/favicon.ico?${Date.now()}`, env.BASE_URL);
  const { headers } = await fetch(href, { method: 'HEAD' });
  const time = Date.parse(headers.get('date') ?? '') + Number(headers.get('age')) * 1000;
  if (time) offset = time - Date.now();
}
