import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Modal } from '../overlays/Modal';
import { useCommonStrings } from '../text/useCommonStrings';
import { palette } from '../theme/palette';
import { Loader } from './Loader';

interface LoaderModalProps {
  visible?: boolean;
  /** Without a loader it only keeps the screen from being touched. */
  showLoader?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Blocks the screen while a request runs, and no moment longer. Its owner takes it away. */
export const LoaderModal = ({ visible = false, showLoader = false, style }: LoaderModalProps) => (
  <Modal visible={visible} label={useCommonStrings().loading} fadeOutDuration={0}>
    <View style={[styles.veil, style]}>{showLoader && <Loader />}</View>
  </Modal>
);

const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: palette.transparent_white },
});
