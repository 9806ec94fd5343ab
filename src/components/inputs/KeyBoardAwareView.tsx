import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { device } from '#/platform/device';
import { KeyboardAwareScrollView } from '#/platform/keyboard';

/** A form that keeps the field being typed in above the keyboard. */
export function KeyBoardAwareView({ children }: { children?: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAwareScrollView
      bottomOffset={device.os === 'ios' ? 15 - bottom : 0}
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ flexGrow: 1 }}
    >
      {children}
    </KeyboardAwareScrollView>
  );
}
