import { useEffect, useState, useSyncExternalStore } from 'react';

/** Videos that can play, in the order in which they came into view. */
let videos: symbol[] = [];
const listeners = new Set<() => void>();

function setVideos(newVideos: symbol[]) {
  videos = newVideos;
  for (const notify of listeners) notify();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** True for the video that came into view last, so that only one plays at a time. */
export function useExclusivePlayback(canPlay: boolean): boolean {
  const [video] = useState(() => Symbol('video'));
  useEffect(() => {
    if (!canPlay) return;
    setVideos([...videos, video]);
    return () => setVideos(videos.filter((other) => other !== video));
  }, [canPlay, video]);
  return useSyncExternalStore(subscribe, () => videos.at(-1) === video);
}
