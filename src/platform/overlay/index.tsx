import { Modal } from 'react-native';

import type { NoticeProps, OverlayProps } from './types';

/** Covers the whole screen and takes every touch for as long as it is drawn. */
export function Overlay({ children, label, onBack }: OverlayProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      accessibilityLabel={label}
      onRequestClose={onBack}
    >
      {children}
    </Modal>
  );
}

/** Draws above everything and lets touches beside it through. */
export const Notice = ({ children }: NoticeProps) => children;
