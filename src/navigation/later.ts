import { type ComponentType, lazy } from 'react';

import { patiently } from '#/core/wait';

/** A screen or sheet that is loaded when it is first opened. */
export const later = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  lazy(async () => ({ default: await patiently(load) }));
