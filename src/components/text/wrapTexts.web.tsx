import { Children, type ReactNode } from 'react';

/**
 * Joins adjacent texts, or wraps each in an element if there’s more than text. Browsers’ automatic
 * translation replaces text nodes, and React can only update them if they have no siblings.
 */
export function wrapTexts(children: ReactNode) {
  if (!Array.isArray(children)) return children;
  const parts = Children.toArray(children);
  if (parts.every(isText)) return parts.join('');
  return Children.map(children, (child) => (isText(child) ? <span>{child}</span> : child));
}

const isText = (child: ReactNode) => typeof child === 'string' || typeof child === 'number';
