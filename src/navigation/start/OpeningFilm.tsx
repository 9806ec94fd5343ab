import { useEffect, useEffectEvent } from 'react';

import { FrameFilm } from '#/platform/frameFilm';
import { launchImage } from '#/platform/launchImage';

import { reportFromStart } from './reportFromStart';

const film: string | number = require('#/assets/splash.mp4');

launchImage.keep();

interface OpeningFilmProps {
  isOver: boolean;
  onOver: () => void;
}

/** The retailer's film. A shopper waits for it five seconds at most. */
export function OpeningFilm({ isOver, onOver }: OpeningFilmProps) {
  function giveUp(error: Error) {
    onOver();
    void reportFromStart(error, { API: 'splash video error' });
  }
  const end = useEffectEvent(onOver);
  useEffect(() => {
    launchImage.hide();
    const timer = setTimeout(() => end(), 5000);
    return () => clearTimeout(timer);
  }, []);
  return (
    <FrameFilm source={film} ground="#F7F2E8" isOver={isOver} onEnd={onOver} onError={giveUp} />
  );
}
