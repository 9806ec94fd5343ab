import { StyleSheet, View } from 'react-native';

import { palette } from '../theme/palette';
import { Loader } from './Loader';

/** Lies over a part of the screen while that is busy. What is below can be seen, but not pressed. */
export const LoadingOverlay = () => (
  <View style={styles.veil}>
    <Loader />
  </View>
);

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    backgroundColor: palette.transparent_white_loader,
  },
});
