import type { ReactNode } from 'react';

import { visuallyHidden } from '#/platform/visuallyHidden';

/** A visually hidden element, because browsers ignore the accessibility label of plain text. */
export const ScreenReaderPrefix = ({
  prefix,
  children,
}: {
  prefix: string;
  children: () => ReactNode;
}) => (
  <>
    <span style={visuallyHidden}>{prefix}</span>
    {children()}
  </>
);
