import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  ErrorTextMesage,
  Icon,
  MainButton,
  MyCodeFieldV2,
  palette,
  VelmoraText,
} from '#/components';
import { leftToRight } from '#/core/format';

import type { FormProps } from './steps';
import { useSignInTexts, useSignInWords } from './texts';

const CODE_LENGTH = 5;

interface EnterOTPProps extends FormProps {
  /** Where the code went. */
  target: string;
}

export function EnterOTP({ target, onSubmit, isBusy, error, clearError }: EnterOTPProps) {
  const texts = useSignInTexts();
  const { verify } = useSignInWords();
  const [code, setCode] = useState('');
  const [wrong, setWrong] = useState('');

  function submit() {
    const missing = code ? texts.otpValidationErrorMsg : texts.otpErrorEmpty;
    if (code.length < CODE_LENGTH) setWrong(missing);
    else onSubmit(code);
  }

  return (
    <View style={styles.form}>
      <View style={styles.target}>
        <Icon name="checkCircle" size={16} color={palette.green_4} />
        <VelmoraText variant="T13" mediumText color={palette.green_4}>
          {`${texts.optMobileEntered} ${masked(target)}`}
        </VelmoraText>
      </View>
      <MyCodeFieldV2
        value={code}
        cellCount={CODE_LENGTH}
        autoFocus
        onSubmit={submit}
        onChangeText={(text) => {
          clearError?.();
          setWrong('');
          setCode(text);
        }}
      />
      {wrong || error ? <ErrorTextMesage errorMessage={wrong || error} /> : null}
      <MainButton label={verify} processing={isBusy} disabled={isBusy} onPress={submit} />
    </View>
  );
}

/** Shows the last four characters alone, and nothing of a text that has no more than those. */
export const masked = (target: string) =>
  target.length > 4 ? leftToRight(`${'*'.repeat(target.length - 4)}${target.slice(-4)}`) : '';

const styles = StyleSheet.create({
  form: { gap: 14 },
  target: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
