import { parseJsonWithoutNulls } from '#/platform/json';

export interface HttpRequest {
  method?: 'GET' | 'POST';
  headers?: Record<string, string>;
  /** Sent as JSON, except for `URLSearchParams` and `FormData`. */
  body?: object;
  timeoutMs?: number;
  /** By default any 2xx status. */
  expectedStatus?: number;
}

/** Contains the path and the response, but not the request, which may contain tokens. */
export class HttpError extends Error {
  override name = 'HttpError';

  constructor(
    message: string,
    readonly path: string,
    readonly status?: number,
    readonly body?: unknown,
  ) {
    super(message);
  }
}

/** Returns the parsed JSON response. */
export async function http<Result>(
  base: string,
  path: string,
  request?: HttpRequest,
): Promise<Result> {
  const { status, text } = await send(base, path, request);
  const result = parse(text);
  if (result !== undefined) return result as Result;
  throw new HttpError('The response is not valid JSON', path, status, text);
}

/** For services whose response body doesn’t matter. */
export const requestStatus = async (base: string, path: string, request?: HttpRequest) =>
  (await send(base, path, request)).status;

async function send(
  base: string,
  path: string,
  { method = 'GET', headers, body, timeoutMs, expectedStatus }: HttpRequest = {},
) {
  const abort = new AbortController();
  const serialised = serialiseBody(body);
  const timer = timeoutMs && setTimeout(() => abort.abort(), timeoutMs);

  try {
    const response = await fetch(joinUrl(base, path), {
      method,
      body: serialised.body,
      headers: { ...serialised.headers, ...headers },
      signal: abort.signal,
    });
    const { status } = response;
    const ok = expectedStatus ? status === expectedStatus : response.ok;
    const text = await response.text();
    if (ok) return { status, text };
    throw new HttpError(
      `The request failed with status ${status}`,
      path,
      status,
      parse(text) ?? text,
    );
  } catch (error) {
    if (error instanceof HttpError) throw error;
    throw new HttpError(error instanceof Error ? error.message : 'The request failed', path);
  } finally {
    clearTimeout(timer);
  }
}

/** `fetch` sets the content type of `FormData`, which includes a generated boundary. */
function serialiseBody(body?: object): Pick<RequestInit, 'body' | 'headers'> {
  if (!body || body instanceof FormData) return { body };
  return body instanceof URLSearchParams
    ? { body: body.toString(), headers: { 'Content-Type': 'application/x-www-form-urlencoded' } }
    : { body: JSON.stringify(body), headers: { 'Content-Type': 'application/json' } };
}

/** Joins with exactly one slash. */
export const joinUrl = (base: string, path: string) =>
  path ? `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : base;

function parse(text: string): unknown {
  try {
    return parseJsonWithoutNulls(text);
  } catch {
    return undefined;
  }
}
