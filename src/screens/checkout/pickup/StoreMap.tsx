import { StyleSheet, View } from 'react-native';

import { Icon, palette, useFrameSize } from '#/components';
import type { StoreRecord } from '#/core/records/stores';
import { useAppSelector } from '#/core/store';
import { Map } from '#/platform/map';
import { getCoordinates } from '#/screens/address/map/place';
import { useCountryCentre } from '#/screens/address/map/useCountryCentre';

interface StoreMapProps {
  store?: StoreRecord;
  /** Height as a fraction of the screen. */
  heightRatio: number;
}

/** A static map of the selected store. */
export function StoreMap({ store, heightRatio }: StoreMapProps) {
  const language = useAppSelector((state) => state.auth.language);
  const centre = useCountryCentre();
  const point = store && getCoordinates(store);
  const { height } = useFrameSize();
  return (
    <View style={[styles.map, { height: height * heightRatio }]} aria-hidden pointerEvents="none">
      <Map centre={point ?? centre} isStatic isGrayscale language={language} />
      {point && (
        <View style={styles.pin}>
          <Icon name="location" size={44} color={palette.red} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  map: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: palette.grey_10,
  },
  /** Places the tip of the pin on the store. */
  pin: { marginBottom: 40 },
});
