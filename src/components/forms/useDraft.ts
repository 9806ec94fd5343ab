import { useEffect, useState } from 'react';

import { store } from '#/core/store';

let session: number | undefined;
const drafts = new Map<string, unknown>();

/**
 * Unsubmitted form values. Cleared when the session changes, so the next customer never sees them.
 */
function getSessionDrafts() {
  const { auth } = store.getState();
  if (auth.session !== session) drafts.clear();
  session = auth.session;
  return drafts;
}

/** Like `useState`, but if there’s a key, the value stays in memory when the component unmounts. */
export function useDraft<Value>(key: string | undefined, initial: Value) {
  const [value, setValue] = useState(() => {
    const savedDrafts = getSessionDrafts();
    return key && savedDrafts.has(key) ? (savedDrafts.get(key) as Value) : initial;
  });
  useEffect(() => {
    if (key) getSessionDrafts().set(key, value);
  }, [key, value]);
  return [value, setValue] as const;
}

export const discardDraft = (key: string) => void drafts.delete(key);
