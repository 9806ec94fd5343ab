import type { VideoProps } from '#/platform/video/types';

export type FullScreenVideoProps = Pick<VideoProps, 'source' | 'onEnd' | 'onError'> & {
  backgroundColor: string;
  /** The last frame may stay visible. From then on, dialogs can cover it. */
  hasEnded: boolean;
};
