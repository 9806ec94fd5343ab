import type { CSSProperties } from 'react';

import type { FallbackScreenProps } from './types';

/** Uses plain HTML elements to keep the initial bundle small. */
export const FallbackScreen = ({ text, action, onAction }: FallbackScreenProps) => (
  <div role="alert" style={screen}>
    {text}
    {action && (
      <button type="button" onClick={onAction} style={button}>
        {action}
      </button>
    )}
  </div>
);

const font = '16px sans-serif';

const screen: CSSProperties = {
  position: 'absolute',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 24,
  padding: 24,
  backgroundColor: '#F7F2E8',
  color: '#333333',
  font,
  textAlign: 'center',
};
const button: CSSProperties = {
  padding: '12px 32px',
  border: '1px solid',
  borderRadius: 4,
  background: 'none',
  color: 'inherit',
  font,
};
