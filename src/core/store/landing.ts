import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { ContentPage } from '#/core/records/content';

/** Names a page. The same page in another language is another one. */
export interface PageKey {
  pageId: string;
  language: string;
}

/** A home or landing page and how loading it goes. When that fails, the last page stays. */
export interface PageState {
  page?: ContentPage;
  isLoading?: boolean;
  errorMessage?: string;
  /** The service knows of no such page: asking again would not help. */
  isNotFound?: boolean;
}

const slice = createSlice({
  name: 'landing',
  initialState: {} as Partial<Record<string, PageState>>,
  reducers: {
    setPage(state, { payload }: PayloadAction<{ pageKey: PageKey; changes: PageState }>) {
      const key = keyOf(payload.pageKey);
      state[key] = { ...state[key], ...payload.changes };
    },
    clearPages: () => ({}),
  },
});

/** For a selector: gives the same record for as long as there is nothing new. */
export const selectPageState = (
  { landing: pages }: { landing: ReturnType<typeof landing> },
  question: PageKey,
): PageState => pages[keyOf(question)] ?? nothing;

const nothing: PageState = {};

const keyOf = ({ pageId, language }: PageKey) => `${language} ${pageId}`;

export const landing = slice.reducer;
export const { setPage, clearPages } = slice.actions;
