import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ErrorTextMesage, Icon, palette, Touchable, VelmoraText } from '#/components';
import { labelFor } from '#/core/format';

interface RequestTypeSelectProps {
  options: string[];
  selected: string;
  placeholder: string;
  errorMessage?: string;
  onSelect: (option: string) => void;
}

/** An inline dropdown. */
export function RequestTypeSelect(props: RequestTypeSelectProps) {
  const { options, placeholder, errorMessage, onSelect } = props;
  const selected = options.find((option) => option === props.selected);
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <Touchable
        label={labelFor(placeholder, selected)}
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setOpen(!isOpen)}
        style={[styles.box, !!errorMessage && styles.invalid]}
      >
        <VelmoraText variant="T14" flex color={selected ? palette.black : palette.grey_8}>
          {selected ?? placeholder}
        </VelmoraText>
        <View style={isOpen && styles.rotated}>
          <Icon name="chevronDown" size={18} />
        </View>
      </Touchable>
      {isOpen && (
        <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.list}>
          <View accessibilityRole="radiogroup" accessibilityLabel={placeholder}>
            {options.map((option) => (
              <Touchable
                key={option}
                label={option}
                accessibilityRole="radio"
                accessibilityState={{ checked: option === selected }}
                onPress={() => {
                  onSelect(option);
                  setOpen(false);
                }}
                style={[styles.option, option === selected && styles.selected]}
              >
                <VelmoraText variant="T14">{option}</VelmoraText>
              </Touchable>
            ))}
          </View>
        </ScrollView>
      )}
      {errorMessage ? <ErrorTextMesage errorMessage={errorMessage} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.grey_9,
  },
  invalid: { borderColor: palette.error },
  rotated: { transform: [{ rotate: '180deg' }] },
  list: { height: 150, borderWidth: 1, borderTopWidth: 0, borderColor: palette.grey_9 },
  option: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 10 },
  selected: { backgroundColor: palette.grey_10 },
});
