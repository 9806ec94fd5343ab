import { useEffect, useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';
import MapView, { PROVIDER_GOOGLE } from 'react-native-maps';

import type { Point } from '../position/types';
import { greys } from './greys';
import type { MapProps } from './types';

export type { MapProps } from './types';

const isIphone = Platform.OS === 'ios';

/** Whether the place where the map opens can be confirmed before the shopper has moved the map. */
export const opensOnChoice = !isIphone;

/** Fills what it stands in. */
export function Map({ centre, onRest, isGrey }: MapProps) {
  const map = useRef<MapView>(null);
  const shown = useRef(centre);
  const { latitude, longitude } = centre;

  useEffect(() => {
    // The shopper has moved the map there: it needs no motion of its own.
    if (shown.current.latitude === latitude && shown.current.longitude === longitude) return;
    map.current?.animateToRegion(around({ latitude, longitude }));
  }, [latitude, longitude]);

  return (
    <MapView
      ref={map}
      provider={PROVIDER_GOOGLE}
      customMapStyle={isGrey ? greys : undefined}
      initialRegion={around(centre)}
      onRegionChangeComplete={(region) => {
        shown.current = { latitude: region.latitude, longitude: region.longitude };
        onRest(shown.current);
      }}
      loadingEnabled
      minZoomLevel={isIphone ? 8 : 5}
      showsUserLocation={isIphone}
      showsMyLocationButton={false}
      toolbarEnabled={false}
      rotateEnabled={false}
      pitchEnabled={false}
      style={StyleSheet.absoluteFill}
    />
  );
}

/** About a kilometre from top to bottom. */
const around = (centre: Point) => ({ ...centre, latitudeDelta: 0.01, longitudeDelta: 0.01 });
