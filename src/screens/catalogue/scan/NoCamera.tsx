import { StyleSheet, View } from 'react-native';

import { palette, SmallButton, VelmoraText } from '#/components';
import { logError } from '#/core/report';
import { permissions } from '#/platform/permissions';

import { useScanTexts } from './texts';

/** Stands for a camera that the app may not use. */
export function NoCamera() {
  const texts = useScanTexts();
  return (
    <View style={styles.message}>
      <VelmoraText variant="T15" mediumText center color={palette.white}>
        {texts.needCamera}
      </VelmoraText>
      <VelmoraText variant="T13" center color={palette.white}>
        {texts.whatFor}
      </VelmoraText>
      {permissions.hasSettings && (
        <SmallButton
          label={texts.openSettings}
          labelColor={palette.white}
          onPress={() => void permissions.openSettings().catch(logError)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { alignItems: 'center', gap: 8, paddingHorizontal: 50 },
});
