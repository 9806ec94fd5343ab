import { useEffect, useEffectEvent } from 'react';

import { FullScreenVideo } from '#/platform/fullScreenVideo';
import { nativeSplash } from '#/platform/nativeSplash';

import { reportStartupError } from './reportStartupError';

const video: string | number = require('#/assets/splash.mp4');

nativeSplash.keepVisible();

interface SplashVideoProps {
  hasEnded: boolean;
  onEnd: () => void;
}

/** The splash video. It ends after five seconds at the latest. */
export function SplashVideo({ hasEnded, onEnd }: SplashVideoProps) {
  function handleError(error: Error) {
    onEnd();
    void reportStartupError(error, { API: 'splash video error' });
  }
  const handleTimeout = useEffectEvent(onEnd);
  useEffect(() => {
    nativeSplash.hide();
    const timer = setTimeout(() => handleTimeout(), 5000);
    return () => clearTimeout(timer);
  }, []);
  return (
    <FullScreenVideo
      source={video}
      backgroundColor="#F7F2E8"
      hasEnded={hasEnded}
      onEnd={onEnd}
      onError={handleError}
    />
  );
}
