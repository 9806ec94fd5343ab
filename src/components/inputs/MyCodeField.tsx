import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  Pressable,
  StyleSheet,
  type TextInputInstance,
  type TextInputKeyPressEvent,
  View,
  type ViewStyle,
} from 'react-native';

import { TRANSITION_MS } from '#/platform/focus/types';
import { useFrameSize } from '#/platform/frame';
import { openKeyboard } from '#/platform/keyboard';
import { AnimatedView, screenReaderEnabled } from '#/platform/motion';

import { useCommonStrings } from '../text/useCommonStrings';
import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { ltrFlexDirection } from './alignment';
import { applyCodeInput, getCursorAt, limitCursor } from './codeEntry';
import { BaseTextInput } from './BaseTextInput';

interface CodeFieldProps {
  ref?: Ref<{ focus: () => void }>;
  value?: string;
  errorMessage?: string;
  /** Called with the full code on every change. */
  onChangeText?: (code: string) => void;
  cellCount?: number;
  autoFocus?: boolean;
  /** Called by the keyboard’s submit key. */
  onSubmit?: () => void;
}

/** A one-time code. Each cell takes a sixth of the width, whatever the number of cells. */
export function MyCodeField(props: CodeFieldProps) {
  const { width } = useFrameSize();
  return <CodeCells {...props} cellWidth={(width - 80) / 6} row={styles.spread} />;
}

/** A one-time code whose cells fill the width. */
export function MyCodeFieldV2({ cellCount = 5, ...props }: CodeFieldProps) {
  const { width } = useFrameSize();
  return (
    <CodeCells
      {...props}
      cellCount={cellCount}
      cellWidth={(width - 80) / cellCount}
      row={styles.centered}
    />
  );
}

interface CodeCellsProps extends CodeFieldProps {
  cellWidth: number;
  row: ViewStyle;
}

/** Displays a single hidden field as cells, so the phone can autofill the whole code. */
function CodeCells(props: CodeCellsProps) {
  const { value = '', onChangeText, cellCount = 5, autoFocus, onSubmit, cellWidth, row } = props;
  const input = useRef<TextInputInstance>(null);
  useImperativeHandle(props.ref, () => ({ focus: () => openKeyboard(input.current) }));
  const [focused, setFocused] = useState(false);
  const [lastCursor, setCursor] = useState(getCursorAt(value, value.length));
  const cursor = limitCursor({ code: value, cursor: lastCursor });
  const strings = useCommonStrings();
  const hasScreenReader = screenReaderEnabled.useValue();

  // Android only opens the keyboard once the dialog that contains the field is open.
  useEffect(() => {
    if (!autoFocus) return;
    const timer = setTimeout(() => {
      if (input.current?.isFocused()) openKeyboard(input.current);
    }, TRANSITION_MS);
    return () => clearTimeout(timer);
  }, [autoFocus]);

  const handleChange = (text: string) => {
    const entry = applyCodeInput({ code: value, cursor }, text, cellCount);
    setCursor(entry.cursor);
    onChangeText?.(entry.code);
    if (entry.code.length === cellCount) input.current?.blur();
  };
  const handleKeyPress = (event: TextInputKeyPressEvent) => {
    const distance = cursorKeys[event.nativeEvent.key];
    if (!distance) return;
    event.preventDefault();
    setCursor(getCursorAt(value, Math.max(0, cursor.start + distance)));
  };
  const focusCell = (cell: number) => {
    setCursor(getCursorAt(value, cell));
    openKeyboard(input.current);
  };
  return (
    <View style={styles.root}>
      <BaseTextInput
        ref={input}
        value={value}
        onChangeText={handleChange}
        onKeyPress={handleKeyPress}
        selection={focused ? cursor : undefined}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        accessibilityLabel={strings.code}
        errorMessage={props.errorMessage}
        autoFocus={autoFocus}
        onSubmitEditing={onSubmit}
        caretHidden
        selectionColor="transparent"
        style={styles.hidden}
      />
      {/* VoiceOver taps the middle of the field, which would select a digit or miss all cells. */}
      <View aria-hidden style={[styles.row, row, hasScreenReader && styles.untouchable]}>
        {Array.from({ length: cellCount }, (_, cell) => {
          const isCurrent = focused && cell === Math.min(cursor.start, value.length, cellCount - 1);
          return (
            <Pressable
              key={cell}
              accessible={false}
              tabIndex={-1}
              onPress={() => focusCell(cell)}
              style={[styles.cell, { width: cellWidth }, isCurrent && styles.currentCell]}
            >
              <VelmoraText variant="T20" bold center>
                {value[cell] ?? (isCurrent && <Cursor />)}
              </VelmoraText>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

/** The selection is controlled, so the browser can’t move the cursor itself. */
const cursorKeys: Record<string, number> = {
  ArrowLeft: -1,
  ArrowRight: 1,
  Home: -Infinity,
  End: Infinity,
};

const Cursor = () => (
  <AnimatedView from={{ opacity: 1 }} to={{ opacity: 0 }} duration={500} repeat="thereAndBack">
    <View style={styles.cursor} />
  </AnimatedView>
);

const styles = StyleSheet.create({
  root: { marginTop: 20, marginBottom: 10 },
  /**
   * Below the cells. Only its text is transparent, because screen readers skip invisible fields.
   */
  hidden: { position: 'absolute', width: '100%', height: 50, color: 'transparent' },
  row: { flexDirection: ltrFlexDirection },
  untouchable: { pointerEvents: 'none' },
  spread: { justifyContent: 'space-between' },
  centered: { justifyContent: 'center', gap: 15 },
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
