// PLP
export const PLP_DATA = 'PLP Data';
export const PLP_HEADER = 'PLP Header';
export const PLP_STICKY_BANNER = 'PLP Sticky Banner';
export const PLP_FILTER_AND_SORT_BAR = 'PLP Filter And Sort Bar';
export const TOP_SLIDING_FILTER = 'Top Sliding Filter';
export const PLP_OFFER_TIMER = 'PLP_OFFER_TIMER';
export const SELECTED_PLP_PRODUCT = 'Selected plp product';
export const LOCATION_SELECTION_STRIP = 'LOCATION_SELECTION_STRIP';

// Search
export const SEARCH_DATA = 'Search Data';

// Wishlist
export const WISHLIST_DATA = 'Wishlist Data';
