import { ScrollView, StyleSheet } from 'react-native';

import { MainButton, VelmoraText } from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { goBack } from '#/core/routes';

import { useWishlistTexts } from './texts';

export function EmptyWishlist() {
  const texts = useWishlistTexts();
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.page}>
      <Illustration name="emptyWishlist" />
      <VelmoraText variant="T18" mediumText center>
        {texts.emptyScreenMsgTitle}
      </VelmoraText>
      <VelmoraText variant="T14" center>
        {texts.emptyScreenMsgDesc}
      </VelmoraText>
      {texts.continueShoppingBtnLabel ? (
        <MainButton label={texts.continueShoppingBtnLabel} onPress={goBack} style={styles.button} />
      ) : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
  button: { alignSelf: 'stretch', marginTop: 14 },
});
