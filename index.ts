import '#/platform/random';

import { Root } from '#/navigation/Root';

// From its own file: with the whole package, twice as much would be loaded before the film.
const registerRootComponent: typeof import('expo').registerRootComponent =
  require('expo/src/launch/registerRootComponent').default;

registerRootComponent(Root);
