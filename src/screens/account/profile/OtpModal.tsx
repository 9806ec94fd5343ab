import { StyleSheet, View } from 'react-native';

import { IconButton, Popup, useLanguage, useCommonStrings, VelmoraText } from '#/components';

import { EnterOTP } from '../signIn/EnterOTP';
import { useSignInTexts } from '../signIn/texts';

interface OtpModalProps {
  /** The number that the code was sent to. The modal is hidden without one. */
  mobile?: string;
  otpHandler: (otp: string) => Promise<void> | void;
  onClose: () => void;
}

const buttonLabel = { en: 'VERIFY & CONTINUE', ar: 'تحقق وتابع' };

/** Verifies a new mobile number with the code that was sent to it. */
export function OtpModal({ mobile, otpHandler, onClose }: OtpModalProps) {
  const { otpVerification, otpSendToYourNumber } = useSignInTexts();
  const { close } = useCommonStrings();
  const language = useLanguage();
  return (
    <Popup visible={!!mobile} label={otpVerification} onBack={onClose} style={styles.card}>
      <View style={styles.title}>
        <VelmoraText variant="T16" mediumText flex accessibilityRole="header">
          {otpVerification}
        </VelmoraText>
        <IconButton icon="closeCircle" label={close} onPress={onClose} />
      </View>
      {mobile && (
        <EnterOTP
          target={mobile}
          message={otpSendToYourNumber}
          button={buttonLabel[language]}
          onSubmit={async (otp) => void (await otpHandler(otp))}
        />
      )}
    </Popup>
  );
}

const styles = StyleSheet.create({
  card: { width: '90%', alignItems: 'stretch', padding: 16, borderRadius: 10 },
  title: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
});
