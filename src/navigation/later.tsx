import { type ComponentType, lazy, useState } from 'react';

import { shopIsShown } from '#/core/opening';
import { logError } from '#/core/report';
import { idle, patiently } from '#/core/wait';

/** A screen or sheet that is loaded when it is first opened. */
export const later = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  lazy(async () => ({ default: await patiently(load) }));

/**
 * The same for a screen that most shoppers open: it is loaded ahead, while they look at the first
 * one. Once loaded it is drawn without `lazy`, which would show a loader for a moment.
 */
export function preloaded(load: () => Promise<ComponentType>): ComponentType {
  const Later = later(load);
  let Loaded: ComponentType | undefined;
  shopIsShown
    .then(idle)
    .then(load)
    .then((component) => (Loaded = component), logError);

  return function Preloaded() {
    const [Screen] = useState<ComponentType>(() => Loaded ?? Later);
    return <Screen />;
  };
}
