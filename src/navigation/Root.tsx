import { Suspense, useEffect, useState } from 'react';

import { showShop } from '#/core/opening';
import { Frame } from '#/platform/frame';

import { later } from './later';
import { OpeningFilm } from './start/OpeningFilm';

const Shop = later(() => import('./Shop').then((file) => file.Shop));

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
