import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  IconButton,
  palette,
  Popup,
  useAccessibilityAnnouncement,
  useCommonStrings,
  VelmoraText,
} from '#/components';
import type { SheetProps } from '#/core/sheets';

import { CallBackForm } from './CallBackForm';
import { useCallBackTexts } from './texts';

/** Requests a callback from customer care. */
export function CustomerCare({ onClose }: SheetProps<'callBack'>) {
  const texts = useCallBackTexts();
  const strings = useCommonStrings();
  const [visible, setVisible] = useState(true);
  const [isSent, setSent] = useState(false);
  const close = () => setVisible(false);
  return (
    <Popup
      visible={visible}
      label={texts.requestCallbackHeading}
      backdropColor="rgba(0, 0, 0, 0.3)"
      fadeOutDuration={500}
      onBack={close}
      onBackdropPress={close}
      onDismiss={onClose}
      style={styles.card}
    >
      <IconButton icon="close" label={strings.close} onPress={close} style={styles.close} />
      <VelmoraText variant="T16" bold accessibilityRole="header">
        {texts.requestCallbackHeading}
      </VelmoraText>
      {isSent ? <Thanks /> : <CallBackForm onSuccess={() => setSent(true)} />}
    </Popup>
  );
}

function Thanks() {
  const { requestCallBackSuccessMessage } = useCallBackTexts();
  useAccessibilityAnnouncement(requestCallBackSuccessMessage, { announceOnMount: true });
  return (
    <View style={styles.thanks}>
      <VelmoraText variant="T14" color={palette.green_3}>
        {requestCallBackSuccessMessage}
      </VelmoraText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '90%',
    maxWidth: 420,
    alignItems: 'stretch',
    gap: 14,
    padding: 16,
    borderRadius: 10,
  },
  close: { alignSelf: 'flex-end' },
  thanks: {
    padding: 14,
    borderWidth: 1,
    borderStartWidth: 4,
    borderColor: palette.grey_9,
    borderStartColor: palette.green_3,
  },
});
