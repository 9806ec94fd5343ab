import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';

import { resolveScreens } from '#/core/settings/resolve';
import type { DeliveredSettings, ScreenSettings } from '#/core/settings/types';

import { setCountry } from './auth';

interface ScreenState {
  /** Texts and switches by screen name, resolved for the store country. */
  screenSettings: ScreenSettings;
  splashLoading: boolean;
  /** The first entry tells by row which banner videos play with sound. */
  videoSettings: Record<string, { soundOn: boolean }>[];
}

const initialState: ScreenState = { screenSettings: {}, splashLoading: false, videoSettings: [] };

const slice = createSlice({
  name: 'screen',
  initialState,
  reducers: {
    setSplashLoading(state) {
      state.splashLoading = true;
    },
    setScreenSettings(state, { payload }: PayloadAction<DeliveredSettings | undefined>) {
      if (!payload?.screensCollection?.items) return;
      state.splashLoading = false;
      state.screenSettings = resolveScreens(payload);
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
export const { setSplashLoading, setScreenSettings, setVideoSettings } = slice.actions;
