import { Children, type ReactNode, type Ref } from 'react';
import { Platform, StyleSheet, Text, type TextInstance, type TextProps } from 'react-native';

import { palette } from '../theme/palette';
import { leftText, rightText } from './alignment';
import { semiBoldText, useFonts } from './useFonts';
import { useLanguage } from './useLanguage';
import { fontSizes, lineHeights, type TextVariant, TextVariants } from './variants';
import { wrapTexts } from './wrapTexts';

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
  ref?: Ref<TextInstance>;
  variant?: TextVariant;
  lineHeight?: keyof typeof lineHeights;
  color?: string;
  bold?: boolean;
  light?: boolean;
  mediumText?: boolean;
  semiBold?: boolean;
  /** Has no effect: this is the default weight. */
  regular?: boolean;
  left?: boolean;
  center?: boolean;
  right?: boolean;
  italic?: boolean;
  underline?: boolean;
  strike?: boolean;
  flex?: boolean;
  /** Centres the text in its container. */
  alignSelf?: boolean;
}

/** The default text component. Ignores the system’s text size. */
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

  // Later styles take precedence: `mediumText` over `bold`, and `underline` over `strike`.
  const textStyles = concatStyles(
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
    isArabic &&
      ((rest.numberOfLines ?? 1) > 1
        ? getArabicLineHeight(variant)
        : lineHeight && styles.hamzaRoom),
    strike && styles.strikethrough,
    underline && styles.underlined,
    flex && styles.fill,
    alignSelf && styles.selfCentered,
    { color },
    pickSpacing(rest),
    style,
  );
  return (
    <Text
      accessibilityRole={rest.onPress && 'button'}
      {...(rest.accessibilityRole === 'header' && headingLevel)}
      {...rest}
      allowFontScaling={false}
      style={textStyles}
    >
      {isArabic && !isLatin ? startFromRight(rest.children) : wrapTexts(rest.children)}
    </Text>
  );
}

/**
 * Text without Arabic, such as a name or an address, is laid out left to right, and truncated on
 * the right.
 */
function isAllLatin(children: ReactNode) {
  const parts = Children.toArray(children);
  if (!parts.every((part) => typeof part === 'string' || typeof part === 'number')) return false;
  const text = parts.join('');
  return /[a-z]/i.test(text) && !/[\u0600-\u06FF]/.test(text);
}

/**
 * Android ignores `writingDirection`, and takes the direction from the first letter. A right-to-left
 * mark counts as one.
 */
function startFromRight(children: ReactNode) {
  // An element becomes "[object Object]", so it gets the mark, too.
  const text = Children.toArray(children).join('');
  const startsWithLatin = /^[^\u0600-\u06FF]*[a-z]/i.test(text);
  if (Platform.OS !== 'android' || !startsWithLatin) return wrapTexts(children);
  return (
    <>
      {'\u200F'}
      {children}
    </>
  );
}

/**
 * Arabic letters extend above their line. Without extra height, parts of the truncated line would
 * be visible.
 */
const getArabicLineHeight = (variant: TextVariant) => ({
  lineHeight: Math.ceil(fontSizes[variant].fontSize * 1.46),
});

/** On the web, only `ScreenTitle` is a first-level heading. */
const headingLevel = { 'aria-level': 2 } as TextProps;

const pickSpacing = (props: Spacing): Spacing =>
  Object.fromEntries(spacings.flatMap((name) => (name in props ? [[name, props[name]]] : [])));

type StylePart = TextProps['style'];

const concatStyles = (...parts: StylePart[]) => parts.flat() as StylePart[];

const styles = StyleSheet.create({
  latin: { writingDirection: 'ltr' },
  center: { textAlign: 'center' },
  italic: { fontStyle: 'italic' },
  strikethrough: { textDecorationLine: 'line-through' },
  underlined: { textDecorationLine: 'underline' },
  fill: { flex: 1 },
  selfCentered: { alignSelf: 'center' },
  /** Phones cut off letters that extend above a low first line, such as “أ”. */
  hamzaRoom: { paddingTop: 4, marginTop: -4 },
});
