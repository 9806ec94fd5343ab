import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon, IconButton, palette, Touchable, useCommonStrings, VelmoraText } from '#/components';
import { CHOOSE_LOCATION_BOTTOM_STRIP, GENERAL_CONFIGS } from '#/core/constants/componentKeys';
import { useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { chooseDeliveryLocation, useDeliveryLocation } from './deliveryLocation';

const defaults = {
  addLocationLabel: 'Add your location to get an accurate delivery time',
  selectAreaLabel: 'Select your area',
};
const defaultConfig = { showStrip: false };

/**
 * Prompts for a delivery location until one is set or the strip is closed. Only the UAE delivers by
 * area.
 */
export function ChooseLocationBottomStrip({ style }: { style?: StyleProp<ViewStyle> }) {
  const texts = useTexts(GENERAL_CONFIGS, CHOOSE_LOCATION_BOTTOM_STRIP, defaults);
  const { showStrip } = useConfig(GENERAL_CONFIGS, CHOOSE_LOCATION_BOTTOM_STRIP, defaultConfig);
  const strings = useCommonStrings();
  const country = useAppSelector(({ auth }) => auth.country);
  const location = useDeliveryLocation();
  const [isClosed, setClosed] = useState(false);

  const hasNoLocation = !!location && Object.keys(location).length === 0;
  if (isClosed || !hasNoLocation || country !== 'ae' || !showStrip) return null;
  return (
    <View style={[styles.strip, style]}>
      <Icon name="location" size={20} />
      <Touchable onPress={chooseDeliveryLocation} style={styles.fill}>
        <VelmoraText variant="T12">{texts.addLocationLabel}</VelmoraText>
        <View style={styles.link}>
          <VelmoraText variant="T12" mediumText underline color={palette.btn_blue}>
            {texts.selectAreaLabel}
          </VelmoraText>
          <Icon name="chevronDown" size={10} color={palette.btn_blue} />
        </View>
      </Touchable>
      <IconButton icon="close" size={14} label={strings.close} onPress={() => setClosed(true)} />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: palette.grey_3,
    backgroundColor: palette.white,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.1)',
  },
  fill: { flex: 1, minHeight: 52, justifyContent: 'center', gap: 4 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
