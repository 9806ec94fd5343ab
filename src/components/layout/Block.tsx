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
  /** A block fills the free space of its parent; `false` leaves it at the size of its content. */
  flex?: number | false;
  row?: boolean;
  column?: boolean;
  /** Centres across the direction of the content. */
  center?: boolean;
  /** Centres along the direction of the content; the next four place it at one of the ends. */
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
  /** A name of the table below, or any colour. */
  color?: string;
  /** Mirrors the block, in place of any `transform` in `style`. */
  isArabic?: boolean;
  /** Takes animated values in `style`. */
  animated?: boolean;
  /** Colours the area of the status bar, above the content. */
  safeAreaView?: boolean;
  safeAreaViewColor?: string;
  statusBarColor?: string;
  darkStatusBar?: boolean;
}

/** The layout box: a view whose layout is said in a few short words. */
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
  statusBarColor = theme.colors.accent,
  darkStatusBar,
  style,
  children,
  ...rest
}: BlockProps) {
  // Later entries win.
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
      {safeAreaView && (
        <StatusBarArea color={safeAreaViewColor} barColor={statusBarColor} dark={darkStatusBar} />
      )}
      {children}
    </View>
  );
}

function StatusBarArea(props: { color: string; barColor: string; dark?: boolean }) {
  const { top } = useSafeAreaInsets();
  return (
    <>
      <View style={{ height: top, backgroundColor: props.color }} />
      <StatusBar
        backgroundColor={props.barColor}
        barStyle={props.dark ? 'dark-content' : 'light-content'}
      />
    </>
  );
}

function handleMargins(margin?: Edges): ViewStyle | undefined {
  const edges = readEdges(margin);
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
  const edges = readEdges(padding);
  return (
    edges && {
      paddingTop: edges.top,
      paddingRight: edges.right,
      paddingBottom: edges.bottom,
      paddingLeft: edges.left,
    }
  );
}

function readEdges(edges: Edges = []) {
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
