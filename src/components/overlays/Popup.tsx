import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { KeyboardAvoidingView } from '#/platform/keyboard';

import { palette } from '../theme/palette';
import { Modal, type ModalProps } from './Modal';

interface PopupProps extends ModalProps {
  style?: StyleProp<ViewStyle>;
  /** Shown at the top edge of the card. */
  topDecoration?: ModalProps['children'];
  onBackdropPress?: () => void;
  backdropColor?: string;
}

export const Popup = ({
  style,
  topDecoration,
  onBackdropPress,
  backdropColor = palette.transparent_black,
  children,
  ...modal
}: PopupProps) => (
  <Modal {...modal}>
    <KeyboardAvoidingView
      behavior="padding"
      style={[styles.screen, { backgroundColor: backdropColor }]}
    >
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={onBackdropPress}
        style={StyleSheet.absoluteFill}
      />
      {topDecoration}
      <View style={[styles.card, style]}>{children}</View>
    </KeyboardAvoidingView>
  </Modal>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { alignItems: 'center', backgroundColor: palette.white },
});
