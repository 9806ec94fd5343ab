import { StyleSheet, View } from 'react-native';

import { AnimatedView } from '#/platform/motion';

import { Icon } from '../icon/Icon';
import { palette } from '../theme/palette';

export const SuccessAnimation = ({ size = 110 }: { size?: number }) => (
  <View style={{ width: size, height: size }}>
    <AnimatedView from={{ scale: 0, opacity: 0 }} duration={320} style={StyleSheet.absoluteFill}>
      <View style={[styles.disc, { borderRadius: size / 2 }]} />
    </AnimatedView>
    <AnimatedView
      from={{ scale: 0.2, rotate: -40, opacity: 0 }}
      duration={260}
      delay={220}
      style={styles.tick}
    >
      <Icon name="check" size={size * 0.55} color={palette.white} weight={2.4} />
    </AnimatedView>
  </View>
);

const styles = StyleSheet.create({
  disc: { flex: 1, backgroundColor: palette.green_2 },
  tick: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
