import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { HeaderShownContext } from '@react-navigation/elements';
import { type ReactNode, use, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SkipLink } from '#/platform/keyboard';

import { useCommonStrings } from '../text/useCommonStrings';
import { palette } from '../theme/palette';

interface ScreenProps {
  children: ReactNode;
  /** Fixed above the content. */
  header?: ReactNode;
  /** Fixed below the content. */
  footer?: ReactNode;
  /** The background behind the status bar, if it differs from the screen’s. */
  headerColor?: string;
  /** The content extends behind the status bar and handles the inset itself. */
  isUnderStatusBar?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A full screen with safe area insets. */
export function Screen(props: ScreenProps) {
  const { children, header, footer, headerColor, isUnderStatusBar, style } = props;
  const { top, bottom } = useSafeAreaInsets();
  // The navigator’s header and tab bar already include the insets.
  const hasHeader = use(HeaderShownContext);
  const hasTabBar = use(BottomTabBarHeightContext) !== undefined;
  const content = useRef<ViewInstance>(null);
  const { skipToFooter } = useCommonStrings();
  const paddingTop = hasHeader || isUnderStatusBar ? 0 : top;
  return (
    <View style={[styles.screen, { paddingBottom: hasTabBar ? 0 : bottom }, style]}>
      {(footer || hasTabBar) && <SkipLink label={skipToFooter} content={content} />}
      <View style={[styles.header, { paddingTop, backgroundColor: headerColor }]}>{header}</View>
      <View ref={content} style={styles.body}>
        {children}
      </View>
      {footer}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.white },
  // Draws the header’s shadow over the body.
  header: { zIndex: 1 },
  body: { flex: 1 },
});
