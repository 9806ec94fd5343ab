import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';

import { resolveScreens } from '#/core/settings/resolve';
import type { RawScreenSettings, BuiltInTexts, ScreenSettings } from '#/core/settings/types';

import { setCountry } from './auth';

interface ScreenState {
  /** Texts and config by screen name, resolved for the store’s country. */
  screenSettings: ScreenSettings;
  /** The app’s translated default texts. Empty in English. */
  builtInTexts: BuiltInTexts;
  splashLoading: boolean;
  /** The first entry has the sound setting of banner videos by row. */
  videoSettings: Record<string, { soundOn: boolean }>[];
}

const initialState: ScreenState = {
  screenSettings: {},
  builtInTexts: {},
  splashLoading: false,
  videoSettings: [],
};

const slice = createSlice({
  name: 'screen',
  initialState,
  reducers: {
    setSplashLoading(state) {
      state.splashLoading = true;
    },
    setScreenSettings(state, { payload }: PayloadAction<RawScreenSettings | undefined>) {
      if (!payload?.screensCollection?.items) return;
      state.splashLoading = false;
      state.screenSettings = resolveScreens(payload);
    },
    setBuiltInTexts(state, { payload }: PayloadAction<BuiltInTexts>) {
      state.builtInTexts = payload;
    },
    setVideoSettings(state, { payload }: PayloadAction<ScreenState['videoSettings']>) {
      state.videoSettings = payload;
    },
  },
  extraReducers: (builder) =>
    builder.addCase(setCountry, (state, { payload: country }) => {
      const screens = Object.values(original(state)?.screenSettings ?? {});
      if (!country || screens.every((record) => record.country === country)) return;
      state.screenSettings = resolveScreens({ screensCollection: { items: screens }, country });
    }),
});

export const screen = slice.reducer;
export const { setSplashLoading, setScreenSettings, setBuiltInTexts, setVideoSettings } =
  slice.actions;
