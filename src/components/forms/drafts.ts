import { store } from '#/core/store';

let session: number | undefined;
const drafts = new Map<string, object>();

/**
 * Unsubmitted form values. Cleared when the session changes, so the next customer never sees them.
 */
function getSessionDrafts() {
  const { auth } = store.getState();
  if (auth.session !== session) drafts.clear();
  session = auth.session;
  return drafts;
}

export const saveDraft = (name: string, values: object) =>
  void getSessionDrafts().set(name, values);

export const readDraft = (name: string) => getSessionDrafts().get(name);

export const discardDraft = (name: string) => void drafts.delete(name);
