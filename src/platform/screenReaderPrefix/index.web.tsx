import type { CSSProperties, ReactNode } from 'react';

/** Browsers pass over the label of a mere text. */
export const ScreenReaderPrefix = ({
  prefix,
  children,
}: {
  prefix: string;
  children: () => ReactNode;
}) => (
  <>
    <span style={unseen}>{prefix}</span>
    {children()}
  </>
);

const unseen: CSSProperties = {
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  clipPath: 'inset(50%)',
};
