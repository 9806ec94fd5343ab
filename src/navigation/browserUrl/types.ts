import type { RouteName } from '#/core/routes';

/** A route of the stack, with its selected tab if it has tabs. */
export interface OpenRoute {
  name: RouteName;
  params?: object;
  state?: { routes: { name: string }[]; index?: number };
}
