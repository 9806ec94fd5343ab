import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  AlertModal,
  Icon,
  Loader,
  MainButton,
  Modal,
  palette,
  SmallButton,
  Touchable,
  VelmoraText,
} from '#/components';
import { useAppSelector } from '#/core/store';
import { permissions } from '#/platform/permissions';
import type { Point } from '#/platform/position';

import { isInCountry, type Place } from './place';
import { PlaceSearch } from './PlaceSearch';
import { useMapModalTexts, useMapTexts } from './texts';
import { useLocateMe } from './useLocateMe';
import { usePicker } from './usePicker';

interface MapModalProps {
  visible: boolean;
  /** Where the map opens. */
  start: Point;
  onConfirm: (place: Place) => void;
  onClose: () => void;
}

/** The shopper puts a pin where the order is to go; only the store country is delivered to. */
export const MapModal = ({ visible, ...picker }: MapModalProps) => (
  <Modal visible={visible} label={useMapTexts().searchPlaceholder} onBack={picker.onClose}>
    <Picker {...picker} />
  </Modal>
);

function Picker({ start, onConfirm, onClose }: Omit<MapModalProps, 'visible'>) {
  const texts = useMapTexts();
  const { buttonLabel } = useMapModalTexts();
  const country = useAppSelector((state) => state.auth.country);
  const { top, bottom } = useSafeAreaInsets();
  const { place, isLooking, choose } = usePicker(start);
  const { isLocating, isRefused, locateMe } = useLocateMe(choose);
  const [isOutside, setOutside] = useState(false);
  const address = place?.answer.results?.[0]?.formatted_address;

  function confirm() {
    if (!place) return;
    if (isInCountry(place.answer, country)) onConfirm(place);
    else setOutside(true);
  }

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <PlaceSearch address={address} onChoose={choose} onClose={onClose} />
      {isRefused && (
        <View style={styles.nudge}>
          <Icon name="warning" size={20} />
          <VelmoraText variant="T13" style={styles.fill}>
            {texts.enableLocation}
          </VelmoraText>
          <SmallButton label={texts.openSettings} onPress={permissions.openSettings} />
        </View>
      )}
      <View style={styles.fill} pointerEvents="none" />
      <Touchable
        label={texts.locateme}
        onPress={locateMe}
        disabled={isLocating}
        style={styles.locate}
      >
        {isLocating ? <Loader size="sm" /> : <Icon name="locate" size={20} />}
        <VelmoraText variant="T13">{texts.locateme}</VelmoraText>
      </Touchable>
      <View style={[styles.panel, { paddingBottom: 16 + bottom }]}>
        <VelmoraText variant="T14" center accessibilityLiveRegion="polite">
          {isLooking ? ' ' : (address ?? texts.somethingWrong)}
        </VelmoraText>
        <MainButton
          label={buttonLabel}
          onPress={confirm}
          disabled={!place}
          processing={isLooking}
          backgroundColor={place || isLooking ? palette.black : palette.disabled_button_color}
        />
      </View>
      <AlertModal
        visible={isOutside}
        header={texts.outsideServiceErrorTitle}
        description={texts.outsideServiceError}
        mainButton={{ enabled: true, label: texts.OK }}
        mainButtonPress={() => setOutside(false)}
        cancelButton={{ enabled: true, label: texts.cancel }}
        onClose={() => setOutside(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.grey_10 },
  fill: { flex: 1 },
  nudge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: palette.white,
  },
  locate: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 8,
    margin: 12,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: palette.white,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)',
  },
  panel: { gap: 12, padding: 16, backgroundColor: palette.white },
});
