import { type ComponentRef, createContext, type ReactNode, useContext, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';

import { KeyboardAwareScrollView } from '#/platform/keyboard';

const ScrollToFieldContext = createContext((_field: ViewInstance | null) => {});

/**
 * Scrolls to a form field. Only needed for controls other than text fields, which are scrolled to
 * automatically.
 */
export const useScrollToField = () => useContext(ScrollToFieldContext);

/** The space between the field and the keyboard, with room for an error message. */
const KEYBOARD_OFFSET = 40;

/** Keeps the focused field of a form above the keyboard. */
export function KeyBoardAwareView({ children }: { children?: ReactNode }) {
  const scrollView = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  const content = useRef<ViewInstance>(null);
  const scrollToField = (field: ViewInstance | null) => {
    if (!content.current) return;
    field?.measureLayout(content.current, (_x, y) => scrollView.current?.scrollTo({ y: y - 16 }));
  };
  return (
    <KeyboardAwareScrollView
      ref={scrollView}
      bottomOffset={KEYBOARD_OFFSET}
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ flexGrow: 1 }}
    >
      <View ref={content} style={{ flexGrow: 1 }}>
        <ScrollToFieldContext value={scrollToField}>{children}</ScrollToFieldContext>
      </View>
    </KeyboardAwareScrollView>
  );
}
