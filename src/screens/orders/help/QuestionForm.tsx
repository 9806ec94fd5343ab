import { StyleSheet } from 'react-native';

import { palette, VelmoraText, VelmoraTextInput } from '#/components';

import { useHelpTexts } from './texts';
import type { useQuestionForm } from './useQuestionForm';

/** Input for a question or reply. */
export function QuestionForm({ form }: { form: ReturnType<typeof useQuestionForm> }) {
  const texts = useHelpTexts();
  const field = form.field('text');
  return (
    <>
      <VelmoraText variant="T12">{texts.doYouneedHelpMobileLabel}</VelmoraText>
      <VelmoraTextInput
        {...field}
        multiline
        placeholder={texts.writeYourQuestionsMobileLabel}
        inputStyle={styles.input}
      />
      {field.errorMessage !== texts.maximumChar && (
        <VelmoraText variant="T10" italic>
          {texts.maximumChar}
        </VelmoraText>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  input: {
    height: 150,
    paddingVertical: 10,
    backgroundColor: palette.grey_10,
  },
});
