import { StyleSheet, View } from 'react-native';

import { MainButton, palette, VelmoraText } from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { PLP_DATA } from '#/core/constants/components';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import { goHome } from '#/core/routes';
import { useTexts } from '#/core/settings';

const defaults = {
  weAreSorry: 'We are sorry',
  productNotFound: 'We could not find any products here',
  backToHomeBtnLabel: 'Back to home',
};

/** A list that has no products, with the way back to the start. */
export function PlpEmptyView() {
  const texts = useTexts(SCREEN_NAME_PLP, PLP_DATA, defaults);
  return (
    <View style={styles.page}>
      <Illustration name="emptyList" style={styles.picture} />
      <VelmoraText variant="T20" mediumText center accessibilityRole="header">
        {texts.weAreSorry}
      </VelmoraText>
      <VelmoraText variant="T13" center marginTop={25} marginBottom={30}>
        {texts.productNotFound}
      </VelmoraText>
      <MainButton label={texts.backToHomeBtnLabel} onPress={goHome} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingHorizontal: 30 },
  picture: { marginVertical: 50 },
  button: { alignSelf: 'stretch', borderRadius: 4, backgroundColor: palette.black_5 },
});
