import { StyleSheet, View } from 'react-native';

import {
  Icon,
  outline,
  palette,
  Touchable,
  useCommonStrings,
  useLanguage,
  VelmoraText,
} from '#/components';
import { DELIVERY_CONTAINER } from '#/core/constants/componentKeys';
import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { Image } from '#/platform/image';

const defaults = { homeDelivaryIconPng: '', clickAndCollectIconPng: '' };
const imageKeys: Partial<Record<string, keyof typeof defaults>> = {
  [HOME_DELIVERY]: 'homeDelivaryIconPng',
  [CLICK_AND_COLLECT]: 'clickAndCollectIconPng',
};

interface DeliveryContainerProps {
  selected: string;
  /** Only called when the method changes. */
  onSelect: (code: string) => void;
}

/** Delivery method options. Hidden if there’s only one. */
export function DeliveryContainer({ selected, onSelect }: DeliveryContainerProps) {
  const language = useLanguage();
  const { deliveryMethod } = useCommonStrings();
  const imageUrls = useTexts(SCREEN_NAME_MY_CART, DELIVERY_CONTAINER, defaults);
  const availableMethods =
    useAppSelector(({ cart }) => cart.cartData.availableDeliveryMethods) ?? [];
  const methods = availableMethods.flatMap(({ code, title, instructions }) => {
    const imageKey = code && imageKeys[code];
    return imageKey ? { code, imageKey, title, instructions } : [];
  });
  if (methods.length < 2) return null;
  return (
    <View style={styles.row} accessibilityRole="radiogroup" accessibilityLabel={deliveryMethod}>
      {methods.map(({ code, imageKey, title, instructions }) => {
        const isSelected = code === selected;
        return (
          <Touchable
            key={code}
            accessibilityRole="radio"
            accessibilityState={{ checked: isSelected }}
            onPress={() => !isSelected && onSelect(code)}
            style={[styles.tile, isSelected && styles.selected]}
          >
            <View>
              <Image source={imageUrls[imageKey]} fit="contain" style={styles.image} />
              {isSelected && (
                <Icon name="checkCircle" size={18} color={palette.green_4} style={styles.tick} />
              )}
            </View>
            <VelmoraText variant="T13" mediumText center>
              {title?.[language]}
            </VelmoraText>
            <VelmoraText variant="T11" center color={palette.grey_7}>
              {instructions?.[language]}
            </VelmoraText>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, padding: 16, paddingBottom: 0 },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    padding: 12,
    ...outline(6),
    backgroundColor: palette.white,
  },
  image: { width: 55, height: 40 },
  tick: { position: 'absolute', bottom: -2, start: -6 },
  selected: { borderColor: palette.green_2, backgroundColor: palette.green },
});
