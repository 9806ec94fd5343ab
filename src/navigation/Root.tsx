import { lazy, Suspense, useEffect, useState } from 'react';

import { ErrorBoundary } from '#/components/layout/ErrorBoundary';
import { loadChunk } from '#/core/loadChunk';
import { markFirstScreenRendered, markSplashFinished } from '#/core/startup';
import { Frame } from '#/platform/frame';
import { paymentTab } from '#/platform/paymentTab';
import { runDeferredScripts } from '#/platform/scripts';
import { updateOnForeground } from '#/platform/updates';

import { PaymentReturn } from './start/PaymentReturn';
import { StartupError } from './start/StartupError';
import { SplashVideo } from './start/SplashVideo';
import { reportStartupError } from './start/reportStartupError';

// Everything that this file imports delays the splash video: keep it small.
const loadShop = () =>
  lazy(async () => {
    const file = await loadChunk(async () => {
      await runDeferredScripts();
      return import('./Shop');
    });
    return { default: file.Shop };
  });

const isReturning = !!paymentTab?.paymentReturn;

/** Plays the splash video immediately. The rest of the app loads and renders below it. */
export function Root() {
  const [Shop, setShop] = useState(loadShop);
  const [isOpen, setOpen] = useState(false);
  const [hasVideoEnded, setVideoEnded] = useState(isReturning);
  const [hasFailed, setFailed] = useState(false);
  const isShown = isOpen && hasVideoEnded;
  const isSplashVisible = !isShown && !hasFailed;
  useEffect(() => {
    if (isOpen) markFirstScreenRendered();
    if (isShown) markSplashFinished();
  }, [isOpen, isShown]);

  function handleError(error: unknown) {
    setFailed(true);
    void reportStartupError(error);
    // The next version may fix it, but the services that check for updates haven’t started.
    updateOnForeground();
  }

  function reloadShop() {
    setShop(loadShop);
    setFailed(false);
  }

  return (
    <Frame>
      <ErrorBoundary
        onError={handleError}
        renderFallback={(retry) => (
          <StartupError
            onRetry={() => {
              reloadShop();
              retry();
            }}
          />
        )}
      >
        <Suspense>
          <Shop isShown={isShown} onOpen={() => setOpen(true)} />
        </Suspense>
      </ErrorBoundary>
      {isSplashVisible && isReturning && <PaymentReturn />}
      {isSplashVisible && !isReturning && (
        <SplashVideo hasEnded={hasVideoEnded} onEnd={() => setVideoEnded(true)} />
      )}
    </Frame>
  );
}
