import { parseJsonWithoutNulls } from '#/platform/json';

export interface HttpRequest {
  method?: 'GET' | 'POST';
  headers?: Record<string, string>;
  /** Sent as JSON, or as the form that it is: `URLSearchParams`, or `FormData` with files. */
  body?: object;
  timeoutMs?: number;
  /** Of a service that says yes with one status alone. */
  expectedStatus?: number;
}

/** Tells what was asked and answered, but never what was sent: that may hold tokens. */
export class HttpError extends Error {
  override name = 'HttpFailure';

  constructor(
    message: string,
    readonly path: string,
    readonly status?: number,
    readonly body?: unknown,
  ) {
    super(message);
  }
}

/** Asks a service and gives the body of its answer. */
export async function http<Answer>(
  base: string,
  path: string,
  request?: HttpRequest,
): Promise<Answer> {
  const { status, text } = await send(base, path, request);
  const answer = parse(text);
  if (answer !== undefined) return answer as Answer;
  throw new HttpError('The service did not answer in JSON', path, status, text);
}

/** Asks a service whose yes is a status of its own, whatever comes with it. */
export const requestStatus = async (base: string, path: string, request?: HttpRequest) =>
  (await send(base, path, request)).status;

async function send(
  base: string,
  path: string,
  { method = 'GET', headers, body, timeoutMs, expectedStatus }: HttpRequest = {},
) {
  const abort = new AbortController();
  const sent = written(body);
  const timer = timeoutMs && setTimeout(() => abort.abort(), timeoutMs);

  try {
    const response = await fetch(joinUrl(base, path), {
      method,
      body: sent.body,
      headers: { ...sent.headers, ...headers },
      signal: abort.signal,
    });
    const { status } = response;
    const ok = expectedStatus ? status === expectedStatus : response.ok;
    const text = await response.text();
    if (ok) return { status, text };
    throw new HttpError(`The service answered ${status}`, path, status, parse(text) ?? text);
  } catch (error) {
    if (error instanceof HttpError) throw error;
    throw new HttpError(error instanceof Error ? error.message : 'No answer', path);
  } finally {
    clearTimeout(timer);
  }
}

/** A form with files tells `fetch` itself what it is. */
function written(body?: object): Pick<RequestInit, 'body' | 'headers'> {
  if (!body || body instanceof FormData) return { body };
  return body instanceof URLSearchParams
    ? { body: body.toString(), headers: { 'Content-Type': 'application/x-www-form-urlencoded' } }
    : { body: JSON.stringify(body), headers: { 'Content-Type': 'application/json' } };
}

/** With one slash between the two, whether or not they bring their own. */
export const joinUrl = (base: string, path: string) =>
  path ? `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : base;

function parse(text: string): unknown {
  try {
    return parseJsonWithoutNulls(text);
  } catch {
    return undefined;
  }
}
