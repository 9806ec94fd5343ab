import type { TextStyle } from 'react-native';

export type HtmlStyles = Partial<Record<string, TextStyle>>;

/** What an editor may set on a text: sizes in pixels, colours, weights and lines. */
const readers: Record<string, (value: string) => TextStyle> = {
  color: (color) => ({ color }),
  'font-size': (value) => sized('fontSize', value),
  'line-height': (value) => (value.endsWith('px') ? sized('lineHeight', value) : {}),
  'font-weight': (value) => (/^(bold|[6-9]00)$/.test(value) ? { fontWeight: 'bold' } : {}),
  'font-style': (value) => (value === 'italic' ? { fontStyle: 'italic' } : {}),
  'text-decoration': (value) => {
    if (value === 'underline') return { textDecorationLine: 'underline' };
    return value === 'line-through' ? { textDecorationLine: 'line-through' } : {};
  },
};

function sized(name: 'fontSize' | 'lineHeight', value: string): TextStyle {
  const size = Number.parseFloat(value);
  return size > 0 ? { [name]: size } : {};
}

/** Reads the `style` of an element. */
export const parseInlineStyle = (written = ''): TextStyle =>
  Object.assign(
    {},
    ...written.split(';').map((declaration) => {
      const [name = '', value = ''] = declaration.split(':').map((part) => part.trim());
      return value ? readers[name.toLowerCase()]?.(value) : undefined;
    }),
  );
