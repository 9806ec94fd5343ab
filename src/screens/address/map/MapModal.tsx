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
  /** Initial centre of the map. */
  start: Point;
  buttonLabel: string;
  isGrey?: boolean;
  onConfirm: (place: Place) => void;
  onClose: () => void;
  /** The back button also leaves the screen below, which is empty without a location. */
  leavesScreenOnBack?: boolean;
}

const title = { en: 'Choose your location on the map', ar: 'اختر موقعاً على الخريطة' };

/**
 * Selects a delivery location with a fixed pin over the map. Locations outside the store’s country
 * are rejected.
 */
export const MapModal = ({ visible, leavesScreenOnBack, ...pickerProps }: MapModalProps) => (
  <Modal
    visible={visible}
    label={title[useLanguage()]}
    onBack={() => (leavesScreenOnBack ? false : pickerProps.onClose())}
  >
    <LocationPicker {...pickerProps} />
  </Modal>
);

function LocationPicker(props: Omit<MapModalProps, 'visible' | 'leavesScreenOnBack'>) {
  const { start, buttonLabel, isGrey, onConfirm, onClose } = props;
  const texts = useMapTexts();
  const { latitudeDelta } = useMapConfig();
  const { country, language } = useAppSelector((state) => state.auth);
  const { top, bottom } = useSafeAreaInsets();
  const { point, place, isLoadingAddress, hasFailed, retry, select, handleMapIdle } =
    useLocationPicker(start);
  const { isLocating, isPermissionDenied, locateMe } = useLocateMe(select);
  const [query, setQuery] = useState<string>();
  const [errorMessage, setErrorMessage] = useState('');
  const address = place?.geocode.results?.[0]?.formatted_address;
  const result = hasFailed ? texts.somethingWrong : address;
  useAccessibilityAnnouncement(result);

  function confirm() {
    if (!place) void retry();
    else if (isInCountry(place.geocode, country)) onConfirm(place);
    else setErrorMessage(texts.outsideServiceError);
  }

  function openSettings() {
    permissions.openSettings().catch((error) => {
      logError(error);
      setErrorMessage(texts.mapOpenSettingsError);
    });
  }

  return (
    <View style={styles.screen}>
      <View style={[styles.fill, { paddingTop: top }]}>
        <View style={styles.map}>
          <Map
            centre={point}
            onRegionChangeComplete={(centre, isGesture) =>
              handleMapIdle(centre, isGesture) && setQuery(undefined)
            }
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
          query={query}
          onQueryChange={setQuery}
          onSelect={select}
          onClose={onClose}
        />
        {isPermissionDenied && (
          <View style={styles.nudge}>
            <Icon name="warning" size={20} />
            <VelmoraText variant="T13" style={styles.fill}>
              {texts.enableLocation}
            </VelmoraText>
            {permissions.hasSettings && (
              <SmallButton label={texts.openSettings} onPress={openSettings} />
            )}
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
          {result ?? ' '}
        </VelmoraText>
        <MainButton
          label={buttonLabel}
          onPress={confirm}
          disabled={!place && !hasFailed}
          processing={isLoadingAddress}
          backgroundColor={
            place || isLoadingAddress || hasFailed ? palette.black : palette.disabled_button_color
          }
        />
      </View>
      <AlertModal
        visible={!!errorMessage}
        header={texts.outsideServiceErrorTitle}
        description={errorMessage}
        mainButton={{ enabled: true, label: texts.OK }}
        mainButtonPress={() => setErrorMessage('')}
        cancelButton={{ enabled: true, label: texts.cancel }}
        onClose={() => setErrorMessage('')}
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
  /** Places the tip of the pin at the centre. */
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
  /** Reserves two lines, so that the map doesn’t resize. */
  address: { minHeight: 40 },
  panel: { gap: 12, padding: 16, backgroundColor: palette.white },
});
