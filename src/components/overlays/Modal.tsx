import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { usePresence } from '#/platform/motion';
import { Overlay } from '#/platform/overlay';

import { useIsScreenFocused } from './useIsScreenFocused';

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
  onDismiss?: () => void;
  /** How long it takes to fade out, in milliseconds. */
  fadeOutDuration?: number;
  children?: ReactNode;
}

/** Fades in over the whole screen, and takes every touch while it is there. */
export function Modal({
  visible,
  label,
  onBack,
  onDismiss,
  fadeOutDuration = 180,
  children,
}: ModalProps) {
  const { present, progress } = usePresence(visible, visible ? 180 : fadeOutDuration, onDismiss);
  const isOnTop = useIsScreenFocused();
  if (!present) return null;
  return (
    <Overlay label={label} hidden={!isOnTop} onBack={() => (visible ? onBack?.() : false)}>
      <Animated.View style={[styles.fill, { opacity: progress }]}>{children}</Animated.View>
    </Overlay>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
