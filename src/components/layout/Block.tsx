import type { ReactNode } from 'react';
import {
  Animated,
  type DimensionValue,
  StatusBar,
  type StyleProp,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { theme } from '../theme/theme';

/**
 * One number for all sides, or a list: [all], [vertical, horizontal], [top, horizontal, bottom] or
 * [top, right, bottom, left].
 */
type Edges = number | number[];

export interface BlockProps extends ViewProps {
  children?: ReactNode;
  /** A block fills the free space unless this is `false`. */
  flex?: number | false;
  row?: boolean;
  column?: boolean;
  /** Centres on the cross axis. */
  center?: boolean;
  /** Centres on the main axis. The next four props align to one end of it. */
  middle?: boolean;
  left?: boolean;
  right?: boolean;
  top?: boolean;
  bottom?: boolean;
  space?: 'between' | 'around' | 'evenly';
  selfcenter?: boolean;
  margin?: Edges;
  padding?: Edges;
  height?: DimensionValue;
  width?: DimensionValue;
  card?: boolean;
  shadow?: boolean;
  wrap?: boolean;
  radius?: number;
  /** A key of `namedColors`, or any colour. */
  color?: string;
  /** Mirrors the block, and replaces any `transform` in `style`. */
  isArabic?: boolean;
  /** Allows animated values in `style`. */
  animated?: boolean;
  /** Adds a coloured area for the status bar above the content. */
  safeAreaView?: boolean;
  safeAreaViewColor?: string;
  darkStatusBar?: boolean;
}

export function Block({
  flex,
  row,
  column,
  center,
  middle,
  left,
  right,
  top,
  bottom,
  space,
  selfcenter,
  margin,
  padding,
  height,
  width,
  card,
  shadow,
  wrap,
  radius,
  color,
  isArabic,
  animated,
  safeAreaView,
  safeAreaViewColor = theme.colors.accent,
  darkStatusBar,
  style,
  children,
  ...rest
}: BlockProps) {
  // Later styles take precedence.
  const styles: StyleProp<ViewStyle> = [
    flex !== false && { flex: flex || 1 },
    row && { flexDirection: 'row' },
    column && { flexDirection: 'column' },
    center && { alignItems: 'center' },
    middle && { justifyContent: 'center' },
    left && { justifyContent: 'flex-start' },
    right && { justifyContent: 'flex-end' },
    selfcenter && { alignSelf: 'center' },
    top && { justifyContent: 'flex-start' },
    bottom && { justifyContent: 'flex-end' },
    handleMargins(margin),
    height ? { height } : undefined,
    width ? { width } : undefined,
    handlePaddings(padding),
    card && { borderRadius: theme.sizes.radius },
    shadow && softShadow,
    space && { justifyContent: `space-${space}` },
    wrap && { flexWrap: 'wrap' },
    radius ? { borderRadius: radius } : undefined,
    color ? { backgroundColor: namedColors[color] ?? color } : undefined,
    style,
    isArabic && { transform: [{ scaleX: -1 }] },
  ];
  if (animated) {
    return (
      <Animated.View {...rest} style={styles}>
        {children}
      </Animated.View>
    );
  }
  return (
    <View {...rest} style={styles}>
      {safeAreaView && <StatusBarArea color={safeAreaViewColor} dark={darkStatusBar} />}
      {children}
    </View>
  );
}

function StatusBarArea(props: { color: string; dark?: boolean }) {
  const { top } = useSafeAreaInsets();
  return (
    <>
      <View style={{ height: top, backgroundColor: props.color }} />
      <StatusBar barStyle={props.dark ? 'dark-content' : 'light-content'} />
    </>
  );
}

function handleMargins(margin?: Edges): ViewStyle | undefined {
  const edges = parseEdges(margin);
  return (
    edges && {
      marginTop: edges.top,
      marginRight: edges.right,
      marginBottom: edges.bottom,
      marginLeft: edges.left,
    }
  );
}

function handlePaddings(padding?: Edges): ViewStyle | undefined {
  const edges = parseEdges(padding);
  return (
    edges && {
      paddingTop: edges.top,
      paddingRight: edges.right,
      paddingBottom: edges.bottom,
      paddingLeft: edges.left,
    }
  );
}

function parseEdges(edges: Edges = []) {
  const [top, right = top, bottom = top, left = right] = [edges].flat();
  return top === undefined ? undefined : { top, right, bottom, left };
}

const softShadow: ViewStyle = {
  elevation: 4,
  shadowColor: '#222222',
  shadowOffset: { width: 0, height: 0 },
  shadowOpacity: 0.08,
  shadowRadius: 1,
};

const { accent, black, gray, gray2, primary, secondary, tertiary, white } = theme.colors;
const namedColors: Record<string, string | undefined> = {
  accent,
  black,
  gray,
  gray2,
  primary,
  secondary,
  tertiary,
  white,
};
