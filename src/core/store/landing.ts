import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { ContentPage } from '#/core/records/content';

/** Names a page. The same page in another language is another one. */
export interface PageQuestion {
  pageId: string;
  language: string;
}

/** A home or landing page and how loading it goes. When that fails, the last page stays. */
export interface HeldPage {
  page?: ContentPage;
  isLoading?: boolean;
  failure?: string;
  /** The service knows of no such page: asking again would not help. */
  isMissing?: boolean;
}

const slice = createSlice({
  name: 'landing',
  initialState: {} as Partial<Record<string, HeldPage>>,
  reducers: {
    setPage(state, { payload }: PayloadAction<{ question: PageQuestion; news: HeldPage }>) {
      const key = keyOf(payload.question);
      state[key] = { ...state[key], ...payload.news };
    },
    forgetPages: () => ({}),
  },
});

/** For a selector: gives the same record for as long as there is nothing new. */
export const heldPage = (
  { landing: pages }: { landing: ReturnType<typeof landing> },
  question: PageQuestion,
): HeldPage => pages[keyOf(question)] ?? nothing;

const nothing: HeldPage = {};

const keyOf = ({ pageId, language }: PageQuestion) => `${language} ${pageId}`;

export const landing = slice.reducer;
export const { setPage, forgetPages } = slice.actions;
