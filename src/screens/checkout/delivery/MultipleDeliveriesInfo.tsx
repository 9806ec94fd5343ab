import { StyleSheet, View } from 'react-native';

import { Seperator, VelmoraBottomSheet, VelmoraText } from '#/components';

import { useSlotTexts } from './texts';

interface MultipleDeliveriesInfoProps {
  visible: boolean;
  onClose: () => void;
}

export function MultipleDeliveriesInfo({ visible, onClose }: MultipleDeliveriesInfoProps) {
  const texts = useSlotTexts();
  return (
    <VelmoraBottomSheet
      visible={visible}
      header={texts.orderDeliveries}
      heigtPercentage={0.7}
      closeOnPressBack
      closeOnDragDown
      onCloseHandler={onClose}
    >
      <Seperator extraStyle={styles.separator} />
      <View style={styles.question}>
        <VelmoraText variant="T13" bold>
          {texts.whyWouldIReceive}
        </VelmoraText>
      </View>
      <VelmoraText variant="T13" style={styles.answer}>
        {texts.yourOrderContains}
      </VelmoraText>
    </VelmoraBottomSheet>
  );
}

const styles = StyleSheet.create({
  separator: { marginTop: 10 },
  question: { marginTop: 12, padding: 12, backgroundColor: '#FFF4D5' },
  answer: { paddingVertical: 16 },
});
