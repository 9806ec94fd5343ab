import { bannerJobs } from './banners';
import { brandJobs } from './brand';
import type { RenderJob } from './files';
import { ideaJobs } from './ideas';
import { productJobs } from './products';
import { roomJobs } from './rooms';
import { videoJobs } from './videos';

export type { MediaEntry, RenderJob } from './files';

/** All images and videos of the app and the local backend. */
export const createRenderJobs = (): RenderJob[] => [
  ...productJobs(),
  ...roomJobs(),
  ...videoJobs(),
  ...ideaJobs(),
  ...brandJobs(),
  ...bannerJobs(),
];
