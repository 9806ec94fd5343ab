import { lazy, Suspense, useEffect, useState } from 'react';

import { showShop } from '#/core/opening';
import { patiently } from '#/core/wait';
import { Frame } from '#/platform/frame';
import { scriptsHaveRun } from '#/platform/scripts';

import { OpeningFilm } from './start/OpeningFilm';

// All that this file imports is loaded before the film can start: keep it small.
const Shop = lazy(async () => {
  await scriptsHaveRun;
  const file = await patiently(() => import('./Shop'));
  return { default: file.Shop };
});

/** The film starts at once: all the rest is loaded and drawn under it. */
export function Root() {
  const [isOpen, setOpen] = useState(false);
  const [isFilmOver, setFilmOver] = useState(false);
  const isShown = isOpen && isFilmOver;
  useEffect(() => {
    if (isShown) showShop();
  }, [isShown]);

  return (
    <Frame>
      <Suspense>
        <Shop isShown={isShown} onOpen={() => setOpen(true)} />
      </Suspense>
      {!isShown && <OpeningFilm onOver={() => setFilmOver(true)} />}
    </Frame>
  );
}
