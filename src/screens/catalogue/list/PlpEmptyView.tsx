import { StyleSheet } from 'react-native';

import { MainButton, palette } from '#/components';
import { NoResults } from '#/components/illustration/NoResults';
import { PLP_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import { goHome } from '#/core/routes';
import { useTexts } from '#/core/settings';

const defaults = {
  weAreSorry: 'We’re sorry',
  productNotFound: 'We couldn’t find any products here',
  backToHomeBtnLabel: 'Back to home',
};

export function PlpEmptyView() {
  const texts = useTexts(SCREEN_NAME_PLP, PLP_DATA, defaults);
  return (
    <NoResults title={texts.weAreSorry} description={texts.productNotFound}>
      <MainButton label={texts.backToHomeBtnLabel} onPress={goHome} style={styles.button} />
    </NoResults>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'stretch', borderRadius: 4, backgroundColor: palette.black_5 },
});
