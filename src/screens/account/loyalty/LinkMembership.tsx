import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailure, MainButton, VelmoraBottomSheet, VelmoraText } from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { openUrl } from '#/core/links';
import { errorToast, successToast } from '#/core/report';
import { openSheet } from '#/core/sheets';
import { useAsyncAction } from '#/core/useAsyncAction';
import { useCloseSheet } from '#/platform/sheet';
import { getCustomerProfile, reloadCustomerProfile } from '#/services/customer';
import { getTovraScreen, type TovraContact, verifyOtpTovra } from '#/services/tovra';

import { EnterOTP } from '../signIn/EnterOTP';
import { getSiteUrl } from '../webPage/siteUrl';
import { useTovraConfig, useTovraTexts } from './texts';

interface LinkMembershipProps {
  contact: TovraContact;
}

/** Links the membership of the customer’s mobile number, or offers to create one. */
export function LinkMembership({ contact }: LinkMembershipProps) {
  const texts = useTovraTexts();
  const [step, setStep] = useState<'code' | 'register'>('register');
  const [isOpen, setOpen] = useState(false);
  const [isLinked, setLinked] = useState(false);

  const [isLoading, startLinking] = useAsyncAction(async () => {
    if (!contact.MobileNumber) return openSheet('updateMobile');
    const { data } = await getTovraScreen(contact);
    if (!data) return errorToast();
    setStep(data.screen === 'OtpScreen' ? 'code' : 'register');
    setOpen(true);
  });

  // The membership is linked, but the profile that contains it failed to load.
  if (isLinked)
    return <LoadFailure onRetry={() => void getCustomerProfile()} style={styles.fill} />;
  return (
    <View style={[styles.fill, styles.message]}>
      <Illustration name="loyalty" size={190} />
      <VelmoraText variant="T18" mediumText center accessibilityRole="header">
        {texts.linkingScreenTitle}
      </VelmoraText>
      <VelmoraText variant="T15" center>
        {texts.linkingScreenDesc}
      </VelmoraText>
      <MainButton
        label={texts.linkHere}
        processing={isLoading}
        disabled={isLoading}
        onPress={startLinking}
        style={styles.button}
      />
      <VelmoraBottomSheet
        visible={isOpen}
        type="simple"
        header={step === 'code' ? texts.otpScreenTitle : texts.registerTitle}
        heigtPercentage={0.9}
        closeOnPressBack
        closeOnDragDown
        onCloseHandler={() => setOpen(false)}
        extraStyle={styles.sheet}
      >
        {step === 'code' ? (
          <CodeStep contact={contact} onLinked={() => setLinked(true)} />
        ) : (
          <RegistrationPrompt />
        )}
      </VelmoraBottomSheet>
    </View>
  );
}

function CodeStep({ contact, onLinked }: LinkMembershipProps & { onLinked: () => void }) {
  const texts = useTovraTexts();
  const { otpCount } = useTovraConfig();

  async function verify(code: string) {
    const { success, error } = await verifyOtpTovra({ ...contact, PIN: code });
    if (!success) return error.status ? texts.invalidOTP : '';
    await reloadCustomerProfile();
    successToast(texts.otpVerificationSuccessMsg);
    onLinked();
    return undefined;
  }

  return (
    <View style={styles.step}>
      <VelmoraText variant="T18" mediumText center accessibilityRole="header">
        {texts.otpScreenTitle}
      </VelmoraText>
      <EnterOTP
        target={contact.MobileNumber}
        message={texts.otpScreenDesc}
        button={texts.verifyLabel.toUpperCase()}
        length={otpCount}
        onSubmit={verify}
      />
    </View>
  );
}

function RegistrationPrompt() {
  const texts = useTovraTexts();
  const { registrationUrl } = useTovraConfig();
  const close = useCloseSheet();
  return (
    <View style={styles.step}>
      <VelmoraText variant="T18" mediumText center accessibilityRole="header">
        {texts.registerTitle}
      </VelmoraText>
      <Illustration name="mobileNumber" size={150} style={styles.illustration} />
      <VelmoraText variant="T14" center>
        {texts.registerDesc}
      </VelmoraText>
      <View style={styles.buttons}>
        <MainButton isSmall label={texts.notNow} onPress={close} style={styles.halfButton} />
        <MainButton
          isSmall
          label={texts.createBtnLabel}
          onPress={() => void openUrl(registrationUrl || getSiteUrl('tovra'))}
          style={styles.halfButton}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  message: { alignItems: 'center', justifyContent: 'center', gap: 14, padding: 24 },
  button: { alignSelf: 'stretch', marginTop: 10 },
  sheet: { borderTopStartRadius: 16, borderTopEndRadius: 16 },
  step: { gap: 14, paddingVertical: 24 },
  illustration: { alignSelf: 'center' },
  buttons: { flexDirection: 'row', gap: 10 },
  halfButton: {
    flex: 1,
    height: undefined,
    minHeight: 48,
    paddingVertical: 6,
    paddingHorizontal: 8,
  },
});
