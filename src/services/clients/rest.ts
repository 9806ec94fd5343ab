import { http, HttpError, type HttpRequest, requestStatus } from '#/platform/http';

import { languageHeader } from './headers';
import { handleUnauthorized } from './unauthorized';
import { getTimeout } from './timeout';

interface RestService {
  /** Read once at startup, so changes to the remote configuration apply after a restart. */
  baseUrl: string;
  /** Called for each request. */
  headers: () => Record<string, string> | Promise<Record<string, string>>;
}

interface PostOptions {
  expectedStatus?: number;
}

export function createRestClient({ baseUrl, headers }: RestService) {
  async function send<Result>(
    sendRequest: (baseUrl: string, path: string, request: HttpRequest) => Promise<Result>,
    path: string,
    request: HttpRequest,
  ) {
    const serviceHeaders = await headers();
    const { body } = request;
    try {
      return await sendRequest(baseUrl, path, {
        headers: {
          // A form sets its own content type, with the boundary.
          ...(!(body instanceof FormData) && { 'Content-Type': 'application/json' }),
          ...languageHeader(),
          ...serviceHeaders,
        },
        timeoutMs: getTimeout(body),
        ...request,
      });
    } catch (failure) {
      if (failure instanceof HttpError && failure.status === 401)
        handleUnauthorized(serviceHeaders);
      throw failure;
    }
  }

  return {
    get: <ResponseBody>(path: string) => send(http<ResponseBody>, path, {}),
    post: <ResponseBody>(path: string, body: object, options?: PostOptions) =>
      send(http<ResponseBody>, path, { method: 'POST', body, ...options }),
    /** Returns the status and ignores the body, which may not be JSON. */
    postForStatus: (path: string, body: object) =>
      send(requestStatus, path, { method: 'POST', body }),
  };
}
