import { useEffect, useEffectEvent } from 'react';

import { FullScreenVideo } from '#/platform/fullScreenVideo';
import { nativeSplash } from '#/platform/nativeSplash';

import { reportStartupError } from './reportStartupError';

const film: string | number = require('#/assets/splash.mp4');

nativeSplash.keepVisible();

interface SplashVideoProps {
  hasEnded: boolean;
  onEnd: () => void;
}

/** The retailer's film. A shopper waits for it five seconds at most. */
export function SplashVideo({ hasEnded, onEnd: onOver }: SplashVideoProps) {
  function giveUp(error: Error) {
    onOver();
    void reportStartupError(error, { API: 'splash video error' });
  }
  const end = useEffectEvent(onOver);
  useEffect(() => {
    nativeSplash.hide();
    const timer = setTimeout(() => end(), 5000);
    return () => clearTimeout(timer);
  }, []);
  return (
    <FullScreenVideo
      source={film}
      backgroundColor="#F7F2E8"
      hasEnded={hasEnded}
      onEnd={onOver}
      onError={giveUp}
    />
  );
}
