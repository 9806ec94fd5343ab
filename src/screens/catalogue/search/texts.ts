import { SEARCH_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_SEARCH } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaults = {
  SearchPlaceholderTitle: '',
  recentlySearch: 'Your Recent Searches',
  trendingSearchTitle: 'Trending Searches',
};

export const useSearchTexts = () => useTexts(SCREEN_NAME_SEARCH, SEARCH_DATA, defaults);
