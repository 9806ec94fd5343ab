import { banners } from './banners';
import { brand } from './brand';
import type { Order } from './files';
import { films } from './films';
import { ideas } from './ideas';
import { products } from './products';
import { rooms } from './rooms';

export type { Entry, Order } from './files';

/** Everything that the studio makes. */
export const orders = (): Order[] => [
  ...products(),
  ...rooms(),
  ...films(),
  ...ideas(),
  ...brand(),
  ...banners(),
];
