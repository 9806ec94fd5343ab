import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  AlertModal,
  LoaderModal,
  TransparantButton,
  useCommonStrings,
  VelmoraBottomSheet,
} from '#/components';
import type { SheetProps } from '#/core/sheets';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import {
  isSocialSignInAvailable,
  type SignInWith,
  signInWith,
  type SocialProvider,
} from '#/platform/socialSignIn';

import { EnterOTP } from './EnterOTP';
import * as flows from './flows';
import { EmailOrPhone, EnterPassword, ForgotPasswordForm, GuestEmail } from './OneFieldSteps';
import { RegistrationForm } from './RegistrationForm';
import { ShowHeader, SocialLogin, TermsAndConditions } from './SheetParts';
import { useSignInTexts, useSignInStrings } from './texts';
import { useSignIn } from './useSignIn';
import { WelcomeOffer } from './WelcomeOffer';

/** The sheet for signing in and registering. The customer service determines the steps. */
export function LoginRegisterScreen(props: SheetProps<'signIn'>) {
  const { afterSignIn, isFromProceedToCheckout = false, onClose } = props;
  const [isOpen, setOpen] = useState(true);
  const close = () => setOpen(false);
  const signIn = useSignIn({ afterSignIn, close });
  const { step, isBusy, runWithErrorToast } = signIn;
  const [isContinuing, continueWith] = useAsyncAction((authorisation: ReturnType<SignInWith>) =>
    runWithErrorToast(() => flows.continueWith(authorisation)),
  );
  /** The sheet stays usable, because browsers don’t report that the provider’s page was closed. */
  function openProvider(provider: SocialProvider) {
    const authorisation = signInWith(provider);
    const proceed = () => continueWith(authorisation);
    authorisation.then(proceed, proceed);
  }
  const isFromProvider = step.name === 'socialMobile' || step.name === 'socialMobileCode';
  return (
    <VelmoraBottomSheet
      visible={isOpen}
      type="simple"
      header={useSignInTexts().signInOrSignup}
      heigtPercentage={0.95}
      animationType="none"
      closeOnDragDown
      onCloseHandler={onClose}
      extraStyle={styles.sheet}
    >
      {/* Collapsing this view would move the fields to another one, which closes the keyboard. */}
      <View collapsable={false} pointerEvents={isBusy ? 'none' : 'auto'}>
        <ShowHeader step={step.name} close={close} />
        {step.name === 'identifier' && <WelcomeOffer />}
        <View style={styles.content}>
          <StepForm {...signIn} close={close} allowsGuest={isFromProceedToCheckout} />
          {isSocialSignInAvailable && !isFromProvider && <SocialLogin onPress={openProvider} />}
          <TermsAndConditions />
        </View>
      </View>
      <LoaderModal visible={isContinuing} showLoader />
    </VelmoraBottomSheet>
  );
}

interface StepFormProps extends ReturnType<typeof useSignIn> {
  allowsGuest: boolean;
  close: () => void;
}

function StepForm(props: StepFormProps) {
  const { step, show, run, runWithErrorToast, allowsGuest, close } = props;
  const { checkoutGuestLabel } = useSignInTexts();
  const identifier = useAppSelector((state) => state.auth.emailOrMobileEntered);

  switch (step.name) {
    case 'identifier':
      return (
        <>
          <EmailOrPhone onSubmit={(text) => runWithErrorToast(() => flows.lookUpCustomer(text))} />
          {allowsGuest && (
            <TransparantButton
              buttonLabel={checkoutGuestLabel}
              onPress={() => show({ name: 'guestEmail' })}
            />
          )}
        </>
      );
    case 'guestEmail':
      return <GuestEmail close={close} />;
    case 'password':
      return (
        <EnterPassword
          onSubmit={(password) => run(() => flows.enterPassword(identifier, password))}
          onForgotPassword={() => show({ name: 'forgotPassword' })}
        />
      );
    case 'forgotPassword':
      return <ForgotPassword {...props} />;
    case 'code':
      return (
        <EnterOTP
          target={identifier}
          onSubmit={(code) => run(() => flows.enterOtpCode(identifier, code))}
        />
      );
    case 'registration':
      return (
        <RegistrationForm
          onSubmit={(customer) => runWithErrorToast(() => flows.register(customer))}
        />
      );
    case 'registrationCode':
      return (
        <EnterOTP
          target={step.customer.mobile}
          onSubmit={(code) => run(() => flows.confirmRegistration(step.customer, code))}
        />
      );
    case 'socialMobile':
      return (
        <RegistrationForm
          key={step.name}
          person={step.person}
          onSubmit={(customer) =>
            runWithErrorToast(() => flows.verifyMobile(step.person, customer))
          }
        />
      );
    case 'socialMobileCode':
      return (
        <EnterOTP
          target={step.customer.mobile}
          onSubmit={(code) => run(() => flows.confirmMobile(step.customer, code))}
        />
      );
  }
}

/** The message must not reveal whether the account exists. */
function ForgotPassword({ run, show }: StepFormProps) {
  const { resetSent } = useSignInStrings();
  const { shopName, ok } = useCommonStrings();
  const [isSent, setSent] = useState(false);
  const goBack = () => show({ name: 'identifier' });
  const requestReset = (email: string) =>
    run(async () => {
      const error = await flows.requestPasswordReset(email);
      if (!error) setSent(true);
      return error;
    });
  return (
    <>
      <ForgotPasswordForm onSubmit={requestReset} />
      <AlertModal
        visible={isSent}
        header={shopName}
        description={resetSent}
        mainButton={{ enabled: true, label: ok }}
        cancelButton={{ enabled: false, label: '' }}
        mainButtonPress={goBack}
        onClose={goBack}
      />
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopStartRadius: 10, borderTopEndRadius: 10 },
  content: { gap: 20, paddingVertical: 20 },
});
