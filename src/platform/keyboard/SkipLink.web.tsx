import type { RefObject } from 'react';
import type { View } from 'react-native';

import { getDomElement } from '#/platform/element';
import { focusFirstAfter } from '#/platform/focus/focusHistory';

interface SkipLinkProps {
  label: string;
  content: RefObject<View | null>;
}

/** Leads from above a long content to what stands below it. It is seen while it has the focus. */
export const SkipLink = ({ label, content }: SkipLinkProps) => (
  <button
    type="button"
    className="way-past"
    onClick={() => focusFirstAfter(getDomElement(content))}
  >
    <style href="way-past" precedence="default">
      {css}
    </style>
    {label}
  </button>
);

const css = `
  .way-past { position: absolute; z-index: 1; inset-inline-start: 10px; top: 10px; padding: 10px;
    border: 1px solid #000; background: #fff; font: inherit; }
  .way-past:not(:focus-visible) { clip-path: inset(50%); }`;
