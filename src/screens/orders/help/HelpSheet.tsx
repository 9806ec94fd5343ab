import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { VelmoraBottomSheet, VelmoraText } from '#/components';
import { isolateLtr } from '#/core/format';

import { useHelpTexts } from './texts';

interface HelpSheetProps {
  visible: boolean;
  onClose: () => void;
  shipmentNo: string;
  children: ReactNode;
}

export function HelpSheet({ visible, onClose, shipmentNo, children }: HelpSheetProps) {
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
    >
      <View style={styles.content}>
        <VelmoraText variant="T13" center>
          {texts.askYourQuestionsMobileLabel}
        </VelmoraText>
        <VelmoraText variant="T12" mediumText center>
          {texts.shippingRefIdLabelMobile.replace('{shippingRefId}', isolateLtr(shipmentNo))}
        </VelmoraText>
        {children}
      </View>
    </VelmoraBottomSheet>
  );
}

const styles = StyleSheet.create({ content: { gap: 12, paddingBottom: 16 } });
