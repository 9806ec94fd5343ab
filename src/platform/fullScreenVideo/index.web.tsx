import { useEffect, useEffectEvent } from 'react';

import { VideoElement } from '#/platform/video/VideoElement.web';

import type { FullScreenVideoProps } from './types';

const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;

/** Modal dialogs would cover the video, because browsers always show them on top. */
const hideDialogs = 'dialog { opacity: 0; pointer-events: none }';

/** Uses plain HTML elements to keep the initial bundle small. */
export function FullScreenVideo({
  backgroundColor,
  hasEnded,
  onEnd,
  ...videoProps
}: FullScreenVideoProps) {
  const handleEnd = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    if (isStill) handleEnd();
  }, []);
  return (
    <div style={{ position: 'absolute', inset: 0, backgroundColor }}>
      {!hasEnded && <style>{hideDialogs}</style>}
      <div style={{ position: 'absolute', inset: '2px 0 0 1px' }}>
        <VideoElement muted paused={isStill} onEnd={onEnd} {...videoProps} />
      </div>
    </div>
  );
}
