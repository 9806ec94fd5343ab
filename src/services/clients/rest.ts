import { http, HttpFailure } from '#/platform/http';

import { endSessionOf } from './refused';
import { timeoutFor } from './timeout';

interface RestService {
  /** Fixed for the run: these services do not move with the remote configuration. */
  address: string;
  /** Worked out for every request. */
  headers: () => Record<string, string> | Promise<Record<string, string>>;
}

interface PostOptions {
  expectedStatus?: number;
}

/** A client of one service with plain paths. Both calls give the body of the answer. */
export function restClient({ address, headers }: RestService) {
  async function call<Answer>(
    path: string,
    method: 'GET' | 'POST',
    body?: object,
    options?: PostOptions,
  ) {
    const given = await headers();
    try {
      return await http<Answer>(address, path, {
        method,
        headers: {
          // A form tells its own type.
          ...(!(body instanceof FormData) && { 'Content-Type': 'application/json' }),
          ...given,
        },
        body,
        timeoutMs: timeoutFor(body),
        ...options,
      });
    } catch (failure) {
      if (failure instanceof HttpFailure && failure.status === 401) endSessionOf(given);
      throw failure;
    }
  }

  return {
    get: <Answer>(path: string) => call<Answer>(path, 'GET'),
    post: <Answer>(path: string, body: object, options?: PostOptions) =>
      call<Answer>(path, 'POST', body, options),
  };
}
