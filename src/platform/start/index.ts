import type { ComponentType } from 'react';

// From its own file: the whole package would come before the film.
const registerRootComponent: typeof import('expo').registerRootComponent =
  require('expo/src/launch/registerRootComponent').default;

/** Draws the app for as long as it runs. */
export const start = (root: ComponentType) => registerRootComponent(root);
