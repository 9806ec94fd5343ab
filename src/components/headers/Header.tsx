import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { BackButton } from './BackButton';
import { ScreenTitle } from './ScreenTitle';

interface HeaderProps {
  label: string;
  subLabel?: string;
  labelStyle?: StyleProp<TextStyle>;
  extraStyle?: StyleProp<ViewStyle>;
}

export const Header = ({ label, subLabel, labelStyle, extraStyle }: HeaderProps) => (
  <View style={[styles.bar, extraStyle]}>
    <ScreenTitle variant="T16" mediumText center style={labelStyle}>
      {label}
    </ScreenTitle>
    {subLabel ? <VelmoraText variant="T12">{subLabel}</VelmoraText> : null}
    <View style={styles.back}>
      <BackButton />
    </View>
  </View>
);

const styles = StyleSheet.create({
  // Keeps long titles clear of the back button.
  bar: { minHeight: 66, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 60 },
  back: { position: 'absolute', top: 0, bottom: 0, start: 22, justifyContent: 'center' },
});
