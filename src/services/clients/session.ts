import { store } from '#/core/store';

/** How long a service may take: not every phone gives up by itself. */
export const PATIENCE_MS = 30_000;

/**
 * A failed call can tell whether the customer who asked is still the one who shops: a late refusal
 * must not end a session that began after the question.
 */
export async function inSession<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  const customer = () => store.getState().auth.authToken || '';
  const asker = customer();
  try {
    return await ask();
  } catch (failure) {
    throw Object.defineProperty(failure as Error, 'isCurrentSession', {
      value: () => customer() === asker,
    });
  }
}
