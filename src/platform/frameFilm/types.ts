import type { VideoProps } from '#/platform/video/types';

export type FrameFilmProps = Pick<VideoProps, 'source' | 'onEnd' | 'onError'> & {
  /** The colour around the film. */
  ground: string;
};
