import { StyleSheet, View } from 'react-native';

import { LoaderAnimation, Modal, palette, VelmoraText } from '#/components';
import { PAYMENT_PROCESSING_MODAL } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaults = { header: 'Processing your payment', description: '' };

/** Covers the payment page while the payment is being verified. */
export function ProcessingModal({ visible }: { visible: boolean }) {
  const { header, description } = useTexts(
    SCREEN_NAME_CHECKOUT,
    PAYMENT_PROCESSING_MODAL,
    defaults,
  );
  return (
    <Modal visible={visible} label={header}>
      <View style={styles.screen}>
        <LoaderAnimation />
        <VelmoraText mediumText center>
          {header}
        </VelmoraText>
        <VelmoraText variant="T13" center>
          {description}
        </VelmoraText>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    backgroundColor: palette.white,
  },
});
