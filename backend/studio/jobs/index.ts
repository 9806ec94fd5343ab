import { banners } from './banners';
import { brand } from './brand';
import type { RenderJob } from './files';
import { films } from './films';
import { ideas } from './ideas';
import { products } from './products';
import { rooms } from './rooms';

export type { Entry, RenderJob } from './files';

/** Everything that the studio makes. */
export const orders = (): RenderJob[] => [
  ...products(),
  ...rooms(),
  ...films(),
  ...ideas(),
  ...brand(),
  ...banners(),
];
