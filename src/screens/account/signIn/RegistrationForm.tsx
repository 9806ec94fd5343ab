import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { MainButton, palette } from '#/components';
import { type FieldError, findError, type Rule } from '#/components/forms/validate';
import { useAppSelector } from '#/core/store';

import { Field } from './Field';
import { useSignInRules } from './rules';
import { isMobile, type Registration, type SocialPerson } from './steps';
import { useSignInTexts, useSignInWords } from './texts';

interface RegistrationFormProps {
  /** Known from Google or Apple: the shop only needs a mobile number then. */
  person?: SocialPerson;
  isBusy: boolean;
  onSubmit: (customer: Registration) => void;
}

type Name = keyof Registration;

export function RegistrationForm({ person, isBusy, onSubmit }: RegistrationFormProps) {
  const texts = useSignInTexts();
  const words = useSignInWords();
  const rules = useRules(!person);
  const [customer, setCustomer] = useState(useInitialValues(person));
  const [firstMissing] = useState(rules.find(({ name }) => !customer[name])?.name);
  const [error, setError] = useState<FieldError<Name>>();

  const inputs = useRef<Partial<Record<Name, TextInput | null>>>({});
  /** Leads to the next field; after the last one the form is sent. */
  function goOn(from: Name) {
    const next = rules[rules.findIndex(({ name }) => name === from) + 1];
    if (next) inputs.current[next.name]?.focus();
    else submit();
  }

  const field = (name: Name, placeholder: string) => ({
    ref: (input: TextInput | null) => void (inputs.current[name] = input),
    submitBehavior: 'submit' as const,
    onSubmitEditing: () => goOn(name),
    value: customer[name],
    placeholder,
    autoFocus: name === firstMissing,
    isDisabled: isBusy,
    error: error?.name === name ? error.message : undefined,
    onChangeText(text: string) {
      setError(undefined);
      setCustomer({ ...customer, [name]: text });
    },
  });
  function submit() {
    const wrong = findError(customer, rules);
    setError(wrong);
    if (!wrong) onSubmit(customer);
  }

  // Apple lets people hide their address; then they type one here.
  const isEmailGiven = !!person?.email;
  return (
    <View style={styles.form}>
      <View style={styles.names}>
        <Field
          {...field('firstName', words.firstName)}
          autoCapitalize="words"
          autoComplete="given-name"
          containerStyle={styles.half}
        />
        <Field
          {...field('lastName', words.lastName)}
          autoCapitalize="words"
          autoComplete="family-name"
          containerStyle={styles.half}
        />
      </View>
      <Field
        {...field('email', words.email)}
        keyboardType="email-address"
        autoComplete="email"
        isDisabled={isBusy || isEmailGiven}
        color={isEmailGiven ? palette.grey_7 : undefined}
      />
      <Field
        {...field('mobile', texts.mobilePlaceholderTitle)}
        keyboardType="phone-pad"
        autoComplete="tel"
      />
      {!person && (
        <Field
          {...field('password', texts.passwordPlaceholderTitle)}
          isSecureText
          autoComplete="new-password"
          textContentType="newPassword"
        />
      )}
      <MainButton
        label={texts.continueBtnLabel}
        processing={isBusy}
        disabled={isBusy}
        onPress={submit}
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

function useRules(withPassword: boolean): Rule<Name>[] {
  const texts = useSignInTexts();
  const { email, mobile, password } = useSignInRules();
  return [
    { name: 'firstName', empty: texts.firstNameErrorEmpty },
    { name: 'lastName', empty: texts.lastNameErrorEmpty },
    email,
    mobile,
    ...(withPassword ? [password] : []),
  ];
}

const styles = StyleSheet.create({
  form: { gap: 12 },
  names: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
