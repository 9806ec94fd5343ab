import type { VideoProps } from '#/platform/video/types';

export type FullScreenVideoProps = Pick<VideoProps, 'source' | 'onEnd' | 'onError'> & {
  /** The colour around the film. */
  backgroundColor: string;
  /** Its last picture may stay, such as where an old app does not open: what it has to say is seen. */
  hasEnded: boolean;
};
