import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { palette } from '../theme/palette';
import { Modal, type ModalProps } from './Modal';

interface PopupProps extends ModalProps {
  /** The look of the card. */
  style?: StyleProp<ViewStyle>;
  /** Stands on the upper edge of the card. */
  crown?: ModalProps['children'];
}

/** A card in the middle of the darkened screen. */
export const Popup = ({ style, crown, children, ...modal }: PopupProps) => (
  <Modal {...modal}>
    <View style={styles.backdrop}>
      {crown}
      <View style={[styles.card, style]}>{children}</View>
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.transparent_black,
  },
  card: { alignItems: 'center', backgroundColor: palette.white },
});
