import { store } from '#/core/store';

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
