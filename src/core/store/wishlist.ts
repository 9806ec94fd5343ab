import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { WishlistProduct } from '#/core/records/customer';

import { setCountry } from './auth';

interface WishlistState {
  wishlistProductList: WishlistProduct[];
  /** For the wishlist buttons of product cards. */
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
  // Refetched with the prices of the new country.
  extraReducers: (builder) => builder.addCase(setCountry, () => initialState),
});

export const wishlist = slice.reducer;
export const { setWishlistProductList } = slice.actions;
