import { useRef, useState } from 'react';
import { Pressable, StyleSheet, type TextInput, View, type ViewStyle } from 'react-native';

import { useFrameSize } from '#/platform/frame';
import { AnimatedView } from '#/platform/motion';

import { useCommonStrings } from '../text/useCommonStrings';
import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { ltrFlexDirection } from './alignment';
import { applyCodeInput, placeCursor } from './codeEntry';
import { BaseTextInput } from './BaseTextInput';

interface CodeFieldProps {
  value?: string;
  errorMessage?: string;
  /** Called with the whole code at every change. */
  onChangeText?: (code: string) => void;
  cellCount?: number;
  autoFocus?: boolean;
  /** Called by the key of the keyboard that goes on. */
  onSubmit?: () => void;
}

/** A one-time code, its cells as wide as a sixth of the screen however many they are. */
export function MyCodeField(props: CodeFieldProps) {
  const { width } = useFrameSize();
  return <CodeCells {...props} cellWidth={(width - 80) / 6} row={styles.spread} />;
}

/** A one-time code whose cells share the width. */
export function MyCodeFieldV2({ cellCount = 5, ...props }: CodeFieldProps) {
  const { width } = useFrameSize();
  return (
    <CodeCells
      {...props}
      cellCount={cellCount}
      cellWidth={(width - 80) / cellCount}
      row={styles.centred}
    />
  );
}

interface CodeCellsProps extends CodeFieldProps {
  cellWidth: number;
  row: ViewStyle;
}

/** Cells that show what one hidden field holds, so that the phone can fill in the whole code. */
function CodeCells(props: CodeCellsProps) {
  const { value = '', onChangeText, cellCount = 5, autoFocus, onSubmit, cellWidth, row } = props;
  const input = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  const [cursor, setCursor] = useState(placeCursor(value, value.length));
  const words = useCommonStrings();

  const change = (text: string) => {
    const entry = applyCodeInput({ code: value, cursor }, text, cellCount);
    setCursor(entry.cursor);
    onChangeText?.(entry.code);
    if (entry.code.length === cellCount) input.current?.blur();
  };
  const focusCell = (cell: number) => {
    setCursor(placeCursor(value, cell));
    input.current?.focus();
  };
  return (
    <View style={styles.root}>
      <BaseTextInput
        ref={input}
        value={value}
        onChangeText={change}
        selection={focused ? cursor : undefined}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        accessibilityLabel={words.code}
        errorMessage={props.errorMessage}
        autoFocus={autoFocus}
        onSubmitEditing={onSubmit}
        caretHidden
        selectionColor="transparent"
        style={styles.hidden}
      />
      <View style={[styles.row, row]}>
        {Array.from({ length: cellCount }, (_, cell) => {
          const current = focused && cell === Math.min(cursor.start, cellCount - 1);
          return (
            <Pressable
              key={cell}
              accessible={false}
              tabIndex={-1}
              onPress={() => focusCell(cell)}
              style={[styles.cell, { width: cellWidth }, current && styles.currentCell]}
            >
              <VelmoraText variant="T20" bold center>
                {value[cell] ?? (current && <Cursor />)}
              </VelmoraText>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const Cursor = () => (
  <AnimatedView from={{ opacity: 1 }} to={{ opacity: 0 }} duration={500} repeat="thereAndBack">
    <View style={styles.cursor} />
  </AnimatedView>
);

const styles = StyleSheet.create({
  root: { marginTop: 20, marginBottom: 10 },
  /** Under the cells. Screen readers pass over a field that is transparent as a whole. */
  hidden: { position: 'absolute', width: '100%', height: 50, color: 'transparent' },
  row: { flexDirection: ltrFlexDirection },
  spread: { justifyContent: 'space-between' },
  centred: { justifyContent: 'center', gap: 15 },
  cell: {
    flexShrink: 1,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: palette.grey_10,
  },
  currentCell: { borderWidth: 1, borderColor: palette.grey_8 },
  cursor: { width: 2, height: 22, backgroundColor: palette.black },
});
