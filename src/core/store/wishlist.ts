import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';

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
    /** Mutation responses lack some fields, so these are retained. */
    setWishlistProductList(state, { payload }: PayloadAction<WishlistProduct[]>) {
      const current = original(state)?.wishlistProductList;
      state.wishlistSkuList = payload.map((product) => product._id);
      state.wishlistProductList = payload.map((product) => ({
        ...current?.find(({ _id }) => _id === product._id),
        ...product,
      }));
    },
  },
  // Refetched with the prices of the new country.
  extraReducers: (builder) => builder.addCase(setCountry, () => initialState),
});

export const wishlist = slice.reducer;
export const { setWishlistProductList } = slice.actions;
