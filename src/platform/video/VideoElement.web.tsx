import { useEffect, useRef, useSyncExternalStore } from 'react';

import { appState } from '#/platform/appState';

import type { VideoProps } from './types';

/** Fills its parent. Pauses while the app is in the background. */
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
  const ref = useRef<HTMLVideoElement>(null);
  const isActive = useSyncExternalStore(appState.subscribe, appState.current) === 'active';
  const isPaused = paused || !isActive;

  useEffect(() => {
    const element = ref.current;
    if (!element || isPaused) return;
    play(element);
    return () => element.pause();
  }, [isPaused, source]);

  return (
    // oxlint-disable-next-line jsx-a11y/media-has-caption -- the retailer’s videos have no captions
    <video
      ref={ref}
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

/** Browsers block sound until the first interaction, so the video plays muted until then. */
function play(video: HTMLVideoElement) {
  video.play().catch((error: DOMException) => {
    if (error.name !== 'NotAllowedError' || video.muted) return;
    video.muted = true;
    video.play().catch(() => {});
    window.addEventListener('pointerup', () => (video.muted = false), { once: true });
  });
}

const fill = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;
