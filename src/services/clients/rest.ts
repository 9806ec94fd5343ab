import { http, HttpError, type HttpRequest, requestStatus } from '#/platform/http';

import { languageHeader } from './headers';
import { handleUnauthorized } from './unauthorized';
import { getTimeout } from './timeout';

interface RestService {
  /** Fixed for the run: these services do not move with the remote configuration. */
  address: string;
  /** Worked out for every request. */
  headers: () => Record<string, string> | Promise<Record<string, string>>;
}

interface PostOptions {
  expectedStatus?: number;
}

/** A client of one service with plain paths. */
export function createRestClient({ address, headers }: RestService) {
  async function call<Result>(
    ask: (base: string, path: string, request: HttpRequest) => Promise<Result>,
    path: string,
    request: HttpRequest,
  ) {
    const given = await headers();
    const { body } = request;
    try {
      return await ask(address, path, {
        headers: {
          // A form tells its own type.
          ...(!(body instanceof FormData) && { 'Content-Type': 'application/json' }),
          ...languageHeader(),
          ...given,
        },
        timeoutMs: getTimeout(body),
        ...request,
      });
    } catch (failure) {
      if (failure instanceof HttpError && failure.status === 401) handleUnauthorized(given);
      throw failure;
    }
  }

  return {
    /** Gives the body of the answer, as `post` does. */
    get: <Answer>(path: string) => call(http<Answer>, path, {}),
    post: <Answer>(path: string, body: object, options?: PostOptions) =>
      call(http<Answer>, path, { method: 'POST', body, ...options }),
    /** Gives the status, where that alone says how it went: the answer may be anything. */
    postForStatus: (path: string, body: object) =>
      call(requestStatus, path, { method: 'POST', body }),
  };
}
