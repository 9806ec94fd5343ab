import { type CSSProperties, type ReactNode, useSyncExternalStore } from 'react';

import type { FrameSize } from './index';

/** A browser window wider than any phone shows the app at the size of one. */
const widestPhone = 500;
const phone = { width: 390, height: 844 };
const corner = 28;

let size = measure();

export const frameSize = () => size;

export const useFrameSize = () => useSyncExternalStore(followWindow, frameSize);

/** The radius of the frame's corners, for overlays that cover it. */
export const frameCorner = () => (size.width < window.innerWidth ? corner : 0);

/** Of the browser's own elements: it belongs to the script that comes first. */
export function Frame({ children }: { children: ReactNode }) {
  const size = useFrameSize();
  return (
    <div style={table}>
      <div style={{ ...frame, ...size, borderRadius: frameCorner() }}>{children}</div>
    </div>
  );
}

function measure(): FrameSize {
  const { innerWidth: width, innerHeight: height } = window;
  return width > widestPhone
    ? { width: phone.width, height: Math.min(height, phone.height) }
    : { width, height };
}

function followWindow(changed: () => void) {
  const follow = () => {
    size = measure();
    changed();
  };
  window.addEventListener('resize', follow);
  return () => window.removeEventListener('resize', follow);
}

const table: CSSProperties = {
  flex: 1,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: '#E9E6E1',
};
const frame: CSSProperties = {
  position: 'relative',
  zIndex: 0,
  display: 'flex',
  flexDirection: 'column',
  flexShrink: 0,
  overflow: 'hidden',
  backgroundColor: '#FFFFFF',
  boxShadow: '0 24px 60px rgba(51, 44, 36, 0.22)',
};
