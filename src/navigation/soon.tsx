import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Header, palette, Screen, VelmoraText } from '#/components';
import { useAppSelector } from '#/core/store';

/** Keeps the place of a screen that the shop has yet to open. */
export function soon(en: string, ar: string) {
  return function SoonScreen() {
    const isArabic = useAppSelector(({ auth }) => auth.language === 'ar');
    const title = isArabic ? ar : en;
    const hasWayBack = useNavigation().getState()?.type === 'stack';
    return (
      <Screen
        header={
          hasWayBack ? (
            <Header label={title} />
          ) : (
            <VelmoraText variant="T20" mediumText center marginTop={24} accessibilityRole="header">
              {title}
            </VelmoraText>
          )
        }
      >
        <View style={styles.middle}>
          <VelmoraText variant="T15" center color={palette.grey_4}>
            {isArabic ? 'نعمل على تجهيز هذه الصفحة' : 'We are still setting this page up'}
          </VelmoraText>
        </View>
      </Screen>
    );
  };
}

const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center', padding: 40 },
});
