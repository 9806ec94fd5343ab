import { type ComponentType, createContext, type ReactNode, use, useEffect, useState } from 'react';

import { loadChunk } from '#/core/loadChunk';
import { firstScreenRendered, splashFinished } from '#/core/startup';
import { logError } from '#/core/report';
import { waitUntilIdle } from '#/core/wait';

/** What stands there until a screen is loaded. */
export const LoadingFallback = createContext<ReactNode>(null);

/** A screen or sheet that is loaded when it is first opened, and again should that have failed. */
export const lazyLoad = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  partOf(load).Part;

/**
 * The same for a screen that most shoppers open: it is loaded while they look at the first one. One
 * that `leads` is there by then, so that nobody taps too early.
 */
export function lazyWithPreload(
  load: () => Promise<ComponentType>,
  { isPriority = false } = {},
): ComponentType {
  const { Part, keep } = partOf(load);
  const loadAhead = async () => void (await load().then(keep, logError));
  if (isPriority) void firstScreenRendered.then(loadAhead);
  else ahead.push(loadAhead);
  return Part;
}

function partOf<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let loaded: ComponentType<Props> | undefined;
  const keep = (component: ComponentType<Props>) => (loaded = component);

  /** Does without `lazy`: after a loader, React would hold the next change back. */
  function Part(props: Props) {
    const [Loaded, setLoaded] = useState(() => loaded);
    const [loading] = useState(() => (loaded ? undefined : loadChunk(load).then(keep)));
    const [failure, setFailure] = useState<{ error: unknown }>();
    const loader = use(LoadingFallback);
    useEffect(() => {
      loading?.then(
        (component) => setLoaded(() => component),
        (error: unknown) => setFailure({ error }),
      );
    }, [loading]);

    if (failure) throw failure.error;
    return Loaded ? <Loaded {...props} /> : loader;
  }
  return { Part, keep };
}

const ahead: (() => Promise<void>)[] = [];

/** One after the other, to leave room for what the first screen loads itself. */
async function loadAll() {
  for (const load of ahead) {
    await waitUntilIdle();
    await load();
  }
}

void splashFinished.then(loadAll);
