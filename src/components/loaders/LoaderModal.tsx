import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Modal } from '../overlays/Modal';
import { useCommonStrings } from '../text/useCommonStrings';
import { palette } from '../theme/palette';
import { Loader } from './Loader';

interface LoaderModalProps {
  visible?: boolean;
  /** Without the loader, the modal only blocks touches. */
  showLoader?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Blocks the screen during a request. Disappears immediately, without fading out. */
export const LoaderModal = ({ visible = false, showLoader = false, style }: LoaderModalProps) => (
  <Modal visible={visible} label={useCommonStrings().loading} fadeOutDuration={0}>
    <View style={[styles.backdrop, style]}>{showLoader && <Loader />}</View>
  </Modal>
);

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: palette.transparent_white },
});
