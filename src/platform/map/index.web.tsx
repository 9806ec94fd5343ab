import type { Map as GroundMap } from 'maplibre-gl';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { MapProps } from './types';

/** Whether the place where the map opens can be confirmed before the shopper has moved the map. */
export const canConfirmInitialLocation = true;

/** Fills what it stands in. */
export function Map(props: MapProps) {
  const {
    centre,
    onRegionChangeComplete,
    isGrayscale = false,
    isStatic = false,
    language,
    span,
  } = props;
  const box = useRef<HTMLDivElement>(null);
  const map = useRef<GroundMap>(null);
  const { latitude, longitude } = centre;

  const tellRest = useEffectEvent((shown: GroundMap) => {
    const { lat, lng } = shown.getCenter();
    onRegionChangeComplete?.({ latitude: lat, longitude: lng });
  });
  const goToCentre = useEffectEvent(() => {
    map.current?.jumpTo({ center: [longitude, latitude] });
  });
  const open = useEffectEvent(async () => {
    const { drawMap } = await import('./draw');
    if (!box.current) return;
    const center: [number, number] = [longitude, latitude];
    const shown = await drawMap(box.current, {
      language,
      center,
      isGrey: isGrayscale,
      isPicture: isStatic,
      span,
    });
    // Without an original event it was not the shopper who moved the map.
    shown.on('moveend', ({ originalEvent }) => originalEvent && tellRest(shown));
    return shown;
  });

  useEffect(() => {
    // Without a drawing, places are still found by their names.
    const opening = open().catch(() => undefined);
    void opening.then((shown) => {
      map.current = shown ?? null;
      goToCentre();
    });
    return () => void opening.then((shown) => shown?.remove());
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
        ref={box}
        style={{ position: 'relative', height: '100%', overflow: 'hidden', direction: 'ltr' }}
      />
    </div>
  );
}
