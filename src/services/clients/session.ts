import { store } from '#/core/store';

/** How long a service may take: not every phone gives up by itself. Photos need their time. */
export const patienceFor = (body?: object) => (body instanceof FormData ? 300_000 : 30_000);

/** Tells later on whether the customer, or guest, of this moment is still the one who shops. */
export function rememberSession() {
  const customer = () => store.getState().auth.authToken || '';
  const asker = customer();
  return () => customer() === asker;
}

/** Asks a service. A late refusal must not end a session that began after the question. */
export async function inSession<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  const isCurrentSession = rememberSession();
  try {
    return await ask();
  } catch (failure) {
    throw Object.defineProperty(failure as Error, 'isCurrentSession', { value: isCurrentSession });
  }
}
