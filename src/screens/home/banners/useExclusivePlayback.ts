import { useEffect, useState, useSyncExternalStore } from 'react';

/** The films that could play now, by when they came into view. */
let films: symbol[] = [];
const listeners = new Set<() => void>();

function setFilms(newFilms: symbol[]) {
  films = newFilms;
  for (const tell of listeners) tell();
}

function watch(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** One film plays at a time: the one that came into view last. */
export function useExclusivePlayback(couldPlay: boolean): boolean {
  const [film] = useState(() => Symbol('film'));
  useEffect(() => {
    if (!couldPlay) return;
    setFilms([...films, film]);
    return () => setFilms(films.filter((other) => other !== film));
  }, [couldPlay, film]);
  return useSyncExternalStore(watch, () => films.at(-1) === film);
}
