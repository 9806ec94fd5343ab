import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon, type IconName, palette, Touchable } from '#/components';

interface RoundButtonProps {
  icon: IconName;
  size?: number;
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Stands on the pictures and films. It answers a finger on the 44 points around it. */
export const RoundButton = ({ icon, size = 20, style, ...control }: RoundButtonProps) => (
  <Touchable {...control} style={[styles.reach, style]}>
    <View style={styles.face}>
      <Icon name={icon} size={size} color={palette.white} />
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  reach: { padding: 7, margin: -7 },
  face: { padding: 5, borderRadius: 20, backgroundColor: palette.transparent_black },
});
