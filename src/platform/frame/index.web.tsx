import type { CSSProperties, ReactNode } from 'react';

import { createObservable } from '#/platform/observable';

import type { FrameSize } from './index';

/** In wider browser windows, the app is shown in a phone-sized frame. */
const MAX_PHONE_WIDTH = 500;
const phoneSize = { width: 390, height: 844 };
const CORNER_RADIUS = 28;

const frameSize = createObservable(measure());
window.addEventListener('resize', () => frameSize.set(measure()));

export const getFrameSize = () => frameSize.get();

export const useFrameSize = () => frameSize.useValue();

/** For overlays that cover the frame. */
export const getFrameCornerRadius = () =>
  getFrameSize().width < window.innerWidth ? CORNER_RADIUS : 0;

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
