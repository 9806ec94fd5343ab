import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, type TextInstance, View, type ViewInstance } from 'react-native';

import {
  ErrorTextMesage,
  Icon,
  type IconName,
  palette,
  Touchable,
  useScrollToField,
  VelmoraText,
} from '#/components';
import { labelFor, formatList } from '#/core/format';
import { focusOn } from '#/platform/focus';

import { SelectionSheet, type SelectionSheetProps } from './SelectionSheet';

interface SheetSelectionButtonProps extends Omit<SelectionSheetProps, 'visible' | 'onClose'> {
  label: string;
  /** Shown after the label. */
  icon?: IconName;
  placeHolder: string;
  /** Read by screen readers to distinguish fields with the same label, such as the item’s name. */
  accessibilityContext?: string;
  errorMessage?: string;
  ref?: Ref<{ focus: () => void }>;
}

/** A field that opens a selection sheet. */
export function SheetSelectionButton(props: SheetSelectionButtonProps) {
  const { label, icon, placeHolder, accessibilityContext, errorMessage, ref, ...sheet } = props;
  const [isOpen, setOpen] = useState(false);
  const field = useRef<ViewInstance>(null);
  const labelText = useRef<TextInstance>(null);
  const scrollToField = useScrollToField();
  const handleFocus = () => {
    scrollToField(field.current);
    focusOn(field, labelText);
  };
  useImperativeHandle(ref, () => ({ focus: handleFocus }));
  const selectedLabel = sheet.selectedOption?.label;
  const value = selectedLabel ?? placeHolder;
  return (
    <View ref={field} style={styles.field}>
      <View style={styles.label}>
        <VelmoraText ref={labelText} variant="T13" mediumText>
          {`${label}*`}
        </VelmoraText>
        {icon && <Icon name={icon} size={14} />}
      </View>
      <Touchable
        label={formatList([
          labelFor(label, value === label ? '' : value),
          accessibilityContext,
          errorMessage,
        ])}
        onPress={() => setOpen(true)}
        style={styles.box}
      >
        <VelmoraText variant="T14" flex color={selectedLabel ? palette.black : '#6F6F6F'}>
          {value}
        </VelmoraText>
        <Icon name="chevronDown" size={18} />
      </Touchable>
      {errorMessage ? <ErrorTextMesage errorMessage={errorMessage} /> : null}
      <SelectionSheet {...sheet} visible={isOpen} onClose={() => setOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 8 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  box: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: palette.grey_10,
  },
});
