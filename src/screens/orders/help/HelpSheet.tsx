import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { MainButton, VelmoraBottomSheet, VelmoraText } from '#/components';
import { isolateLtr } from '#/core/format';

import { QuestionForm } from './QuestionForm';
import { useHelpTexts } from './texts';
import type { useQuestionForm } from './useQuestionForm';

interface HelpSheetProps {
  visible: boolean;
  onClose: () => void;
  shipmentNo: string;
  form?: ReturnType<typeof useQuestionForm>;
  /** Above the form. */
  children?: ReactNode;
}

export function HelpSheet({ visible, onClose, shipmentNo, form, children }: HelpSheetProps) {
  const texts = useHelpTexts();
  return (
    <VelmoraBottomSheet
      visible={visible}
      header={texts.askAHelp}
      headerInCenter
      hideCloseButton
      heigtPercentage={0.6}
      closeOnPressBack
      closeOnDragDown
      onCloseHandler={onClose}
      // Small phones would only show the button after scrolling.
      footer={
        form && (
          <MainButton
            isSmall
            label={texts.sendMobileLabel}
            processing={form.isBusy}
            onPress={form.submit}
            style={styles.button}
          />
        )
      }
    >
      <View style={styles.content}>
        <VelmoraText variant="T13" center>
          {texts.askYourQuestionsMobileLabel}
        </VelmoraText>
        <VelmoraText variant="T12" mediumText center>
          {texts.shippingRefIdLabelMobile.replace('{shippingRefId}', isolateLtr(shipmentNo))}
        </VelmoraText>
        {children}
        {form && <QuestionForm form={form} />}
      </View>
    </VelmoraBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingBottom: 16 },
  button: { marginTop: 8, marginBottom: 12 },
});
