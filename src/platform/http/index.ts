import { parseJson } from '#/platform/json';

export interface HttpRequest {
  method?: 'GET' | 'POST';
  headers?: Record<string, string>;
  /** Sent as JSON, or as a form where it is one. */
  body?: object;
  timeoutMs?: number;
  /** Of a service that says yes with one status alone. */
  expectedStatus?: number;
}

/** Tells what was asked and answered, but never what was sent: that may hold tokens. */
export class HttpFailure extends Error {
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
  throw new HttpFailure('The service did not answer in JSON', path, status, text);
}

/** Asks a service whose yes is a status of its own, whatever comes with it. */
export const httpStatus = async (base: string, path: string, request?: HttpRequest) =>
  (await send(base, path, request)).status;

async function send(
  base: string,
  path: string,
  { method = 'GET', headers, body, timeoutMs, expectedStatus }: HttpRequest = {},
) {
  const isForm = body instanceof FormData;
  const abort = new AbortController();
  const timer = timeoutMs && setTimeout(() => abort.abort(), timeoutMs);

  try {
    const response = await fetch(joinAddress(base, path), {
      method,
      headers: { ...(body && !isForm && { 'Content-Type': 'application/json' }), ...headers },
      body: isForm ? body : body && JSON.stringify(body),
      signal: abort.signal,
    });
    const { status } = response;
    const ok = expectedStatus ? status === expectedStatus : response.ok;
    const text = await response.text();
    if (ok) return { status, text };
    throw new HttpFailure(`The service answered ${status}`, path, status, parse(text) ?? text);
  } catch (error) {
    if (error instanceof HttpFailure) throw error;
    throw new HttpFailure(error instanceof Error ? error.message : 'No answer', path);
  } finally {
    clearTimeout(timer);
  }
}

/** Sends a form to a service whose answer says nothing. */
export async function sendForm(address: string, fields: Record<string, string>) {
  const { ok, status } = await fetch(address, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: new URLSearchParams(fields).toString(),
  });
  if (!ok) throw new HttpFailure(`The service answered ${status}`, address, status);
}

/** With one slash between the two, whether or not they bring their own. */
export const joinAddress = (base: string, path: string) =>
  path ? `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : base;

function parse(text: string): unknown {
  try {
    return parseJson(text);
  } catch {
    return undefined;
  }
}
