import type { Shop } from '../shop/state';

/** One of the services that the app uses. */
export interface Service {
  /** Identifies the service in `Fault`. */
  name: string;
  /** Prefix of all paths that belong to the service. */
  path: string;
  protocol: 'graphql' | 'rest';
  handle(request: Request, shop: Shop): Response | Promise<Response>;
}
