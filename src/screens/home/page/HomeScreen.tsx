import { StyleSheet, View } from 'react-native';

import { palette } from '#/components';
import { getCountryData } from '#/core/constants/countries';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useAppSelector } from '#/core/store';

import { PageRows } from './PageRows';
import { useContentPage } from './useContentPage';

/** The home page of the store country. */
export function HomeScreen() {
  const country = useAppSelector(({ auth }) => auth.country);
  const page = useContentPage(getCountryData({ country })?.pageId ?? '');
  return (
    <View style={styles.screen}>
      <PageRows {...page} screenName={SCREEN_NAME_HOME} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: palette.white } });
