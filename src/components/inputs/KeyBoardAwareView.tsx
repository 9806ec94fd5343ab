import { type ComponentRef, createContext, type ReactNode, useContext, useRef } from 'react';
import { View } from 'react-native';

import { KeyboardAwareScrollView } from '#/platform/keyboard';

const Showing = createContext((_field: View | null) => {});

/** Scrolls to a field of the form that is not typed in: phones do that for text fields alone. */
export const useScrollToField = () => useContext(Showing);

/** Between the field and the keyboard: the message of the field may stand there. */
const ROOM = 40;

/** A form that keeps the field being typed in above the keyboard. */
export function KeyBoardAwareView({ children }: { children?: ReactNode }) {
  const list = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  const content = useRef<View>(null);
  const show = (field: View | null) => {
    if (!content.current) return;
    field?.measureLayout(content.current, (_x, y) => list.current?.scrollTo({ y: y - 16 }));
  };
  return (
    <KeyboardAwareScrollView
      ref={list}
      bottomOffset={ROOM}
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ flexGrow: 1 }}
    >
      <View ref={content} style={{ flexGrow: 1 }}>
        <Showing value={show}>{children}</Showing>
      </View>
    </KeyboardAwareScrollView>
  );
}
