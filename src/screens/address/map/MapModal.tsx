import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  AlertModal,
  Icon,
  LoaderAnimation,
  MainButton,
  Modal,
  palette,
  SmallButton,
  Touchable,
  useAccessibilityAnnouncement,
  useLanguage,
  VelmoraText,
} from '#/components';
import { logError } from '#/core/report';
import { useAppSelector } from '#/core/store';
import { Map } from '#/platform/map';
import { permissions } from '#/platform/permissions';
import type { Point } from '#/platform/position';

import { isInCountry, type Place } from './place';
import { PlaceSearch } from './PlaceSearch';
import { useMapConfig, useMapTexts } from './texts';
import { useLocateMe } from './useLocateMe';
import { useLocationPicker } from './useLocationPicker';

interface MapModalProps {
  visible: boolean;
  /** Where the map opens. */
  start: Point;
  buttonLabel: string;
  isGrey?: boolean;
  onConfirm: (place: Place) => void;
  onClose: () => void;
  /** Without a place there is no page to go back to: a press of the back button leaves it, too. */
  leavesScreenOnBack?: boolean;
}

const title = { en: 'Choose your location on the map', ar: 'اختر موقعاً على الخريطة' };

/** The shopper puts a pin where the order is to go; only the store country is delivered to. */
export const MapModal = ({ visible, leavesScreenOnBack, ...picker }: MapModalProps) => (
  <Modal
    visible={visible}
    label={title[useLanguage()]}
    onBack={() => (leavesScreenOnBack ? false : picker.onClose())}
  >
    <Picker {...picker} />
  </Modal>
);

function Picker(props: Omit<MapModalProps, 'visible' | 'leavesScreenOnBack'>) {
  const { start, buttonLabel, isGrey, onConfirm, onClose } = props;
  const texts = useMapTexts();
  const { latitudeDelta } = useMapConfig();
  const { country, language } = useAppSelector((state) => state.auth);
  const { top, bottom } = useSafeAreaInsets();
  const { point, place, isLooking, hasFailed, choose, handleMapIdle } = useLocationPicker(start);
  const { isLocating, isRefused, locateMe } = useLocateMe(choose);
  const [typed, setTyped] = useState<string>();
  const [refusal, setRefusal] = useState('');
  const address = place?.geocode.results?.[0]?.formatted_address;
  const answer = hasFailed ? texts.somethingWrong : address;
  useAccessibilityAnnouncement(answer);

  function confirm() {
    if (!place) return;
    if (isInCountry(place.geocode, country)) onConfirm(place);
    else setRefusal(texts.outsideServiceError);
  }

  function openSettings() {
    permissions.openSettings().catch((error) => {
      logError(error);
      setRefusal(texts.mapOpenSettingsError);
    });
  }

  return (
    <View style={styles.screen}>
      <View style={[styles.fill, { paddingTop: top }]}>
        <View style={styles.map}>
          <Map
            centre={point}
            onRegionChangeComplete={(centre) => handleMapIdle(centre) && setTyped(undefined)}
            isGrayscale={isGrey}
            span={latitudeDelta}
            language={language}
          />
          <View style={styles.pin} pointerEvents="none">
            <Icon name="location" size={44} color={palette.red} />
          </View>
        </View>
        <PlaceSearch
          address={address}
          query={typed}
          onQueryChange={setTyped}
          onSelect={choose}
          onClose={onClose}
        />
        {isRefused && (
          <View style={styles.nudge}>
            <Icon name="warning" size={20} />
            <VelmoraText variant="T13" style={styles.fill}>
              {texts.enableLocation}
            </VelmoraText>
            <SmallButton label={texts.openSettings} onPress={openSettings} />
          </View>
        )}
        <View style={styles.fill} pointerEvents="none" />
        <Touchable
          label={texts.locateme}
          onPress={locateMe}
          disabled={isLocating}
          style={styles.locate}
        >
          {isLocating ? <LoaderAnimation width={20} /> : <Icon name="locate" size={20} />}
          <VelmoraText variant="T13">{texts.locateme}</VelmoraText>
        </Touchable>
      </View>
      <View style={[styles.panel, { paddingBottom: 16 + bottom }]}>
        <VelmoraText variant="T14" center style={styles.address}>
          {answer ?? ' '}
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
        visible={!!refusal}
        header={texts.outsideServiceErrorTitle}
        description={refusal}
        mainButton={{ enabled: true, label: texts.OK }}
        mainButtonPress={() => setRefusal('')}
        cancelButton={{ enabled: true, label: texts.cancel }}
        onClose={() => setRefusal('')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.grey_10 },
  fill: { flex: 1 },
  map: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  /** Its tip marks the centre. */
  pin: { marginBottom: 40 },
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
  /** Room for two lines, so that the map keeps its size. */
  address: { minHeight: 40 },
  panel: { gap: 12, padding: 16, backgroundColor: palette.white },
});
