import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';
import { BackButton } from './BackButton';
import { ScreenTitle } from './ScreenTitle';

interface VelmoraHeaderProps {
  /** Shows a centred title on white instead of a row with the children. */
  type?: 'profile_header';
  showBackButton?: boolean;
  /** Goes back to the previous screen by default. */
  onBack?: () => void;
  extraStyle?: StyleProp<ViewStyle>;

  header?: string;
  description?: string;

  children?: ReactNode;
  bg?: string;
  extraWrapperStyle?: StyleProp<ViewStyle>;
}

export const VelmoraHeader = (props: VelmoraHeaderProps) =>
  props.type === 'profile_header' ? <TitleHeader {...props} /> : <RowHeader {...props} />;

function RowHeader({
  showBackButton,
  onBack,
  children,
  bg = '#F6F6F8',
  ...props
}: VelmoraHeaderProps) {
  return (
    <View style={[styles.row, { backgroundColor: bg }, props.extraStyle]}>
      {showBackButton && <BackButton onPress={onBack} style={styles.rowBack} />}
      <View style={[styles.wrapper, props.extraWrapperStyle]}>{children}</View>
    </View>
  );
}

function TitleHeader({
  showBackButton,
  onBack,
  header,
  description,
  extraStyle,
}: VelmoraHeaderProps) {
  return (
    <View style={[styles.title, !!description && styles.twoLines, extraStyle, styles.white]}>
      {header || description ? (
        <View style={styles.titles}>
          {header ? (
            <ScreenTitle variant="T17" bold center marginBottom={5}>
              {header}
            </ScreenTitle>
          ) : null}
          {description ? (
            <VelmoraText variant="T12" center marginBottom={5}>
              {description}
            </VelmoraText>
          ) : null}
        </View>
      ) : null}
      {showBackButton && <BackButton onPress={onBack} style={styles.titleBack} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10, paddingVertical: 5 },
  rowBack: { margin: 0, padding: 10 },
  wrapper: { flex: 1, marginHorizontal: 3 },
  title: { minHeight: 44, justifyContent: 'center' },
  // Keeps the title clear of the status bar.
  twoLines: { paddingTop: 8 },
  white: { backgroundColor: palette.white },
  titles: { alignItems: 'center', marginHorizontal: 43 },
  titleBack: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    justifyContent: 'center',
    margin: 0,
    paddingVertical: 0,
    paddingHorizontal: 12,
  },
});
