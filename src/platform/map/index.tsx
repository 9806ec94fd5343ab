import { useEffect, useEffectEvent, useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';
import MapView, { PROVIDER_GOOGLE } from 'react-native-maps';

import { grayscaleMapStyle } from './greys';
import type { MapProps } from './types';

const isIphone = Platform.OS === 'ios';

/** Whether the initial location can be confirmed without moving the map. */
export const canConfirmInitialLocation = !isIphone;

/** Fills its parent. */
export function Map({
  centre,
  onRegionChangeComplete: onRegionChange,
  isGrayscale,
  isStatic = false,
  span = 0.01,
}: MapProps) {
  const map = useRef<MapView>(null);
  const currentCentre = useRef(centre);
  const { latitude, longitude } = centre;
  const region = {
    ...centre,
    ...(isStatic ? staticSpan : { latitudeDelta: span, longitudeDelta: span }),
  };

  const goToCentre = useEffectEvent(() => map.current?.animateToRegion(region));
  useEffect(() => {
    // The customer has moved the map there.
    if (
      currentCentre.current.latitude === latitude &&
      currentCentre.current.longitude === longitude
    )
      return;
    goToCentre();
  }, [latitude, longitude]);

  return (
    <MapView
      ref={map}
      provider={PROVIDER_GOOGLE}
      customMapStyle={isGrayscale ? grayscaleMapStyle : undefined}
      // By default, Google draws a dark map on Android phones in dark mode.
      userInterfaceStyle="light"
      initialRegion={region}
      onRegionChangeComplete={(newRegion, { isGesture }) => {
        currentCentre.current = { latitude: newRegion.latitude, longitude: newRegion.longitude };
        onRegionChange?.(currentCentre.current, isGesture);
      }}
      loadingEnabled
      minZoomLevel={isStatic ? 13 : isIphone ? 8 : 5}
      // On iOS it would be 0, and a maximum below the minimum crashes the app.
      maxZoomLevel={20}
      // Don’t set `pointerEvents`: iOS reuses the native view, and the next map would ignore touches, too.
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

/** About ten kilometres high. */
const staticSpan = { latitudeDelta: 0.0922, longitudeDelta: 0.0421 };
