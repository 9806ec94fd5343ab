import { type ComponentType, createContext, type ReactNode, use, useEffect, useState } from 'react';

import { loadChunk } from '#/core/loadChunk';
import { firstScreenRendered, splashFinished } from '#/core/startup';
import { logError } from '#/core/report';
import { waitUntilIdle } from '#/core/wait';

/** Shown while a lazy component loads. */
export const LoadingFallback = createContext<ReactNode>(null);

/** Loads a screen or sheet when it is first opened, and again after an error. */
export const lazyLoad = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  createLazyComponent(load).LazyComponent;

/**
 * Like `lazyLoad`, but preloads the screen after the splash video. With `isPriority`, it is
 * preloaded as soon as the first screen has rendered.
 */
export function lazyWithPreload(
  load: () => Promise<ComponentType>,
  { isPriority = false } = {},
): ComponentType {
  const { LazyComponent, storeComponent } = createLazyComponent(load);
  const preload = async () => void (await load().then(storeComponent, logError));
  if (isPriority) void firstScreenRendered.then(preload);
  else preloadQueue.push(preload);
  return LazyComponent;
}

function createLazyComponent<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let loaded: ComponentType<Props> | undefined;
  const storeComponent = (component: ComponentType<Props>) => (loaded = component);

  /** Doesn’t use `React.lazy`: React delays updates after showing a Suspense fallback. */
  function LazyComponent(props: Props) {
    const [Loaded, setLoaded] = useState(() => loaded);
    const [loading] = useState(() => (loaded ? undefined : loadChunk(load).then(storeComponent)));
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
  return { LazyComponent, storeComponent };
}

const preloadQueue: (() => Promise<void>)[] = [];

/** One at a time and only when idle, to leave bandwidth for the first screen. */
async function preloadAll() {
  for (const preload of preloadQueue) {
    await waitUntilIdle();
    await preload();
  }
}

void splashFinished.then(preloadAll);
