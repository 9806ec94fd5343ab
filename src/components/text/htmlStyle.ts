import type { TextStyle } from 'react-native';

export type HtmlStyles = Partial<Record<string, TextStyle>>;

/** The supported CSS properties. */
const parsers: Record<string, (value: string) => TextStyle> = {
  color: (color) => ({ color }),
  'font-size': (value) => parseSize('fontSize', value),
  'line-height': (value) => (value.endsWith('px') ? parseSize('lineHeight', value) : {}),
  'font-weight': (value) => (/^(bold|[6-9]00)$/.test(value) ? { fontWeight: 'bold' } : {}),
  'font-style': (value) => (value === 'italic' ? { fontStyle: 'italic' } : {}),
  'text-decoration': (value) => {
    if (value === 'underline') return { textDecorationLine: 'underline' };
    return value === 'line-through' ? { textDecorationLine: 'line-through' } : {};
  },
};

function parseSize(name: 'fontSize' | 'lineHeight', value: string): TextStyle {
  const size = Number.parseFloat(value);
  return size > 0 ? { [name]: size } : {};
}

export const parseInlineStyle = (css = ''): TextStyle =>
  Object.assign(
    {},
    ...css.split(';').map((declaration) => {
      const [name = '', value = ''] = declaration.split(':').map((part) => part.trim());
      return value ? parsers[name.toLowerCase()]?.(value) : undefined;
    }),
  );
