import { useEffect, useEffectEvent } from 'react';

import { VideoElement } from '#/platform/video/VideoElement.web';

import type { FullScreenVideoProps } from './types';

const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;

/** Browsers draw their dialogs above everything: what opens under the film is seen after it. */
const overlaysWait = 'dialog { opacity: 0; pointer-events: none }';

/** Of the browser's own elements: it belongs to the script that comes first. */
export function FullScreenVideo({
  backgroundColor: ground,
  hasEnded,
  onEnd,
  ...film
}: FullScreenVideoProps) {
  const end = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    if (isStill) end();
  }, []);
  return (
    <div style={{ position: 'absolute', inset: 0, backgroundColor: ground }}>
      {!hasEnded && <style>{overlaysWait}</style>}
      <div style={{ position: 'absolute', inset: '2px 0 0 1px' }}>
        <VideoElement muted paused={isStill} onEnd={onEnd} {...film} />
      </div>
    </div>
  );
}
