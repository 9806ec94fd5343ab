import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { MapProps } from './types';

/** Whether the initial location can be confirmed without moving the map. */
export const canConfirmInitialLocation = true;

/** Fills its parent. */
export function Map(props: MapProps) {
  const {
    centre,
    onRegionChangeComplete,
    isGrayscale = false,
    isStatic = false,
    language,
    span,
  } = props;
  const container = useRef<HTMLDivElement>(null);
  const map = useRef<MapLibreMap>(null);
  const { latitude, longitude } = centre;

  const reportCentre = useEffectEvent((instance: MapLibreMap) => {
    const { lat, lng } = instance.getCenter();
    onRegionChangeComplete?.({ latitude: lat, longitude: lng });
  });
  const goToCentre = useEffectEvent(() => {
    map.current?.jumpTo({ center: [longitude, latitude] });
  });
  const createMap = useEffectEvent(async () => {
    const { drawMap } = await import('./draw');
    if (!container.current) return;
    const center: [number, number] = [longitude, latitude];
    const instance = await drawMap(container.current, {
      language,
      center,
      isGrayscale,
      isStatic,
      span,
    });
    // Programmatic changes have no original event.
    instance.on('moveend', ({ originalEvent }) => originalEvent && reportCentre(instance));
    return instance;
  });

  useEffect(() => {
    // If the map can’t be loaded, the address can still be searched for.
    const mapPromise = createMap().catch(() => undefined);
    void mapPromise.then((instance) => {
      map.current = instance ?? null;
      goToCentre();
    });
    return () => void mapPromise.then((instance) => instance?.remove());
  }, []);

  useEffect(() => {
    goToCentre();
  }, [latitude, longitude]);

  return (
    <div style={{ position: 'absolute', inset: 0, pointerEvents: isStatic ? 'none' : undefined }}>
      <style href="map" precedence="default">
        {'.maplibregl-canvas { position: absolute; inset: 0; touch-action: none; cursor: grab }'}
      </style>
      <div
        ref={container}
        style={{ position: 'relative', height: '100%', overflow: 'hidden', direction: 'ltr' }}
      />
    </div>
  );
}
