import { useWords } from '#/components';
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
import { useUpkeep } from './upkeep/useUpkeep';
import { useContentPage } from './useContentPage';

/** The home page of the store country. */
export function HomeScreen() {
  const country = useAppSelector(({ auth }) => auth.country);
  const page = useContentPage(getCountryData({ country })?.pageId ?? '');
  useUpkeep();
  useScreenName(useWords().shopName);
  return (
    <PageScreen
      {...page}
      screenName={SCREEN_NAME_HOME}
      bar={<LogoCallBackSearchHeader />}
      strips={
        <>
          <ChooseLocationStrip />
          <ShipmentStrip />
        </>
      }
      footer={<RecentlyViewed />}
      overRows={<SignInStrip />}
    />
  );
}
