import { useCommonStrings } from '#/components';
import { getCountryData } from '#/core/constants/countries';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useAppSelector } from '#/core/store';
import { useScreenName } from '#/platform/focus';

import {
  ChooseLocationStrip,
  LogoCallBackSearchHeader,
  ShipmentStrip,
  SignInStrip,
} from '../strips';
import { PageScreen } from './PageScreen';
import { RecentlyViewed } from './RecentlyViewed';
import { useHomeBackgroundSync } from './backgroundSync/useHomeBackgroundSync';
import { useContentPage } from './useContentPage';

/** The home page of the selected country. */
export function HomeScreen() {
  const country = useAppSelector(({ auth }) => auth.country);
  const page = useContentPage(getCountryData({ country })?.pageId ?? '');
  useHomeBackgroundSync();
  useScreenName(useCommonStrings().shopName);
  return (
    <PageScreen
      {...page}
      screenName={SCREEN_NAME_HOME}
      header={<LogoCallBackSearchHeader />}
      strips={
        <>
          <ChooseLocationStrip />
          <ShipmentStrip />
        </>
      }
      footer={<RecentlyViewed />}
      bottomOverlay={<SignInStrip />}
    />
  );
}
