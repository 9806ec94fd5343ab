import { Film } from '#/platform/video/Film.web';

import type { FrameFilmProps } from './types';

/** Of the browser's own elements: it belongs to the script that comes first. */
export const FrameFilm = ({ ground, ...film }: FrameFilmProps) => (
  <div style={{ position: 'absolute', inset: 0, backgroundColor: ground }}>
    <div style={{ position: 'absolute', inset: '2px 0 0 1px' }}>
      <Film muted {...film} />
    </div>
  </div>
);
