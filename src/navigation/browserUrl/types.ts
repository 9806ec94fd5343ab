import type { RouteName } from '#/core/routes';

/** A route of the stack, with the tab that is open in it. */
export interface OpenRoute {
  name: RouteName;
  params?: object;
  state?: { routes: { name: string }[]; index?: number };
}
