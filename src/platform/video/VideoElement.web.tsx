import { useEffect, useRef, useSyncExternalStore } from 'react';

import { appState } from '#/platform/appState';

import type { VideoProps } from './types';

/** The film itself, which fills its box. It rests while the app is in the background. */
export function VideoElement({
  source,
  fit = 'contain',
  loop = false,
  muted = false,
  paused = false,
  poster,
  onLoad,
  onEnd,
  onError,
  label,
}: Omit<VideoProps, 'style'>) {
  const film = useRef<HTMLVideoElement>(null);
  const isInFront = useSyncExternalStore(appState.watch, appState.current) === 'active';
  const rests = paused || !isInFront;

  useEffect(() => {
    const element = film.current;
    if (!element || rests) return;
    play(element);
    return () => element.pause();
  }, [rests, source]);

  return (
    // oxlint-disable-next-line jsx-a11y/media-has-caption -- the retailer's films come without
    <video
      ref={film}
      src={String(source)}
      poster={poster}
      loop={loop}
      muted={muted}
      playsInline
      disablePictureInPicture
      aria-label={label}
      aria-hidden={!label}
      onLoadedData={({ currentTarget: { videoWidth: width, videoHeight: height } }) =>
        onLoad?.({ width, height })
      }
      onEnded={onEnd}
      onError={({ currentTarget: { error } }) => onError?.(new Error(error?.message))}
      style={{ ...fill, objectFit: fit }}
    />
  );
}

/** Before the first touch of a page browsers play without sound only. */
function play(film: HTMLVideoElement) {
  film.play().catch((error: DOMException) => {
    if (error.name !== 'NotAllowedError' || film.muted) return;
    film.muted = true;
    film.play().catch(() => {});
    window.addEventListener('pointerup', () => (film.muted = false), { once: true });
  });
}

const fill = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;
