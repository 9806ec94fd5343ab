import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette } from '#/components';
import { SCREEN_NAME_LANDING_PAGE } from '#/core/constants/screens';
import { landingPageId } from '#/core/links';
import { useParams } from '#/core/routes';

import { PageRows } from './PageRows';
import { useContentPage } from './useContentPage';

/** A page that a banner or a link leads to. Its title stands in the header. */
export function LandingPageScreen() {
  const page = useContentPage(landingPageId(useParams<'LandingPage'>().pageId));
  const title = page.page?.pageTitle;
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);
  return (
    <View style={styles.screen}>
      <PageRows {...page} screenName={SCREEN_NAME_LANDING_PAGE} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: palette.white } });
