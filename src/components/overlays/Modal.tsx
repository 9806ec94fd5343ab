import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { usePresence } from '#/platform/motion';
import { Overlay } from '#/platform/overlay';

import { useIsOnTop } from './useIsOnTop';

export interface ModalProps {
  visible: boolean;
  /** What screen readers call it. */
  label: string;
  /**
   * Called by the back button of a phone, and by Escape on a keyboard. Gives `false` where the press is
   * to leave the whole page.
   */
  onBack?: () => void | false;
  /** Called when it has faded out. */
  onGone?: () => void;
  /** How long it takes to fade out, in milliseconds. */
  leavesIn?: number;
  children?: ReactNode;
}

/** Fades in over the whole screen, and takes every touch while it is there. */
export function Modal({ visible, label, onBack, onGone, leavesIn = 180, children }: ModalProps) {
  const { present, shown } = usePresence(visible, visible ? 180 : leavesIn, onGone);
  const isOnTop = useIsOnTop();
  if (!present) return null;
  return (
    <Overlay label={label} hidden={!isOnTop} onBack={() => (visible ? onBack?.() : false)}>
      <Animated.View style={[styles.fill, { opacity: shown }]}>{children}</Animated.View>
    </Overlay>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
