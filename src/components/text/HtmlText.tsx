import { type ChildNode, isTag, isText } from 'domhandler';
import { parseDocument } from 'htmlparser2';
import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';

import { palette } from '../theme/palette';
import { VelmoraText, type VelmoraTextProps } from './VelmoraText';

interface HtmlTextProps {
  html: string;
  onPressLink?: (address: string) => void;
  variant?: VelmoraTextProps['variant'];
}

/** An editor's text with its paragraphs, lists, links and stressed words; whatever else it holds is left out. */
export function HtmlText({ html, onPressLink, variant = 'T13' }: HtmlTextProps) {
  const { children } = parseDocument(html);
  return (
    <View style={{ gap: 8 }}>
      {paragraphsOf(children).map((nodes, index) => (
        <VelmoraText key={index} variant={variant}>
          {nodes.map((node, at) => (
            <Fragment key={at}>{draw(node, onPressLink)}</Fragment>
          ))}
        </VelmoraText>
      ))}
    </View>
  );
}

const blocks = new Set(['p', 'div', 'ul', 'ol', 'li', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'table']);
const silent = new Set(['script', 'style', 'head', 'title', 'iframe']);
const stressed = new Set(['b', 'strong', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6']);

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

function draw(node: ChildNode, onPressLink?: (address: string) => void): ReactNode {
  if (isText(node)) return node.data.replace(/\s+/g, ' ');
  if (!isTag(node) || silent.has(node.name)) return null;
  if (node.name === 'br') return '\n';

  const words = node.children.map((child, index) => (
    <Fragment key={index}>{draw(child, onPressLink)}</Fragment>
  ));
  const address = node.attribs.href;
  if (node.name === 'a' && address && onPressLink) {
    return (
      <VelmoraText
        variant="T13"
        underline
        color={palette.btn_blue}
        accessibilityRole="link"
        onPress={() => onPressLink(address)}
      >
        {words}
      </VelmoraText>
    );
  }
  if (stressed.has(node.name)) {
    return (
      <VelmoraText variant="T13" bold>
        {words}
      </VelmoraText>
    );
  }
  return node.name === 'li' ? <>• {words}</> : words;
}
