import type { CSSProperties, ReactNode } from 'react';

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

const visuallyHidden: CSSProperties = {
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  clipPath: 'inset(50%)',
};
