import type { Shop } from '../shop/state';

/** One of the outside services that the app talks to. */
export interface Service {
  /** As faults call it. */
  name: string;
  /** Every address that begins so belongs to the service. */
  path: string;
  protocol: 'graphql' | 'rest';
  handle(request: Request, shop: Shop): Response | Promise<Response>;
}
