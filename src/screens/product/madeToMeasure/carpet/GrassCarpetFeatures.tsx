import { StyleSheet, View } from 'react-native';

import { Icon, type IconName, palette, VelmoraText } from '#/components';
import { GRASS_CARPET_PRODUCT_FEATURES_MOBILE } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { HorizontalScrollView } from '#/platform/list';

import { useProductPage } from '../../page';
import type { OtherProductFields } from '../../records';
import { SectionFrame } from '../../SectionFrame';

const defaults = {
  warrantyLabel: 'Warranty',
  uvProtectionLabel: 'UV Protection',
  antiLabel: 'Anti',
  bacterialLabel: 'Bacterial',
  petLabel: 'Pet',
  friendlyLabel: 'Friendly',
  fireLabel: 'Fire',
  retardant: 'Retardant',
};

/** The properties of a grass carpet, such as its UV protection. */
export function GrassCarpetFeatures() {
  const texts = useTexts(SCREEN_NAME_PDP, GRASS_CARPET_PRODUCT_FEATURES_MOBILE, defaults);
  const features = getFeatures(useProductPage().otherProductFields, texts);
  if (features.length === 0) return null;
  return (
    <SectionFrame name={GRASS_CARPET_PRODUCT_FEATURES_MOBILE}>
      <HorizontalScrollView contentContainerStyle={styles.row}>
        {features.map(({ title, icon, text }) => (
          <View key={icon} style={styles.tile}>
            <VelmoraText variant="T11" center numberOfLines={1}>
              {title}
            </VelmoraText>
            <Icon name={icon} size={22} color={palette.green_3} />
            <VelmoraText variant="T11" center numberOfLines={1}>
              {text}
            </VelmoraText>
          </View>
        ))}
      </HorizontalScrollView>
    </SectionFrame>
  );
}

function getFeatures(fields: OtherProductFields, texts: typeof defaults) {
  const features: { title: string; icon: IconName; text: unknown }[] = [
    { title: texts.warrantyLabel, icon: 'shield', text: fields.warranty },
    { title: texts.uvProtectionLabel, icon: 'sun', text: fields.uv_protection_period },
    {
      title: texts.antiLabel,
      icon: 'bacteria',
      text: fields.is_anti_bacterial && texts.bacterialLabel,
    },
    { title: texts.petLabel, icon: 'paw', text: fields.is_pet_friendly && texts.friendlyLabel },
    { title: texts.fireLabel, icon: 'fire', text: fields.is_fire_retardant && texts.retardant },
  ];
  return features.flatMap(({ text, ...feature }) =>
    text ? { ...feature, text: String(text) } : [],
  );
}

const styles = StyleSheet.create({
  row: { gap: 10, padding: 10 },
  tile: {
    width: 80,
    height: 70,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 6,
    borderRadius: 4,
    backgroundColor: palette.gray_20,
  },
});
