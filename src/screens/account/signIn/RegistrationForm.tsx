import { StyleSheet, View } from 'react-native';

import { Field, MainButton, palette, type Rule, useForm, usePersonRules } from '#/components';
import { useAppSelector } from '#/core/store';

import { isMobile, type Registration, type SocialPerson } from './steps';
import { useSignInTexts, useSignInWords } from './texts';

interface RegistrationFormProps {
  /** Known from Google or Apple: the shop only needs a mobile number then. */
  person?: SocialPerson;
  onSubmit: (customer: Registration) => Promise<unknown>;
}

export function RegistrationForm({ person, onSubmit }: RegistrationFormProps) {
  const texts = useSignInTexts();
  const words = useSignInWords();
  const rules = useRules(!person);
  const initial = useInitialValues(person);
  const form = useForm(initial, rules, {
    onSubmit: async (customer) => void (await onSubmit(customer)),
    forgetsAll: true,
  });
  const firstMissing = rules.find(({ name }) => !initial[name])?.name;
  const field = (name: keyof Registration) => ({
    ...form.field(name),
    autoFocus: name === firstMissing,
  });
  return (
    <View style={styles.form}>
      <View style={styles.names}>
        <Field
          {...field('firstName')}
          placeholder={words.firstName}
          autoCapitalize="words"
          autoComplete="given-name"
          style={styles.half}
        />
        <Field
          {...field('lastName')}
          placeholder={words.lastName}
          autoCapitalize="words"
          autoComplete="family-name"
          style={styles.half}
        />
      </View>
      <Field
        {...field('email')}
        placeholder={words.email}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        // Apple lets people hide their address; then they type one here.
        {...(person?.email && { editable: false, ref: undefined, color: palette.grey_7 })}
      />
      <Field
        {...field('mobile')}
        placeholder={texts.mobilePlaceholderTitle}
        keyboardType="phone-pad"
        autoComplete="tel"
      />
      {!person && (
        <Field
          {...field('password')}
          placeholder={texts.passwordPlaceholderTitle}
          isSecureText
          autoCapitalize="none"
          autoComplete="new-password"
          textContentType="newPassword"
        />
      )}
      <MainButton
        label={texts.continueBtnLabel}
        processing={form.isBusy}
        disabled={form.isBusy}
        onPress={form.submit}
      />
    </View>
  );
}

/** What was typed at first goes into the field that it belongs to. */
function useInitialValues(person?: SocialPerson): Registration {
  const identifier = useAppSelector((state) => state.auth.emailOrMobileEntered);
  return {
    firstName: person?.firstName ?? '',
    lastName: person?.lastName ?? '',
    email: person?.email ?? (isMobile(identifier) ? '' : identifier),
    mobile: isMobile(identifier) ? identifier : '',
    password: '',
  };
}

function useRules(withPassword: boolean): Rule<Registration>[] {
  const { firstName, lastName, email, mobile, password } = usePersonRules();
  return [firstName, lastName, email, mobile, ...(withPassword ? [password] : [])];
}

const styles = StyleSheet.create({
  form: { gap: 12 },
  names: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
