import { useEffect, useEffectEvent } from 'react';

import { Film } from '#/platform/video/Film.web';

import type { FrameFilmProps } from './types';

const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;

/** Browsers draw their dialogs above everything: what opens under the film is seen after it. */
const overlaysWait = 'dialog { opacity: 0; pointer-events: none }';

/** Of the browser's own elements: it belongs to the script that comes first. */
export function FrameFilm({ ground, isOver, onEnd, ...film }: FrameFilmProps) {
  const end = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    if (isStill) end();
  }, []);
  return (
    <div style={{ position: 'absolute', inset: 0, backgroundColor: ground }}>
      {!isOver && <style>{overlaysWait}</style>}
      <div style={{ position: 'absolute', inset: '2px 0 0 1px' }}>
        <Film muted paused={isStill} onEnd={onEnd} {...film} />
      </div>
    </div>
  );
}
