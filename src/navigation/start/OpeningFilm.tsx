import { useEffect, useEffectEvent, useState } from 'react';

import { FrameFilm } from '#/platform/frameFilm';
import { launchImage } from '#/platform/launchImage';

import { reportFromStart } from './reportFromStart';

const film: string | number = require('#/assets/splash.mp4');

launchImage.keep();

/** The retailer's film. A shopper waits for it five seconds at most. */
export function OpeningFilm({ onOver }: { onOver: () => void }) {
  const [isOver, setOver] = useState(false);
  function finish() {
    setOver(true);
    onOver();
  }
  function giveUp(error: Error) {
    finish();
    void reportFromStart(error, { API: 'splash video error' });
  }
  const end = useEffectEvent(finish);
  useEffect(() => {
    launchImage.hide();
    const timer = setTimeout(() => end(), 5000);
    return () => clearTimeout(timer);
  }, []);
  return (
    <FrameFilm source={film} ground="#F7F2E8" isOver={isOver} onEnd={finish} onError={giveUp} />
  );
}
