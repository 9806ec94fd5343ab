import { StyleSheet, View } from 'react-native';

import {
  MainButton,
  palette,
  RadioRow,
  Seperator,
  TransparantButton,
  VelmoraBottomSheet,
} from '#/components';
import { MY_ORDERS } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { useCloseSheet } from '#/platform/sheet';

const defaults = { backLabel: 'BACK', confirmLabel: 'CONFIRM' };

/** A reason, item condition, time slot or resolution. */
export interface SelectionOption {
  id: string | number;
  label: string;
  /** Sent to the order service. */
  value?: string;
  hideInApp?: boolean;
}

export interface SelectionSheetProps {
  visible: boolean;
  title: string;
  selectionOptions: SelectionOption[];
  selectedOption?: SelectionOption;
  setSelectedOption: (option: SelectionOption) => void;
  onClose: () => void;
}

/** Selects an option immediately. Both buttons only close the sheet. */
export const SelectionSheet = ({
  visible,
  title,
  selectionOptions,
  selectedOption,
  setSelectedOption,
  onClose,
}: SelectionSheetProps) => (
  <VelmoraBottomSheet
    visible={visible}
    header={title}
    headerInCenter
    hideCloseButton
    heigtPercentage={0.8}
    closeOnPressBack
    closeOnDragDown
    onCloseHandler={onClose}
  >
    <Seperator />
    <View accessibilityRole="radiogroup" accessibilityLabel={title}>
      {selectionOptions
        .filter(({ hideInApp }) => hideInApp !== true)
        .map((option) => (
          <RadioRow
            key={option.id}
            label={option.label}
            isSelected={option.id === selectedOption?.id}
            onPress={() => setSelectedOption(option)}
          />
        ))}
    </View>
    <Buttons />
  </VelmoraBottomSheet>
);

function Buttons() {
  const { backLabel, confirmLabel } = useTexts(SCREEN_NAME_MY_ACCOUNT, MY_ORDERS, defaults);
  const close = useCloseSheet();
  return (
    <View style={styles.buttons}>
      <TransparantButton buttonLabel={backLabel} onPress={close} extraStyle={styles.back} />
      <MainButton
        label={confirmLabel}
        onPress={close}
        backgroundColor={palette.black}
        style={styles.confirm}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12, paddingVertical: 12 },
  back: { height: 48, marginBottom: 0, paddingHorizontal: 24 },
  confirm: { flex: 1, height: 48 },
});
