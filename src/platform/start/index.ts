import type { ComponentType } from 'react';

// Imported from its own file, because loading all of `expo` would delay the splash video.
const registerRootComponent: typeof import('expo').registerRootComponent =
  require('expo/src/launch/registerRootComponent').default;

export const start = (root: ComponentType) => registerRootComponent(root);
