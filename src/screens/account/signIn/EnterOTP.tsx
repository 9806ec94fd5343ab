import { StyleSheet, View } from 'react-native';

import {
  ErrorTextMesage,
  Icon,
  MainButton,
  MyCodeFieldV2,
  palette,
  useForm,
  VelmoraText,
} from '#/components';
import { isolateLtr } from '#/core/format';

import type { FormProps } from './steps';
import { useSignInTexts, useSignInStrings } from './texts';

interface EnterOTPProps extends FormProps {
  /** The mobile number or email address that the code was sent to. */
  target: string;
  /** Replaces the default message. "{maskedText}" stands for the masked target. */
  message?: string;
  button?: string;
  length?: number;
}

export function EnterOTP({ target, message, button, length = 5, onSubmit }: EnterOTPProps) {
  const texts = useSignInTexts();
  const { verify } = useSignInStrings();
  const text = message ?? `${texts.optMobileEntered} {maskedText}`;
  const form = useForm(
    { code: '' },
    [
      {
        name: 'code',
        requiredMessage: texts.otpErrorEmpty,
        isValid: ({ code }) => code.length === length,
        invalidMessage: texts.otpValidationErrorMsg,
      },
    ],
    {
      async onSubmit({ code }) {
        const error = await onSubmit(code);
        // An empty message means that the service didn’t respond.
        if (error) form.change({ code: '' });
        return { code: error };
      },
    },
  );
  const { ref, value, onChangeText, errorMessage } = form.field('code');
  return (
    <View style={styles.form}>
      <View style={styles.target}>
        <Icon name="checkCircle" size={16} color={palette.green_4} />
        <VelmoraText variant="T13" mediumText color={palette.green_4} style={styles.message}>
          {text.replace('{maskedText}', () => maskContact(target))}
        </VelmoraText>
      </View>
      <MyCodeFieldV2
        ref={ref}
        value={value}
        errorMessage={errorMessage}
        onChangeText={onChangeText}
        cellCount={length}
        autoFocus
        onSubmit={form.submit}
      />
      {errorMessage ? <ErrorTextMesage errorMessage={errorMessage} /> : null}
      <MainButton
        label={button ?? verify}
        processing={form.isBusy}
        disabled={form.isBusy}
        onPress={form.submit}
      />
    </View>
  );
}

/** Masks everything except the last four characters. Shorter texts are hidden completely. */
export const maskContact = (target: string) =>
  target.length > 4 ? isolateLtr(`${'*'.repeat(target.length - 4)}${target.slice(-4)}`) : '';

const styles = StyleSheet.create({
  form: { gap: 14 },
  target: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  message: { flexShrink: 1 },
});
