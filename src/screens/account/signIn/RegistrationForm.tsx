import { StyleSheet, View } from 'react-native';

import {
  Field,
  MainButton,
  NameFields,
  palette,
  personInputs,
  type Rule,
  useForm,
  usePersonRules,
} from '#/components';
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
      <NameFields
        field={field}
        firstName={words.firstName}
        lastName={words.lastName}
        autoCapitalize="words"
      />
      <Field
        {...field('email')}
        {...personInputs.email}
        placeholder={words.email}
        // Apple lets people hide their address; then they type one here.
        {...(person?.email && { editable: false, ref: undefined, color: palette.grey_7 })}
      />
      <Field
        {...field('mobile')}
        {...personInputs.mobile}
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
});
