import { env } from '#/core/config/env';
import { waitAtMost } from '#/core/wait';

const MINUTE = 60_000;

/** Difference between the server’s clock and the device’s, and when the page or app was loaded by the latter. */
let correction = { offset: 0, loadedAt: -Infinity };
let request: Promise<void> | undefined;

/** The server’s current time. Services reject requests with the time of a device whose clock is wrong. */
export async function getServerTime() {
  // Changes if the clock is set, and after the device was asleep.
  const loadedAt = Date.now() - performance.now();
  if (Math.abs(loadedAt - correction.loadedAt) > MINUTE) {
    request ??= correctTime(loadedAt).finally(() => (request = undefined));
    await waitAtMost(2000, request);
  }
  return Date.now() + correction.offset;
}

async function correctTime(loadedAt: number) {
  try {
    // A small file of the website, because browsers only reveal the date of responses from their own origin.
    // The query prevents a cached response: phones ignore the `cache` option.
    const { href } = new URL(`/favicon.ico?${Date.now()}`, env.BASE_URL);
    const { headers } = await fetch(href, { method: 'HEAD' });
    const time = Date.parse(headers.get('date') ?? '') + Number(headers.get('age')) * 1000;
    correction = { offset: time ? time - Date.now() : 0, loadedAt };
  } catch {
    // The next request tries again.
  }
}
