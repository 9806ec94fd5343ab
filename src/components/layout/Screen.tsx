import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { HeaderShownContext } from '@react-navigation/elements';
import { type ReactNode, use, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SkipLink } from '#/platform/keyboard';

import { useCommonStrings } from '../text/useCommonStrings';
import { palette } from '../theme/palette';

interface ScreenProps {
  children: ReactNode;
  /** Stays above what scrolls. */
  header?: ReactNode;
  /** Stays below what scrolls. */
  footer?: ReactNode;
  /** The ground under the status bar, where the header has another than the screen. */
  headerColor?: string;
  /** The content begins at the phone's upper edge and minds the status bar itself. */
  isUnderStatusBar?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A whole screen, clear of the phone's status bar, home indicator and buttons. */
export function Screen(props: ScreenProps) {
  const { children, header, footer, headerColor, isUnderStatusBar, style } = props;
  const { top, bottom } = useSafeAreaInsets();
  // Where the navigator draws a header or the bar of the tabs, those keep clear of the edges.
  const hasBarAbove = use(HeaderShownContext);
  const hasBarBelow = use(BottomTabBarHeightContext) !== undefined;
  const content = useRef<View>(null);
  const { skipToFooter } = useCommonStrings();
  const paddingTop = hasBarAbove || isUnderStatusBar ? 0 : top;
  return (
    <View style={[styles.screen, { paddingBottom: hasBarBelow ? 0 : bottom }, style]}>
      {(footer || hasBarBelow) && <SkipLink label={skipToFooter} content={content} />}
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
  // Its shadow falls on the body.
  header: { zIndex: 1 },
  body: { flex: 1 },
});
