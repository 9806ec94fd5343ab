import { Children, type ReactNode, type Ref } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

import { palette } from '../theme/palette';
import { leftText, rightText } from './alignment';
import { semiBoldText, useFonts } from './useFonts';
import { useLanguage } from './useLanguage';
import { fontSizes, lineHeights, type TextVariant, TextVariants } from './variants';

const spacings = [
  'marginTop',
  'marginBottom',
  'marginLeft',
  'marginRight',
  'marginStart',
  'marginEnd',
  'paddingStart',
  'paddingEnd',
  'paddingTop',
  'paddingBottom',
  'paddingVertical',
] as const;

type Spacing = Partial<Record<(typeof spacings)[number], number>>;

export interface VelmoraTextProps extends TextProps, Spacing {
  ref?: Ref<Text>;
  variant?: TextVariant;
  lineHeight?: keyof typeof lineHeights;
  color?: string;
  bold?: boolean;
  light?: boolean;
  mediumText?: boolean;
  semiBold?: boolean;
  /** The weight that a text has anyway, said for the reader. */
  regular?: boolean;
  left?: boolean;
  center?: boolean;
  right?: boolean;
  italic?: boolean;
  underline?: boolean;
  strike?: boolean;
  flex?: boolean;
  /** Stands in the middle of its container, whatever the container does with the others. */
  alignSelf?: boolean;
}

/** The text of every screen. Its size is the designer's: the system's text size does not scale it. */
export function VelmoraText({
  variant = TextVariants.Base,
  lineHeight,
  color = palette.black,
  bold,
  light,
  mediumText,
  semiBold,
  regular: _regular,
  left = true,
  center,
  right,
  italic,
  underline,
  strike,
  flex,
  alignSelf,
  style,
  ...rest
}: VelmoraTextProps) {
  const font = useFonts();
  const isArabic = useLanguage() === 'ar';
  const isLatin = isArabic && isAllLatin(rest.children);

  // Later entries win: a bold medium text is medium, a struck and underlined one underlined.
  const parts = concatStyles(
    font.regular,
    isLatin && styles.latin,
    bold && font.bold,
    light && font.light,
    mediumText && font.medium,
    semiBold && semiBoldText,
    left && leftText,
    center && styles.center,
    right && rightText,
    italic && styles.italic,
    fontSizes[variant],
    lineHeight && lineHeights[lineHeight],
    isArabic && (rest.numberOfLines ?? 1) > 1 && linesApart(variant),
    strike && styles.struck,
    underline && styles.underlined,
    flex && styles.growing,
    alignSelf && styles.centred,
    { color },
    spacingOf(rest),
    style,
  );
  return (
    <Text
      accessibilityRole={rest.onPress && 'button'}
      {...(rest.accessibilityRole === 'header' && secondLevel)}
      {...rest}
      allowFontScaling={false}
      style={parts}
    />
  );
}

/** Nothing of it is Arabic: an address or a name that keeps its own order, and is cut at its own end. */
function isAllLatin(children: ReactNode) {
  const parts = Children.toArray(children);
  if (!parts.every((part) => typeof part === 'string' || typeof part === 'number')) return false;
  const words = parts.join('');
  return /[a-z]/i.test(words) && !/[\u0600-\u06FF]/.test(words);
}

/** Arabic letters reach above their line: a speck would show of the line that is cut off. */
const linesApart = (variant: TextVariant) => ({
  lineHeight: Math.ceil(fontSizes[variant].fontSize * 1.46),
});

/** For browsers: the first level is for what a whole screen is called. */
const secondLevel = { 'aria-level': 2 } as TextProps;

const spacingOf = (props: Spacing): Spacing =>
  Object.fromEntries(spacings.flatMap((name) => (name in props ? [[name, props[name]]] : [])));

type StylePart = TextProps['style'];

/** All parts in one flat list, in their order. */
const concatStyles = (...parts: StylePart[]) => parts.flat() as StylePart[];

const styles = StyleSheet.create({
  latin: { writingDirection: 'ltr' },
  center: { textAlign: 'center' },
  italic: { fontStyle: 'italic' },
  struck: { textDecorationLine: 'line-through' },
  underlined: { textDecorationLine: 'underline' },
  growing: { flex: 1 },
  centred: { alignSelf: 'center' },
});
