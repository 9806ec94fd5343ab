import { lazy, Suspense, useEffect, useState } from 'react';

import { Guard } from '#/components/box/Guard';
import { loadPart } from '#/core/load';
import { tellShopIsOpen, tellShopIsShown } from '#/core/opening';
import { Frame } from '#/platform/frame';
import { runLaterScripts } from '#/platform/scripts';

import { ClosedShop } from './start/ClosedShop';
import { OpeningFilm } from './start/OpeningFilm';
import { reportFromStart } from './start/reportFromStart';

// All that this file imports is loaded before the film can start: keep it small.
const loadShop = () =>
  lazy(async () => {
    const file = await loadPart(async () => {
      await runLaterScripts();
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
    if (isOpen) tellShopIsOpen();
    if (isShown) tellShopIsShown();
  }, [isOpen, isShown]);

  function close(error: unknown) {
    setClosed(true);
    void reportFromStart(error);
  }

  function openAgain() {
    setShop(loadShop);
    setClosed(false);
  }

  return (
    <Frame>
      <Guard
        onError={close}
        instead={(retry) => (
          <ClosedShop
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
      </Guard>
      {!isShown && !isClosed && (
        <OpeningFilm isOver={isFilmOver} onOver={() => setFilmOver(true)} />
      )}
    </Frame>
  );
}
