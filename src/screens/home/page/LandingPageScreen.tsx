import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { SCREEN_NAME_LANDING_PAGE } from '#/core/constants/screens';
import { getLandingPageId } from '#/core/links';
import { useParams } from '#/core/routes';
import { useScreenName } from '#/platform/focus';
import { getLandingPage } from '#/services/content';

import { PageNotFound } from './PageNotFound';
import { PageScreen } from './PageScreen';
import { useContentPage } from './useContentPage';

/** A campaign page, opened from a banner or link. */
export function LandingPageScreen() {
  const pageId = getLandingPageId(useParams<'LandingPage'>().pageId);
  const page = useContentPage(pageId, getLandingPage);
  const { title } = page;
  const navigation = useNavigation();
  useScreenName(title);
  useLayoutEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);
  if (page.isNotFound && !page.page) return <PageNotFound />;
  return <PageScreen {...page} screenName={SCREEN_NAME_LANDING_PAGE} />;
}
