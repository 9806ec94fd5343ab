import { type ComponentType, useEffect, useState } from 'react';

import { loadChunk } from '#/core/loadChunk';
import { waitUntilIdle, retryWithBackoff } from '#/core/wait';

/**
 * A part of the page that its first screenful does without: a section further down, or what a press
 * opens. It is loaded once the page stands and the device has time, however long that takes.
 */
export function lazyOnIdle<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let loaded: ComponentType<Props> | undefined;

  return function LaterPart(props: Props) {
    const [Part, setPart] = useState<ComponentType<Props> | undefined>(() => loaded);
    useEffect(() => {
      if (loaded) return;
      let isWanted = true;
      void waitUntilIdle()
        .then(() => retryWithBackoff(() => loadChunk(load)))
        .then((part) => {
          loaded = part;
          if (isWanted) setPart(() => part);
        });
      return () => void (isWanted = false);
    }, []);
    return Part && <Part {...props} />;
  };
}
