import { type ChildNode, type Element, isTag, isText } from 'domhandler';
import { parseDocument } from 'htmlparser2';
import { Fragment, type ReactNode } from 'react';
import { Text, type TextStyle, View } from 'react-native';

import { palette } from '../theme/palette';
import { type HtmlStyles, parseInlineStyle } from './htmlStyle';
import { useFonts } from './useFonts';
import { VelmoraText, type VelmoraTextProps } from './VelmoraText';

interface HtmlTextProps extends Pick<VelmoraTextProps, 'variant' | 'style'> {
  html: string;
  onPressLink?: (address: string) => void;
  /** How the editors want elements to look, by tag and by class. */
  tagStyles?: HtmlStyles;
  classStyles?: HtmlStyles;
}

/** An editor's text with its paragraphs, lists, links and stressed words; whatever else it holds is left out. */
export function HtmlText({
  html,
  onPressLink,
  tagStyles = {},
  classStyles = {},
  variant = 'T13',
  style,
}: HtmlTextProps) {
  const fonts = useFonts();
  const { children } = parseDocument(html);

  const lookOf = ({ name, attribs }: Element): TextStyle[] => [
    stressed.has(name) ? fonts.bold : {},
    looks[name] ?? {},
    tagStyles[name] ?? {},
    ...(attribs.class ?? '').split(' ').map((each) => classStyles[each] ?? {}),
    parseInlineStyle(attribs.style),
  ];

  function draw(node: ChildNode): ReactNode {
    if (isText(node)) return node.data.replace(/\s+/g, ' ');
    if (!isTag(node) || silent.has(node.name)) return null;
    if (node.name === 'br') return '\n';

    const words = node.children.map((child, index) => (
      <Fragment key={index}>{draw(child)}</Fragment>
    ));
    const address = node.name === 'a' && node.attribs.href;
    const link = address &&
      onPressLink && {
        accessibilityRole: 'link' as const,
        onPress: () => onPressLink(address),
      };
    return (
      <Text {...link} allowFontScaling={false} style={[link && linkLook, lookOf(node)]}>
        {node.name === 'li' && '• '}
        {words}
      </Text>
    );
  }

  return (
    <View style={{ gap: 8 }}>
      {paragraphsOf(children).map((nodes, index) => (
        <VelmoraText key={index} variant={variant} style={style}>
          {nodes.map((node, at) => (
            <Fragment key={at}>{draw(node)}</Fragment>
          ))}
        </VelmoraText>
      ))}
    </View>
  );
}

const blocks = new Set(['p', 'div', 'ul', 'ol', 'li', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'table']);
const silent = new Set(['script', 'style', 'head', 'title', 'iframe']);
const stressed = new Set(['b', 'strong', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6']);

const italic: TextStyle = { fontStyle: 'italic' };
const looks: HtmlStyles = { i: italic, em: italic, u: { textDecorationLine: 'underline' } };
const linkLook: TextStyle = { textDecorationLine: 'underline', color: palette.btn_blue };

/** Text cannot hold boxes, so every innermost block becomes a paragraph. */
function paragraphsOf(nodes: ChildNode[]): ChildNode[][] {
  const paragraphs: ChildNode[][] = [];
  let loose: ChildNode[] = [];
  const end = () => {
    if (loose.some(hasWords)) paragraphs.push(loose);
    loose = [];
  };
  for (const node of nodes) {
    if (isTag(node) && blocks.has(node.name)) {
      end();
      const hasBlocks = node.children.some((child) => isTag(child) && blocks.has(child.name));
      if (hasBlocks) paragraphs.push(...paragraphsOf(node.children));
      else if (hasWords(node)) paragraphs.push([node]);
    } else {
      loose.push(node);
    }
  }
  end();
  return paragraphs;
}

const hasWords = (node: ChildNode): boolean =>
  isText(node) ? node.data.trim() !== '' : isTag(node) && node.children.some(hasWords);
