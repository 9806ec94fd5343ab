import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import MapView from 'react-native-maps';

import type { MapProps } from './types';

export type { MapProps } from './types';

/** Fills what it stands in. */
export function Map({ centre, onRest }: MapProps) {
  const map = useRef<MapView>(null);
  const { latitude, longitude } = centre;
  const region = { latitude, longitude, latitudeDelta: 0.01, longitudeDelta: 0.01 };

  useEffect(() => {
    map.current?.animateCamera({ center: { latitude, longitude } });
  }, [latitude, longitude]);

  return (
    <MapView
      ref={map}
      initialRegion={region}
      onRegionChangeComplete={onRest}
      loadingEnabled
      minZoomLevel={5}
      showsMyLocationButton={false}
      toolbarEnabled={false}
      rotateEnabled={false}
      pitchEnabled={false}
      style={StyleSheet.absoluteFill}
    />
  );
}
