import { type ComponentType, lazy, useState } from 'react';

import { loadPart } from '#/core/load';
import { shopIsShown } from '#/core/opening';
import { logError } from '#/core/report';
import { idle, wait } from '#/core/wait';

/** A screen or sheet that is loaded when it is first opened, and again should that have failed. */
export function later<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  const part = () =>
    lazy(async () => {
      try {
        return { default: await loadPart(load) };
      } catch (error) {
        // First this failure has to be shown.
        void wait(1000).then(() => (Part = part()));
        throw error;
      }
    });
  let Part = part();

  return function Later(props: Props) {
    const [Current] = useState(() => Part);
    return <Current {...props} />;
  };
}

/**
 * The same for a screen that most shoppers open: it is loaded ahead, while they look at the first
 * one. Once loaded it is drawn without `lazy`, which would show a loader for a moment.
 */
export function preloaded(load: () => Promise<ComponentType>): ComponentType {
  const Later = later(load);
  let Loaded: ComponentType | undefined;
  loadAhead(async () => {
    Loaded = await load();
  });

  return function Preloaded() {
    const [Screen] = useState<ComponentType>(() => Loaded ?? Later);
    return <Screen />;
  };
}

let loadedAhead = shopIsShown;

/** One after the other, to leave room for what the first screen loads itself. */
function loadAhead(load: () => Promise<void>) {
  loadedAhead = loadedAhead.then(idle).then(load).catch(logError);
}
