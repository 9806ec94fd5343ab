import { useEffect, useEffectEvent, useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';
import MapView, { PROVIDER_GOOGLE } from 'react-native-maps';

import { grayscaleMapStyle } from './greys';
import type { MapProps } from './types';

const isIphone = Platform.OS === 'ios';

/** Whether the place where the map opens can be confirmed before the shopper has moved the map. */
export const canConfirmInitialLocation = !isIphone;

/** Fills what it stands in. */
export function Map({
  centre,
  onRegionChangeComplete: onRest,
  isGrayscale,
  isStatic = false,
  span = 0.01,
}: MapProps) {
  const map = useRef<MapView>(null);
  const shown = useRef(centre);
  const { latitude, longitude } = centre;
  const region = {
    ...centre,
    ...(isStatic ? district : { latitudeDelta: span, longitudeDelta: span }),
  };

  const goToCentre = useEffectEvent(() => map.current?.animateToRegion(region));
  useEffect(() => {
    // The shopper has moved the map there: it needs no motion of its own.
    if (shown.current.latitude === latitude && shown.current.longitude === longitude) return;
    goToCentre();
  }, [latitude, longitude]);

  return (
    <MapView
      ref={map}
      provider={PROVIDER_GOOGLE}
      customMapStyle={isGrayscale ? grayscaleMapStyle : undefined}
      initialRegion={region}
      onRegionChangeComplete={(rest) => {
        shown.current = { latitude: rest.latitude, longitude: rest.longitude };
        onRest?.(shown.current);
      }}
      loadingEnabled
      minZoomLevel={isStatic ? 13 : isIphone ? 8 : 5}
      pointerEvents={isStatic ? 'none' : 'auto'}
      scrollEnabled={!isStatic}
      zoomEnabled={!isStatic}
      showsCompass={!isStatic}
      showsUserLocation={isIphone && !isStatic}
      showsMyLocationButton={false}
      toolbarEnabled={false}
      rotateEnabled={false}
      pitchEnabled={false}
      style={StyleSheet.absoluteFill}
    />
  );
}

/** About ten kilometres from top to bottom. */
const district = { latitudeDelta: 0.0922, longitudeDelta: 0.0421 };
