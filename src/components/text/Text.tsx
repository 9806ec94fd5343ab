import {
  type StyleProp,
  StyleSheet,
  Text as PlainText,
  type TextProps,
  type TextStyle,
} from 'react-native';

import { theme } from '../theme/theme';
import { leftText, rightText } from './alignment';
import { fontStack } from './fontStack';
import { wrapTexts } from './wrapTexts';

const { colors, font, fonts, sizes } = theme;

/** If several flags are set, the last one in the list applies. */
const sizeFlags = [
  'h1',
  'h2',
  'h3',
  'title',
  'header',
  'body',
  'heading',
  'caption',
  'small',
] as const;
const colorFlags = [
  'accent',
  'primary',
  'secondary',
  'tertiary',
  'black',
  'white',
  'gray',
  'lightGrey',
  'gray2',
  'warmblack',
  'headingLight',
  'coolblack',
  'pureblack',
] as const;

type ColorName = (typeof colorFlags)[number];
type Flags = Partial<Record<(typeof sizeFlags)[number] | ColorName, boolean>>;

interface LegacyTextProps extends TextProps, Flags {
  size?: number;
  weight?: TextStyle['fontWeight'];
  /** Line height. */
  height?: number;
  /** Letter spacing. */
  spacing?: number;
  transform?: TextStyle['textTransform'];
  align?: TextStyle['textAlign'];
  family?: string;
  sfdisplay?: boolean;
  sftext?: boolean;
  light?: boolean;
  center?: boolean;
  right?: boolean;
  color?: string;
  isArabic?: boolean;
}

/**
 * Legacy text that scales with the window. It always uses the English fonts: set an Arabic font in
 * `style`, or use `VelmoraText`.
 */
export function Text(props: LegacyTextProps) {
  const { size, weight, height, spacing, transform, align, family } = props;
  const { sfdisplay, sftext, light, center, right, color, isArabic, style, ...rest } = props;
  const sizeFlag = sizeFlags.findLast((name) => props[name]);
  const colorFlag = colorFlags.findLast((name) => props[name]);

  const resolvedStyle = StyleSheet.flatten<StyleProp<TextStyle>>([
    { fontSize: sizes.font, color: colors.black },
    sizeFlag && fonts[sizeFlag],
    omitUndefined({
      fontSize: size,
      textTransform: transform,
      textAlign: align,
      lineHeight: height,
      letterSpacing: spacing,
      fontWeight: weight,
    }),
    {
      fontFamily: fontStack(
        sfdisplay ? font.sf_display_medium : sftext ? font.sf_text_medium : font.roboto_medium,
      ),
    },
    family ? { fontFamily: family } : undefined,
    light && { fontFamily: fontStack(font.roboto_light) },
    center && { textAlign: 'center' as const },
    right && rightText,
    color ? { color: resolveColor(color) } : undefined,
    colorFlag && { color: colors[colorFlag] },
    style,
    isArabic && [rightText, { transform: [{ scaleX: -1 }] }],
  ])!;
  return (
    <PlainText {...rest} style={[leftText, resolvedStyle, scaleText(resolvedStyle)]}>
      {wrapTexts(rest.children)}
    </PlainText>
  );
}

const resolveColor = (color: string) =>
  colorFlags.includes(color as ColorName) ? colors[color as ColorName] : color;

/** Sizes are designed for a window 375 points wide. */
const scale = Math.min(theme.deviceWidth, theme.deviceHeight) / 375;

export function scaleText({ fontSize, lineHeight }: TextStyle, factor = scale) {
  return {
    fontSize: Math.round((fontSize ?? sizes.font) * factor),
    lineHeight: Math.round((lineHeight ?? (fontSize ?? sizes.font) * 1.2) * factor),
  };
}

const omitUndefined = (style: TextStyle) =>
  Object.fromEntries(Object.entries(style).filter(([, value]) => value !== undefined)) as TextStyle;
