import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { PageRow } from '#/core/records/content';

/** Where the shopper came from; it goes with what is put into the cart or the wishlist. */
export interface NavigationTrail {
  source?: string;
  target?: string;
  source_name?: string;
  source_type?: string;
  [field: string]: unknown;
}

/** The products of one list whose showing was reported. */
export interface ProductImpressions {
  item_list_id: string;
  item_list_name?: string;
  items: unknown[];
}

interface AnalyticState {
  trackData: NavigationTrail;
  /** Promotions that were reported as seen and as tapped. */
  promotionsImpressionsIdArr: string[];
  promotionClicks: string[];
  productImpressions: Record<string, ProductImpressions>;
  /** The rows now on screen, on the home and landing pages and on the categories screen. */
  currentViewableRowsIndexes: number[];
  currentViewableRowsIndexesCategories: number[];
  /** The one row of the categories screen whose banner video may play. */
  currentRunningRowWithVideoInCategoryScreen?: Pick<PageRow, 'rowName'>;
}

const initialState: AnalyticState = {
  trackData: {},
  promotionsImpressionsIdArr: [],
  promotionClicks: [],
  productImpressions: {},
  currentViewableRowsIndexes: [],
  currentViewableRowsIndexesCategories: [],
};

const withoutRepeats = (rows: number[]) =>
  rows.filter((row, position) => rows.indexOf(row) === position);

const slice = createSlice({
  name: 'analytic',
  initialState,
  reducers: {
    setCartAnalyticsData(state, { payload }: PayloadAction<NavigationTrail>) {
      state.trackData = payload;
    },
    setPromotionsImpressionsIdArr(state, { payload }: PayloadAction<string[]>) {
      state.promotionsImpressionsIdArr.push(...payload);
    },
    setPromotionClicks(state, { payload }: PayloadAction<string[]>) {
      state.promotionClicks = payload;
    },
    setProductImpressions(state, { payload }: PayloadAction<ProductImpressions>) {
      const reported = state.productImpressions[payload.item_list_id]?.items ?? [];
      state.productImpressions[payload.item_list_id] = {
        ...payload,
        items: [...reported, ...payload.items],
      };
    },
    setCurrentViewableRowsIndexes(state, { payload }: PayloadAction<number[]>) {
      state.currentViewableRowsIndexes = withoutRepeats(payload);
    },
    setCurrentViewableRowsIndexesCategories(state, { payload }: PayloadAction<number[]>) {
      state.currentViewableRowsIndexesCategories = withoutRepeats(payload);
    },
    setCurrentRunningRowWithVideoInCategoryScreen(
      state,
      { payload }: PayloadAction<Pick<PageRow, 'rowName'> | undefined>,
    ) {
      state.currentRunningRowWithVideoInCategoryScreen = payload;
    },
  },
});

export const analytic = slice.reducer;
export const {
  setCartAnalyticsData,
  setPromotionsImpressionsIdArr,
  setPromotionClicks,
  setProductImpressions,
  setCurrentViewableRowsIndexes,
  setCurrentViewableRowsIndexesCategories,
  setCurrentRunningRowWithVideoInCategoryScreen,
} = slice.actions;
