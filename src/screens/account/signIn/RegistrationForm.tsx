import { StyleSheet, View } from 'react-native';

import {
  Field,
  MainButton,
  NameFields,
  palette,
  inputPresets,
  type ValidationRule,
  useForm,
  useValidationRules,
} from '#/components';
import { useAppSelector } from '#/core/store';

import { isMobileNumber, type Registration, type SocialProfile } from './steps';
import { useSignInTexts, useSignInStrings } from './texts';

interface RegistrationFormProps {
  /** The profile from Google or Apple. Only the mobile number is missing then. */
  person?: SocialProfile;
  onSubmit: (customer: Registration) => Promise<unknown>;
}

export function RegistrationForm({ person, onSubmit }: RegistrationFormProps) {
  const texts = useSignInTexts();
  const strings = useSignInStrings();
  const rules = useRules(!person);
  const initial = useInitialValues(person);
  const form = useForm(initial, rules, {
    onSubmit: async (customer) => void (await onSubmit(customer)),
    clearAllOnChange: true,
  });
  const firstMissing = rules.find(({ name }) => !initial[name])?.name;
  const field = (name: keyof Registration) => ({
    ...form.field(name),
    autoFocus: name === firstMissing,
  });
  return (
    <View style={styles.form}>
      <NameFields
        field={field}
        firstName={strings.firstName}
        lastName={strings.lastName}
        autoCapitalize="words"
      />
      <Field
        {...field('email')}
        {...inputPresets.email}
        placeholder={strings.email}
        // Apple lets customers hide their email address, so it may have to be entered here.
        {...(person?.email && { editable: false, ref: undefined, color: palette.grey_7 })}
      />
      <Field
        {...field('mobile')}
        {...inputPresets.mobile}
        placeholder={texts.mobilePlaceholderTitle}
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

/** Fills in the email address or mobile number entered in the first step. */
function useInitialValues(person?: SocialProfile): Registration {
  const identifier = useAppSelector((state) => state.auth.emailOrMobileEntered);
  return {
    firstName: person?.firstName ?? '',
    lastName: person?.lastName ?? '',
    email: person?.email ?? (isMobileNumber(identifier) ? '' : identifier),
    mobile: isMobileNumber(identifier) ? identifier : '',
    password: '',
  };
}

function useRules(withPassword: boolean): ValidationRule<Registration>[] {
  const { firstName, lastName, email, mobile, newPassword } = useValidationRules();
  return [firstName, lastName, email, mobile, ...(withPassword ? [newPassword] : [])];
}

const styles = StyleSheet.create({
  form: { gap: 12 },
});
