import { type CSSProperties, type ReactNode, useSyncExternalStore } from 'react';

import type { FrameSize } from './index';

/** In wider browser windows, the app is shown in a phone-sized frame. */
const MAX_PHONE_WIDTH = 500;
const phoneSize = { width: 390, height: 844 };
const CORNER_RADIUS = 28;

let size = measure();

export const getFrameSize = () => size;

export const useFrameSize = () => useSyncExternalStore(subscribeToResize, getFrameSize);

/** For overlays that cover the frame. */
export const getFrameCornerRadius = () => (size.width < window.innerWidth ? CORNER_RADIUS : 0);

/** Uses plain HTML elements to keep the initial bundle small. */
export function Frame({ children }: { children: ReactNode }) {
  const size = useFrameSize();
  return (
    <div style={pageStyle}>
      <div style={{ ...frameStyle, ...size, borderRadius: getFrameCornerRadius() }}>{children}</div>
    </div>
  );
}

function measure(): FrameSize {
  const { innerWidth: width, innerHeight: height } = window;
  return width > MAX_PHONE_WIDTH
    ? { width: phoneSize.width, height: Math.min(height, phoneSize.height) }
    : { width, height };
}

function subscribeToResize(onChange: () => void) {
  const handleResize = () => {
    size = measure();
    onChange();
  };
  window.addEventListener('resize', handleResize);
  return () => window.removeEventListener('resize', handleResize);
}

const pageStyle: CSSProperties = {
  flex: 1,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: '#E9E6E1',
};
const frameStyle: CSSProperties = {
  position: 'relative',
  zIndex: 0,
  display: 'flex',
  flexDirection: 'column',
  flexShrink: 0,
  overflow: 'hidden',
  backgroundColor: '#FFFFFF',
  boxShadow: '0 24px 60px rgba(51, 44, 36, 0.22)',
};
