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

/** A field that unfolds a short list. */
export function RequestTypeSelect(props: RequestTypeSelectProps) {
  const { options, placeholder, errorMessage, onSelect } = props;
  const chosen = options.find((option) => option === props.selected);
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <Touchable
        label={labelFor(placeholder, chosen)}
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setOpen(!isOpen)}
        style={[styles.box, !!errorMessage && styles.wrong]}
      >
        <VelmoraText variant="T14" flex color={chosen ? palette.black : palette.grey_8}>
          {chosen ?? placeholder}
        </VelmoraText>
        <View style={isOpen && styles.turned}>
          <Icon name="chevronDown" size={18} />
        </View>
      </Touchable>
      {isOpen && (
        <ScrollView
          accessibilityRole="radiogroup"
          accessibilityLabel={placeholder}
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          style={styles.list}
        >
          {options.map((option) => (
            <Touchable
              key={option}
              label={option}
              accessibilityRole="radio"
              accessibilityState={{ checked: option === chosen }}
              onPress={() => {
                onSelect(option);
                setOpen(false);
              }}
              style={[styles.option, option === chosen && styles.chosen]}
            >
              <VelmoraText variant="T14">{option}</VelmoraText>
            </Touchable>
          ))}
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
  wrong: { borderColor: palette.error },
  turned: { transform: [{ rotate: '180deg' }] },
  list: { height: 150, borderWidth: 1, borderTopWidth: 0, borderColor: palette.grey_9 },
  option: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 10 },
  chosen: { backgroundColor: palette.grey_10 },
});
