import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette, Seperator, Touchable, VelmoraText } from '#/components';
import type { ShipmentQuestion, ShipmentRecord } from '#/core/records/orders';

import { CancelItemsPrompt } from './CancelItemsPrompt';
import { HelpSheet } from './HelpSheet';
import { hasPendingQuestion } from './questions';
import { useHelpTexts } from './texts';
import { useQuestionForm } from './useQuestionForm';

interface CrmQaPopupProps {
  visible: boolean;
  closeHandler: () => void;
  shipment: ShipmentRecord;
  orderReference: string;
  /** Existing questions about the shipment. */
  existinQa: ShipmentQuestion[];
  /** Reloads the questions. */
  getAnsQuesFunc: () => void;
  canAsk: boolean;
  canCancel: boolean;
}

/** Sends questions about a shipment, and offers to cancel its items. */
export function CrmQaPopup(props: CrmQaPopupProps) {
  const { visible, closeHandler, shipment, orderReference, existinQa, getAnsQuesFunc } = props;
  const { canAsk, canCancel } = props;
  const texts = useHelpTexts();
  const [isCancelSelected, setCancelSelected] = useState(false);
  const isCancelling = canCancel && (isCancelSelected || !canAsk);
  const isPending = hasPendingQuestion(existinQa);
  const form = useQuestionForm({
    shipmentNo: shipment.shipmentNo,
    onSuccess: () => {
      getAnsQuesFunc();
      closeHandler();
    },
  });
  return (
    <HelpSheet
      visible={visible}
      onClose={closeHandler}
      shipmentNo={shipment.shipmentNo}
      form={isCancelling || isPending ? undefined : form}
    >
      <Seperator />
      <View style={styles.chips}>
        {canAsk && (
          <Chip
            label={texts.queriesLabel}
            isSelected={!isCancelling}
            onPress={() => setCancelSelected(false)}
          />
        )}
        {canCancel && (
          <Chip
            label={texts.itemCancellation}
            isSelected={isCancelling}
            onPress={() => setCancelSelected(true)}
          />
        )}
      </View>
      {isCancelling && <CancelItemsPrompt shipment={shipment} orderReference={orderReference} />}
      {!isCancelling && isPending && (
        <VelmoraText variant="T13" center>
          {texts.alreadyGeneratedRequest}
        </VelmoraText>
      )}
    </HelpSheet>
  );
}

interface ChipProps {
  label: string;
  isSelected: boolean;
  onPress: () => void;
}

const Chip = ({ label, isSelected, onPress }: ChipProps) => (
  <Touchable
    label={label}
    accessibilityState={{ selected: isSelected }}
    onPress={onPress}
    hitSlop={4}
    style={[styles.chip, isSelected && styles.selected]}
  >
    <VelmoraText variant="T12" color={isSelected ? palette.white : palette.black}>
      {label}
    </VelmoraText>
  </Touchable>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  chip: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: '#707070',
    backgroundColor: palette.white,
  },
  selected: { backgroundColor: palette.black },
});
