import { type ComponentType, useEffect, useState } from 'react';

import { loadChunk } from '#/core/loadChunk';
import { waitUntilIdle, retryWithBackoff } from '#/core/wait';

/** Lazy-loads content below the fold, or behind a button, once the device is idle. */
export function lazyOnIdle<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let loaded: ComponentType<Props> | undefined;

  return function LazyComponent(props: Props) {
    const [Component, setComponent] = useState<ComponentType<Props> | undefined>(() => loaded);
    useEffect(() => {
      // Another instance may have loaded it since the first render.
      if (loaded) return setComponent(() => loaded);
      let isActive = true;
      void waitUntilIdle()
        .then(() => retryWithBackoff(() => loadChunk(load)))
        .then((component) => {
          loaded = component;
          if (isActive) setComponent(() => component);
        });
      return () => void (isActive = false);
    }, []);
    return Component && <Component {...props} />;
  };
}
