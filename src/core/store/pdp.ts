import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** The made-to-measure mattress as the shopper typed it. */
export interface MattressDimensions {
  length: string;
  width: string;
  uom: string | null;
  /** False while the size can't be made. */
  addToCartbuttonStatus: boolean;
}

interface PdpState {
  /** The product page's header and bars appear by it. */
  currentPdpImageHeight: number;
  userSelectedMattressDimensions: MattressDimensions;
}

const initialState: PdpState = {
  currentPdpImageHeight: 390,
  userSelectedMattressDimensions: {
    length: '',
    width: '',
    uom: null,
    addToCartbuttonStatus: true,
  },
};

const slice = createSlice({
  name: 'pdp',
  initialState,
  reducers: {
    setCurrentPdpImageContainerHeight(state, { payload }: PayloadAction<number>) {
      state.currentPdpImageHeight = payload;
    },
    setMattressDimensions(state, { payload }: PayloadAction<MattressDimensions>) {
      state.userSelectedMattressDimensions = payload;
    },
  },
});

export const pdp = slice.reducer;
export const { setCurrentPdpImageContainerHeight, setMattressDimensions } = slice.actions;
