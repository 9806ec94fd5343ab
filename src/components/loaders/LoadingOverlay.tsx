import { StyleSheet, View } from 'react-native';

import { palette } from '../theme/palette';
import { Loader } from './Loader';

/** Covers part of a screen while it is busy. The content stays visible but can’t be pressed. */
export const LoadingOverlay = () => (
  <View style={styles.overlay}>
    <Loader />
  </View>
);

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    backgroundColor: palette.transparent_white_loader,
  },
});
