import { store } from '#/core/store';

let session: number | undefined;
const drafts = new Map<string, object>();

/** What was typed in forms that were closed since. The next shopper does not find it. */
function ownDrafts() {
  const { auth } = store.getState();
  if (auth.session !== session) drafts.clear();
  session = auth.session;
  return drafts;
}

export const saveDraft = (name: string, values: object) => void ownDrafts().set(name, values);

export const readDraft = (name: string) => ownDrafts().get(name);
