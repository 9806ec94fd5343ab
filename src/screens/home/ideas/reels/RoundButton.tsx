import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon, type IconName, palette, Touchable } from '#/components';

interface RoundButtonProps {
  icon: IconName;
  size?: number;
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An overlay button with a touch target of 44 points. */
export const RoundButton = ({ icon, size = 20, style, ...button }: RoundButtonProps) => (
  <Touchable {...button} style={[styles.touchTarget, style]}>
    <View style={styles.circle}>
      <Icon name={icon} size={size} color={palette.white} />
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  touchTarget: { padding: 7, margin: -7 },
  circle: { padding: 5, borderRadius: 20, backgroundColor: palette.transparent_black },
});
