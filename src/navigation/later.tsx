import { type ComponentType, lazy, use, useState } from 'react';

import { Attempt } from '#/components/box/Guard';
import { loadPart } from '#/core/load';
import { shopIsShown } from '#/core/opening';
import { logError } from '#/core/report';
import { idle } from '#/core/wait';

/** A screen or sheet that is loaded when it is first opened, and again should that have failed. */
export const later = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  partOf(load).Part;

/**
 * The same for a screen that most shoppers open: it is loaded while they look at the first one, one
 * that `leads` before all others.
 */
export function preloaded(
  load: () => Promise<ComponentType>,
  { leads = false } = {},
): ComponentType {
  const { Part, keep } = partOf(load);
  ahead[leads ? 'unshift' : 'push'](async () => void keep(await load()));
  return Part;
}

function partOf<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  /** Drawn without `lazy`, which would show a loader for a moment each time. */
  let Loaded: ComponentType<Props> | undefined;
  const keep = (component: ComponentType<Props>) => (Loaded = component);

  // What has failed once fails for good with `lazy`: each attempt has one of its own.
  const attempts = new WeakMap<object, ComponentType<Props>>();
  function loadingIn(attempt: object) {
    const Loading =
      attempts.get(attempt) ?? lazy(async () => ({ default: keep(await loadPart(load)) }));
    attempts.set(attempt, Loading);
    return Loading;
  }

  function Part(props: Props) {
    const attempt = use(Attempt);
    const [Current] = useState<ComponentType<Props>>(() => Loaded ?? loadingIn(attempt));
    return <Current {...props} />;
  }
  return { Part, keep };
}

const ahead: (() => Promise<void>)[] = [];

/** One after the other, to leave room for what the first screen loads itself. */
async function loadAhead(): Promise<void> {
  await idle();
  await ahead.shift()?.().catch(logError);
  if (ahead.length > 0) await loadAhead();
}

void shopIsShown.then(loadAhead);
