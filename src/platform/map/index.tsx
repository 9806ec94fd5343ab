import { useEffect, useEffectEvent, useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';
import MapView, { PROVIDER_GOOGLE } from 'react-native-maps';

import { useFrameSize } from '#/platform/frame';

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
  const { width } = useFrameSize();
  const { latitude, longitude } = centre;
  const region = {
    ...centre,
    ...(isStatic ? staticSpan : { latitudeDelta: span, longitudeDelta: span }),
  };
  const minZoom = isStatic ? 13 : isIphone ? 8 : 5;
  // The world is 256 points wide at zoom level 0, and each level doubles it.
  const zoom = isStatic ? minZoom : Math.log2((360 * width) / 256 / span);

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
      // On Android, setting a region before Google has measured the map crashes the app.
      {...(isIphone
        ? { initialRegion: region }
        : { initialCamera: { center: centre, zoom, heading: 0, pitch: 0 } })}
      onRegionChangeComplete={(newRegion, { isGesture }) => {
        currentCentre.current = { latitude: newRegion.latitude, longitude: newRegion.longitude };
        onRegionChange?.(currentCentre.current, isGesture);
      }}
      loadingEnabled
      minZoomLevel={minZoom}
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
