import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { pickPlaceFields } from '#/core/address';
import type { Address } from '#/core/records/address';

import { setLogout } from './auth';

interface GeneralState {
  currentGuestAddress: Address;
  mapModalVisible: boolean;
  appVersion: string | null;
  screenWidth: number | null;
  screenHeight: number | null;
}

const initialState: GeneralState = {
  currentGuestAddress: {},
  mapModalVisible: false,
  appVersion: null,
  screenWidth: null,
  screenHeight: null,
};

/** Actions without a payload are ignored, because the value couldn’t be fetched or read. */
const slice = createSlice({
  name: 'general',
  initialState,
  reducers: {
    setCurrentGuestAddress(state, { payload }: PayloadAction<Address | undefined>) {
      if (payload) state.currentGuestAddress = payload;
    },
    setMapModalVisible(state, { payload }: PayloadAction<boolean>) {
      state.mapModalVisible = payload;
    },
    setCurrentAppVersion(state, { payload }: PayloadAction<string | undefined>) {
      if (payload) state.appVersion = payload;
    },
    setScreenConfig(
      state,
      { payload }: PayloadAction<{ screenWidth?: number; screenHeight?: number } | undefined>,
    ) {
      if (!payload) return;
      state.screenWidth = payload.screenWidth ?? null;
      state.screenHeight = payload.screenHeight ?? null;
    },
  },
  extraReducers: (builder) =>
    builder.addCase(setLogout, (state) => {
      state.currentGuestAddress = pickPlaceFields(state.currentGuestAddress);
    }),
});

export const general = slice.reducer;
export const { setCurrentGuestAddress, setMapModalVisible, setCurrentAppVersion, setScreenConfig } =
  slice.actions;
