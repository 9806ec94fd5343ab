import { lazy, Suspense, useEffect, useState } from 'react';

import { ErrorBoundary } from '#/components/layout/ErrorBoundary';
import { loadChunk } from '#/core/loadChunk';
import { markFirstScreenRendered, markSplashFinished } from '#/core/startup';
import { Frame } from '#/platform/frame';
import { runDeferredScripts } from '#/platform/scripts';

import { StartupError } from './start/StartupError';
import { SplashVideo } from './start/SplashVideo';
import { reportStartupError } from './start/reportStartupError';

// All that this file imports is loaded before the film can start: keep it small.
const loadShop = () =>
  lazy(async () => {
    const file = await loadChunk(async () => {
      await runDeferredScripts();
      return import('./Shop');
    });
    return { default: file.Shop };
  });

/** The film starts at once: all the rest is loaded and drawn under it. */
export function Root() {
  const [Shop, setShop] = useState(loadShop);
  const [isOpen, setOpen] = useState(false);
  const [isFilmOver, setFilmOver] = useState(false);
  const [isClosed, setClosed] = useState(false);
  const isShown = isOpen && isFilmOver;
  useEffect(() => {
    if (isOpen) markFirstScreenRendered();
    if (isShown) markSplashFinished();
  }, [isOpen, isShown]);

  function close(error: unknown) {
    setClosed(true);
    void reportStartupError(error);
  }

  function openAgain() {
    setShop(loadShop);
    setClosed(false);
  }

  return (
    <Frame>
      <ErrorBoundary
        onError={close}
        renderFallback={(retry) => (
          <StartupError
            onRetry={() => {
              openAgain();
              retry();
            }}
          />
        )}
      >
        <Suspense>
          <Shop isShown={isShown} onOpen={() => setOpen(true)} />
        </Suspense>
      </ErrorBoundary>
      {!isShown && !isClosed && (
        <SplashVideo hasEnded={isFilmOver} onEnd={() => setFilmOver(true)} />
      )}
    </Frame>
  );
}
