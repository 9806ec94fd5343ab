import { PixelRatio, StyleSheet, View } from 'react-native';

import { outline, palette, SmallButton, VelmoraText } from '#/components';
import { env } from '#/core/config/env';
import { Image } from '#/platform/image';

import { useMapConfig } from '../map/texts';
import { useAddressTexts } from '../texts';
import type { LocationFields } from './addressFields';

interface SelectedLocationProps {
  place: LocationFields;
  onShowMap: () => void;
}

/** The selected location on a static map, with a button to change it. */
export function SelectedLocation({ place, onShowMap }: SelectedLocationProps) {
  const texts = useAddressTexts();
  const { staticMapKey, staticMapZoomLevel } = useMapConfig();
  return (
    <View style={styles.box}>
      <Image
        source={getStaticMapUrl(place, staticMapZoomLevel, staticMapKey)}
        fit="cover"
        style={styles.image}
      />
      <View style={styles.text}>
        <VelmoraText variant="T14">{place.address1}</VelmoraText>
        <SmallButton label={texts.mapButton} onPress={onShowMap} />
      </View>
    </View>
  );
}

const imageSize = { width: 81, height: 100 };

function getStaticMapUrl({ latitude, longitude }: LocationFields, zoom: number, key: string) {
  const query = new URLSearchParams({
    center: `${latitude},${longitude}`,
    zoom: String(zoom),
    size: `${imageSize.width}x${imageSize.height}`,
    scale: PixelRatio.get() >= 2 ? '2' : '1',
    maptype: 'terrain',
    format: 'png',
    key,
  });
  return `${env.MAPS_API}/staticmap?${query}`;
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 8,
    ...outline(8),
  },
  image: { ...imageSize, borderRadius: 4, backgroundColor: palette.grey },
  text: { flex: 1, alignItems: 'flex-start', gap: 10 },
});
