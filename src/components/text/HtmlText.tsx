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
  /** Styles from the settings, by tag and by class. */
  tagStyles?: HtmlStyles;
  classStyles?: HtmlStyles;
}

/**
 * Renders HTML from the settings: paragraphs, lists, links and emphasis. Everything else is left
 * out.
 */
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

  const getElementStyles = ({ name, attribs }: Element): TextStyle[] => [
    boldTags.has(name) ? fonts.bold : {},
    tagDefaults[name] ?? {},
    tagStyles[name] ?? {},
    ...(attribs.class ?? '').split(' ').map((each) => classStyles[each] ?? {}),
    parseInlineStyle(attribs.style),
  ];

  function renderNode(node: ChildNode): ReactNode {
    if (isText(node)) return node.data.replace(/\s+/g, ' ');
    if (!isTag(node) || skippedTags.has(node.name)) return null;
    if (node.name === 'br') return '\n';

    const content = node.children.map((child, index) => (
      <Fragment key={index}>{renderNode(child)}</Fragment>
    ));
    const href = node.name === 'a' && node.attribs.href;
    const link = href &&
      onPressLink && {
        accessibilityRole: 'link' as const,
        onPress: () => onPressLink(href),
      };
    return (
      <Text {...link} allowFontScaling={false} style={[link && linkStyle, getElementStyles(node)]}>
        {node.name === 'li' && '• '}
        {content}
      </Text>
    );
  }

  return (
    // With another key, a new text also replaces one that the browser has translated.
    <View key={html} style={{ gap: 8 }}>
      {splitIntoParagraphs(children).map((nodes, index) => (
        <VelmoraText key={index} variant={variant} style={style}>
          {nodes.map((node, at) => (
            <Fragment key={at}>{renderNode(node)}</Fragment>
          ))}
        </VelmoraText>
      ))}
    </View>
  );
}

const blockTags = new Set([
  'p',
  'div',
  'ul',
  'ol',
  'li',
  'h1',
  'h2',
  'h3',
  'h4',
  'h5',
  'h6',
  'table',
]);
const skippedTags = new Set(['script', 'style', 'head', 'title', 'iframe']);
const boldTags = new Set(['b', 'strong', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6']);

const italic: TextStyle = { fontStyle: 'italic' };
const tagDefaults: HtmlStyles = { i: italic, em: italic, u: { textDecorationLine: 'underline' } };
const linkStyle: TextStyle = { textDecorationLine: 'underline', color: palette.btn_blue };

/** Text can’t contain views, so each innermost block element becomes a paragraph. */
function splitIntoParagraphs(nodes: ChildNode[]): ChildNode[][] {
  const paragraphs: ChildNode[][] = [];
  let inlineNodes: ChildNode[] = [];
  const flush = () => {
    if (inlineNodes.some(hasText)) paragraphs.push(inlineNodes);
    inlineNodes = [];
  };
  for (const node of nodes) {
    if (isTag(node) && blockTags.has(node.name)) {
      flush();
      const hasBlocks = node.children.some((child) => isTag(child) && blockTags.has(child.name));
      if (hasBlocks) paragraphs.push(...splitIntoParagraphs(node.children));
      else if (hasText(node)) paragraphs.push([node]);
    } else {
      inlineNodes.push(node);
    }
  }
  flush();
  return paragraphs;
}

const hasText = (node: ChildNode): boolean =>
  isText(node) ? node.data.trim() !== '' : isTag(node) && node.children.some(hasText);
