import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { SCREEN_NAME_LANDING_PAGE } from '#/core/constants/screens';
import { landingPageId } from '#/core/links';
import { useParams } from '#/core/routes';
import { useScreenName } from '#/platform/focus';

import { MissingPage } from './MissingPage';
import { PageScreen } from './PageScreen';
import { useContentPage } from './useContentPage';

/** A page that a banner or a link leads to. Its title stands in the header. */
export function LandingPageScreen() {
  const page = useContentPage(landingPageId(useParams<'LandingPage'>().pageId));
  const title = page.page?.pageTitle;
  const navigation = useNavigation();
  useScreenName(title);
  useLayoutEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);
  if (page.isMissing && !page.page) return <MissingPage />;
  return <PageScreen {...page} screenName={SCREEN_NAME_LANDING_PAGE} />;
}
