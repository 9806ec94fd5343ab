import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { ContentPageAnswer } from '#/core/records/content';

interface LandingState {
  homePageData: ContentPageAnswer;
  homePageLoading: boolean;
  /** The message of the last failed page, home or landing. */
  homePageFailed: string | boolean;
  /** The landing page opened last. */
  landingPageData?: ContentPageAnswer;
}

const initialState: LandingState = {
  homePageData: {},
  homePageLoading: false,
  homePageFailed: false,
};

const slice = createSlice({
  name: 'landing',
  initialState,
  reducers: {
    setHomePageLoading(state, { payload }: PayloadAction<boolean>) {
      state.homePageLoading = payload;
    },
    setHomePage(state, { payload }: PayloadAction<ContentPageAnswer>) {
      state.homePageData = payload;
      state.homePageLoading = false;
      state.homePageFailed = false;
    },
    setLandingPage(state, { payload }: PayloadAction<ContentPageAnswer>) {
      state.landingPageData = payload;
    },
    setHomePageFailed(state, { payload }: PayloadAction<string | boolean>) {
      state.homePageFailed = payload;
    },
  },
});

export const landing = slice.reducer;
export const { setHomePageLoading, setHomePage, setLandingPage, setHomePageFailed } = slice.actions;
