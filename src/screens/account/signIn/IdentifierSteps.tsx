import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MainButton, Touchable, VelmoraText } from '#/components';
import { findError, type Rule } from '#/components/forms/validate';
import { latinDigits } from '#/components/inputs/PlainInput';
import { navigate } from '#/core/routes';
import { store, useAppSelector } from '#/core/store';
import { setEmailOrMobileField, setGuestUserProfile } from '#/core/store/auth';
import { keepGuestEmail, useGuestEmail } from '#/screens/address/guestEmail';

import { Field } from './Field';
import { useSignInRules } from './rules';
import { type FormProps, isMobile } from './steps';
import { useSignInTexts } from './texts';

/** One field for an e-mail address or a mobile number. The store keeps it for the next time. */
export function EmailOrPhone({ onSubmit, isBusy }: FormProps) {
  const texts = useSignInTexts();
  const { mobile } = useSignInRules();
  const identifier = useAppSelector((state) => state.auth.emailOrMobileEntered);
  const [error, setError] = useState('');

  function submit() {
    const rule: Rule = isMobile(identifier)
      ? {
          name: 'identifier',
          pattern: mobile.pattern,
          empty: texts.mobileOrEmailRequired,
          invalid: mobile.invalid || texts.emailOrMobileErrorMsg,
        }
      : { name: 'identifier', kind: 'email', empty: texts.emailOrMobileErrorMsg };
    const wrong = findError({ identifier }, [rule]);
    setError(wrong?.message ?? '');
    if (!wrong) onSubmit(identifier);
  }

  return (
    <View style={styles.form}>
      <VelmoraText variant="T13">{texts.enterYourMobileAndEmail}</VelmoraText>
      <Field
        value={identifier}
        onChangeText={(text) => {
          setError('');
          store.dispatch(setEmailOrMobileField(latinDigits(text.trim())));
        }}
        placeholder={texts.emailOrMobileLabel}
        autoComplete="username"
        isDisabled={isBusy}
        onSubmitEditing={submit}
        error={error}
      />
      <MainButton label={texts.continueBtnLabel} processing={isBusy} onPress={submit} />
    </View>
  );
}

export function EnterPassword({
  onSubmit,
  isBusy,
  error,
  clearError,
  onForgotPassword,
}: FormProps & { onForgotPassword: () => void }) {
  const texts = useSignInTexts();
  const rules = useSignInRules();
  const [password, setPassword] = useState('');
  const [wrong, setWrong] = useState('');

  function submit() {
    const found = findError({ password }, [rules.password]);
    setWrong(found?.message ?? '');
    if (!found) onSubmit(password);
  }

  return (
    <View style={styles.form}>
      <Field
        value={password}
        onChangeText={(text) => {
          setWrong('');
          clearError?.();
          setPassword(text);
        }}
        placeholder={texts.passwordPlaceholderTitle}
        autoFocus
        isSecureText
        autoComplete="current-password"
        textContentType="password"
        returnKeyType="done"
        onSubmitEditing={submit}
        error={wrong || error}
      />
      <Touchable
        label={texts.forgotPasswordLinkLabel}
        onPress={onForgotPassword}
        hitSlop={15}
        style={styles.link}
      >
        <VelmoraText variant="T12" underline>
          {texts.forgotPasswordLinkLabel}
        </VelmoraText>
      </Touchable>
      <MainButton label={texts.continueBtnLabel} processing={isBusy} onPress={submit} />
    </View>
  );
}

export function ForgotPasswordForm(form: FormProps) {
  const texts = useSignInTexts();
  return (
    <View style={styles.form}>
      {texts.resetPasswordTitleLabel ? (
        <VelmoraText variant="T13">{texts.resetPasswordTitleLabel}</VelmoraText>
      ) : null}
      <EmailForm {...form} />
    </View>
  );
}

/** A guest leaves an e-mail address for the order, and goes on to checkout. */
export function GuestEmail({ close }: { close: () => void }) {
  const texts = useSignInTexts();
  const known = useGuestEmail();

  async function goOn(email: string) {
    await keepGuestEmail(email);
    close();
    const { country, language } = store.getState().auth;
    store.dispatch(setGuestUserProfile({ country, language, email }));
    navigate(hasGuestAddress() ? 'Checkout' : 'AddressInput');
  }

  return (
    <View style={styles.form}>
      <VelmoraText variant="small" mediumText>
        {texts.continueAsGuest}
      </VelmoraText>
      {known !== undefined && <EmailForm initial={known} isBusy={false} onSubmit={goOn} />}
    </View>
  );
}

/** A place that was only picked on the map has no telephone yet. */
function hasGuestAddress() {
  const { telephone, email } = store.getState().general.currentGuestAddress;
  return !!telephone && !!email;
}

interface EmailFormProps extends FormProps {
  initial?: string;
}

function EmailForm({ initial = '', isBusy, error, clearError, onSubmit }: EmailFormProps) {
  const texts = useSignInTexts();
  const rules = useSignInRules();
  const [email, setEmail] = useState(initial);
  const [wrong, setWrong] = useState('');

  function submit() {
    const found = findError({ email }, [rules.email]);
    setWrong(found?.message ?? '');
    if (!found) onSubmit(email);
  }

  return (
    <View style={styles.form}>
      <Field
        value={email}
        onChangeText={(text) => {
          setWrong('');
          clearError?.();
          setEmail(text.trim());
        }}
        placeholder={texts.emailPlaceholderTitle}
        autoFocus
        keyboardType="email-address"
        autoComplete="email"
        isDisabled={isBusy}
        onSubmitEditing={submit}
        error={wrong || error}
      />
      <MainButton
        label={texts.continueBtnLabel}
        processing={isBusy}
        disabled={isBusy}
        onPress={submit}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12 },
  link: { alignSelf: 'flex-end' },
});
