import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** Dimensions of a made-to-measure mattress, as entered. */
interface MattressDimensions {
  length: string;
  width: string;
  uom: string | null;
  /** False if the size isn’t available. */
  addToCartbuttonStatus: boolean;
}

interface PdpState {
  /** Determines the scroll offset at which the product page’s header and bars appear. */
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
