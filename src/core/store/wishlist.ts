import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { WishlistProduct } from '#/core/records/customer';

interface WishlistState {
  wishlistProductList: WishlistProduct[];
  /** For the product cards' hearts. */
  wishlistSkuList: string[];
}

const initialState: WishlistState = { wishlistProductList: [], wishlistSkuList: [] };

const slice = createSlice({
  name: 'wishlist',
  initialState,
  reducers: {
    setWishlistProductList(state, { payload }: PayloadAction<WishlistProduct[]>) {
      state.wishlistSkuList = payload.map((product) => product._id);
      state.wishlistProductList = payload;
    },
  },
});

export const wishlist = slice.reducer;
export const { setWishlistProductList } = slice.actions;
