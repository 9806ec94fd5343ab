import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { ContentPage } from '#/core/records/content';

/** What a page was asked for by: another country's or language's must not stand in for it. */
export interface PageQuestion {
  pageId: string;
  language: string;
}

/** A home or landing page as far as it has come. A failure leaves what was there. */
export interface HeldPage {
  page?: ContentPage;
  isLoading?: boolean;
  failure?: string;
}

const slice = createSlice({
  name: 'landing',
  initialState: {} as Partial<Record<string, HeldPage>>,
  reducers: {
    setPage(state, { payload }: PayloadAction<{ question: PageQuestion; news: HeldPage }>) {
      const key = keyOf(payload.question);
      state[key] = { ...state[key], ...payload.news };
    },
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
export const { setPage } = slice.actions;
