import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';

import { getDomElement } from '#/platform/element';
import { focusFirstAfter } from '#/platform/focus/focusHistory';

interface SkipLinkProps {
  label: string;
  content: RefObject<ViewInstance | null>;
}

/**
 * Moves the focus past long content. Only visible while focused with the keyboard: `:focus-visible` also
 * matches in Safari if a script has moved the focus.
 */
export const SkipLink = ({ label, content }: SkipLinkProps) => (
  <>
    <style href="skip-link" precedence="default">
      {css}
    </style>
    <button
      type="button"
      className="skip-link"
      onClick={() => focusFirstAfter(getDomElement(content))}
    >
      {label}
    </button>
  </>
);

const css = `
  .skip-link { position: absolute; z-index: 2; inset-inline-start: 10px; top: 10px; padding: 10px;
    border: 1px solid #000; background: #fff; font: inherit; }
  .skip-link:not([data-keyboard] :focus) { clip-path: inset(50%); }`;
