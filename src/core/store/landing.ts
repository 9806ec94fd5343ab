import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { ContentPage } from '#/core/records/content';

export interface PageKey {
  pageId: string;
  language: string;
}

/** The loading state of a home or landing page. If refetching fails, the last `page` remains. */
export interface PageState {
  page?: ContentPage;
  /** Only set for landing pages. */
  title?: string;
  isLoading?: boolean;
  errorMessage?: string;
  /** The page doesn’t exist, so retrying is pointless. */
  isNotFound?: boolean;
}

const slice = createSlice({
  name: 'landing',
  initialState: {} as Partial<Record<string, PageState>>,
  reducers: {
    setPage(state, { payload }: PayloadAction<{ pageKey: PageKey; changes: PageState }>) {
      const key = toStateKey(payload.pageKey);
      Object.assign((state[key] ??= {}), payload.changes);
    },
    clearPages: () => ({}),
  },
});

export const selectPageState = (
  { landing: pages }: { landing: ReturnType<typeof landing> },
  pageKey: PageKey,
): PageState => pages[toStateKey(pageKey)] ?? initialPageState;

const initialPageState: PageState = {};

const toStateKey = ({ pageId, language }: PageKey) => `${language} ${pageId}`;

export const landing = slice.reducer;
export const { setPage, clearPages } = slice.actions;
