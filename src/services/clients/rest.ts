import { http, type HttpRequest, requestStatus } from '#/platform/http';

import { languageHeader } from './headers';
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
  const createRequest = async (request: HttpRequest): Promise<HttpRequest> => ({
    headers: { ...languageHeader(), ...(await headers()) },
    timeoutMs: getTimeout(request.body),
    ...request,
  });

  return {
    get: async <ResponseBody>(path: string) =>
      http<ResponseBody>(baseUrl, path, await createRequest({})),
    post: async <ResponseBody>(path: string, body?: object, options?: PostOptions) =>
      http<ResponseBody>(baseUrl, path, await createRequest({ method: 'POST', body, ...options })),
    /** Returns the status and ignores the body, which may not be JSON. */
    postForStatus: async (path: string, body: object, options?: PostOptions) =>
      requestStatus(baseUrl, path, await createRequest({ method: 'POST', body, ...options })),
  };
}
