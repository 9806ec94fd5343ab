import type { Map as GroundMap } from 'maplibre-gl';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { MapProps } from './types';

export type { MapProps } from './types';

/** Fills what it stands in. */
export function Map({ centre, onRest, language, ground }: MapProps) {
  const box = useRef<HTMLDivElement>(null);
  const map = useRef<GroundMap>(null);
  const { latitude, longitude } = centre;

  const tellRest = useEffectEvent((shown: GroundMap) => {
    const { lat, lng } = shown.getCenter();
    onRest({ latitude: lat, longitude: lng });
  });
  const open = useEffectEvent(async () => {
    const { drawMap } = await import('./draw');
    if (!box.current) return;
    const shown = await drawMap(box.current, { ground, language, center: [longitude, latitude] });
    shown.on('moveend', () => tellRest(shown));
    return shown;
  });

  useEffect(() => {
    const opening = open();
    void opening.then((shown) => {
      map.current = shown ?? null;
    });
    return () => void opening.then((shown) => shown?.remove());
  }, []);

  useEffect(() => {
    map.current?.easeTo({ center: [longitude, latitude] });
  }, [latitude, longitude]);

  return (
    <div style={{ position: 'absolute', inset: 0 }}>
      <style href="map" precedence="default">
        {'.maplibregl-canvas { position: absolute; inset: 0; touch-action: none; cursor: grab }'}
      </style>
      <div
        ref={box}
        style={{ position: 'relative', height: '100%', overflow: 'hidden', direction: 'ltr' }}
      />
    </div>
  );
}
