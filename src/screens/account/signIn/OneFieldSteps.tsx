import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  Field,
  MainButton,
  inputPresets,
  type ValidationRule,
  TextLink,
  useForm,
  useValidationRules,
  VelmoraText,
} from '#/components';
import { getMissingAddressPart } from '#/core/address';
import { navigate } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import { setEmailOrMobileField, setGuestUserProfile } from '#/core/store/auth';
import { saveGuestEmail, useGuestEmail } from '#/screens/address/guestEmail';

import { type FormProps, isMobileNumber } from './steps';
import { useSignInTexts } from './texts';

/** A field for an email address or mobile number. The store keeps the value for the next time. */
export function EmailOrPhone({ onSubmit }: { onSubmit: (text: string) => Promise<void> }) {
  const texts = useSignInTexts();
  const { email, mobile } = useValidationRules();
  const savedIdentifier = useAppSelector((state) => state.auth.emailOrMobileEntered);
  const form = useForm(
    { identifier: savedIdentifier },
    ({ identifier }): ValidationRule<{ identifier: string }>[] => [
      isMobileNumber(identifier)
        ? {
            ...mobile,
            name: 'identifier',
            requiredMessage: texts.mobileOrEmailRequired,
            invalidMessage: mobile.invalidMessage || texts.emailOrMobileErrorMsg,
          }
        : { ...email, name: 'identifier', invalidMessage: texts.emailOrMobileErrorMsg },
    ],
    { onSubmit: ({ identifier }) => onSubmit(identifier) },
  );

  const { identifier } = form.values;
  useEffect(() => void store.dispatch(setEmailOrMobileField(identifier)), [identifier]);

  return (
    <View style={styles.form}>
      <VelmoraText variant="T13">{texts.enterYourMobileAndEmail}</VelmoraText>
      <Field
        {...form.field('identifier')}
        placeholder={texts.emailOrMobileLabel}
        autoCapitalize="none"
        autoComplete="username"
      />
      <MainButton label={texts.continueBtnLabel} processing={form.isBusy} onPress={form.submit} />
    </View>
  );
}

export function EnterPassword({
  onSubmit,
  onForgotPassword,
}: FormProps & { onForgotPassword: () => void }) {
  const texts = useSignInTexts();
  const rules = useValidationRules();
  const form = useForm({ password: '' }, [rules.password], {
    onSubmit: async ({ password }) => ({ password: await onSubmit(password) }),
  });
  return (
    <View style={styles.form}>
      <Field
        {...form.field('password')}
        placeholder={texts.passwordPlaceholderTitle}
        autoFocus
        isSecureText
        autoCapitalize="none"
        autoComplete="current-password"
        textContentType="password"
        returnKeyType="done"
      />
      <TextLink
        label={texts.forgotPasswordLinkLabel}
        onPress={onForgotPassword}
        style={styles.link}
      />
      <MainButton label={texts.continueBtnLabel} processing={form.isBusy} onPress={form.submit} />
    </View>
  );
}

export function ForgotPasswordForm({ onSubmit }: FormProps) {
  const texts = useSignInTexts();
  return (
    <View style={styles.form}>
      {texts.resetPasswordTitleLabel ? (
        <VelmoraText variant="T13">{texts.resetPasswordTitleLabel}</VelmoraText>
      ) : null}
      <EmailForm onSubmit={onSubmit} />
    </View>
  );
}

/** Saves the guest’s email address for the order and continues to checkout. */
export function GuestEmail({ close }: { close: () => void }) {
  const texts = useSignInTexts();
  const savedEmail = useGuestEmail();

  async function continueToCheckout(email: string) {
    await saveGuestEmail(email);
    close();
    const { auth, general } = store.getState();
    const { country, language } = auth;
    store.dispatch(setGuestUserProfile({ country, language, email }));
    navigate(getMissingAddressPart(general.currentGuestAddress) ? 'AddressInput' : 'Checkout');
    return undefined;
  }

  return (
    <View style={styles.form}>
      <VelmoraText variant="small" mediumText>
        {texts.continueAsGuest}
      </VelmoraText>
      {savedEmail !== undefined && <EmailForm initial={savedEmail} onSubmit={continueToCheckout} />}
    </View>
  );
}

interface EmailFormProps extends FormProps {
  initial?: string;
}

function EmailForm({ initial = '', onSubmit }: EmailFormProps) {
  const texts = useSignInTexts();
  const rules = useValidationRules();
  const form = useForm({ email: initial }, [rules.email], {
    onSubmit: async ({ email }) => ({ email: await onSubmit(email) }),
  });
  return (
    <View style={styles.form}>
      <Field
        {...form.field('email')}
        placeholder={texts.emailPlaceholderTitle}
        {...inputPresets.email}
        autoFocus
      />
      <MainButton label={texts.continueBtnLabel} processing={form.isBusy} onPress={form.submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12 },
  link: { alignSelf: 'flex-end' },
});
