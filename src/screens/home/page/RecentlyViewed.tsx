import { PAGE, RECENTLY_VIEWED_ITEMS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';
import { Recommendations } from '#/screens/product/lazySections';

const defaultConfig = { hideRecentlyViewedInHome: true };

export function RecentlyViewed() {
  const { hideRecentlyViewedInHome } = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  if (hideRecentlyViewedInHome) return null;
  return (
    <Recommendations variant={RECENTLY_VIEWED_ITEMS} disableRelatedProductVariant fromHomeScreen />
  );
}
