import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { usePresence } from '#/platform/motion';
import { Overlay } from '#/platform/overlay';

import { useIsScreenFocused } from './useIsScreenFocused';

export interface ModalProps {
  visible: boolean;
  /** The name for screen readers. */
  label: string;
  /**
   * Called by the phone’s back button and the Escape key. Return `false` to let the press leave
   * the screen.
   */
  onBack?: () => void | false;
  /** Called after the modal has faded out. */
  onDismiss?: () => void;
  /** In milliseconds. */
  fadeOutDuration?: number;
  children?: ReactNode;
}

/** Covers the whole screen and blocks touches on the content below. */
export function Modal({
  visible,
  label,
  onBack,
  onDismiss,
  fadeOutDuration = 180,
  children,
}: ModalProps) {
  const isCovered = !useIsScreenFocused();
  const duration = visible ? 180 : fadeOutDuration;
  const { present, progress } = usePresence(visible, duration, onDismiss, isCovered);
  if (!present) return null;
  return (
    <Overlay label={label} hidden={isCovered} onBack={() => (visible ? onBack?.() : false)}>
      <Animated.View style={[styles.fill, { opacity: progress }]}>{children}</Animated.View>
    </Overlay>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
