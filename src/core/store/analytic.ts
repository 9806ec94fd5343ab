import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { PageRow } from '#/core/records/content';

/** How the customer reached a product. Sent when it’s added to the cart or wishlist. */
export interface NavigationTrail {
  source?: string;
  target?: string;
  source_name?: string;
  source_type?: string;
  [field: string]: unknown;
}

/** The logged impressions of one product list. */
interface ProductImpressions {
  item_list_id: string;
  item_list_name?: string;
  items: unknown[];
}

interface AnalyticState {
  trackData: NavigationTrail;
  /** Promotions whose impressions and clicks have been logged. */
  promotionsImpressionsIdArr: string[];
  promotionClicks: string[];
  productImpressions: Record<string, ProductImpressions>;
  /** Visible rows of the home and landing pages, and of the categories screen. */
  currentViewableRowsIndexes: number[];
  currentViewableRowsIndexesCategories: number[];
  /** The row of the categories screen whose banner video is playing. */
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

const removeDuplicates = (rows: number[]) =>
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
      state.currentViewableRowsIndexes = removeDuplicates(payload);
    },
    setCurrentViewableRowsIndexesCategories(state, { payload }: PayloadAction<number[]>) {
      state.currentViewableRowsIndexesCategories = removeDuplicates(payload);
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
