import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton, useCommonStrings, VelmoraBottomSheet, VelmoraText } from '#/components';
import { SuccessAnimation } from '#/components/illustration/SuccessAnimation';
import { IS_OPEN_EMAIL_MOBILE_POPUP } from '#/core/constants/storageKeys';
import { logError } from '#/core/report';
import type { SheetProps } from '#/core/sheets';
import { useCloseSheet } from '#/platform/sheet';

import { ContactForm } from './ContactForm';
import { usePopupTexts } from './texts';

/** Requests a guest’s mobile number and, if configured, email address. */
export function EmailMobPopup({ onClose }: SheetProps<'contactDetails'>) {
  const { title } = usePopupTexts();
  const [isSent, setSent] = useState(false);
  useEffect(() => {
    IS_OPEN_EMAIL_MOBILE_POPUP.set(false).catch(logError);
  }, []);
  return (
    <VelmoraBottomSheet
      visible
      type="simple"
      header={title}
      heigtPercentage={0.8}
      closeOnPressBack
      closeOnDragDown
      onCloseHandler={onClose}
      extraStyle={styles.sheet}
    >
      {isSent ? <SuccessMessage /> : <ContactForm onSuccess={() => setSent(true)} />}
      <CloseButton />
    </VelmoraBottomSheet>
  );
}

const SuccessMessage = () => (
  <View style={styles.message}>
    <SuccessAnimation size={120} />
    <VelmoraText variant="medium" mediumText center style={styles.thanks}>
      {usePopupTexts().successMsg}
    </VelmoraText>
  </View>
);

function CloseButton() {
  const { close: label } = useCommonStrings();
  return (
    <View style={styles.close}>
      <IconButton icon="close" size={20} label={label} onPress={useCloseSheet()} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopStartRadius: 4, borderTopEndRadius: 4 },
  message: { alignItems: 'center', gap: 16, paddingTop: 20, paddingBottom: 50 },
  thanks: { width: '50%', lineHeight: 28, textTransform: 'capitalize' },
  close: { position: 'absolute', top: 15, end: 0 },
});
