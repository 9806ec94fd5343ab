import { StyleSheet, View } from 'react-native';

import { Icon, palette, Touchable, useLanguage, VelmoraText } from '#/components';
import { DELIVERY_CONTAINER } from '#/core/constants/componentKeys';
import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { errorToast } from '#/core/report';
import { useTexts } from '#/core/settings';
import { useBusy } from '#/core/useBusy';
import { Image } from '#/platform/image';
import { chooseDelivery, setDeliveryMathod } from '#/services/cart';

import type { Checkout } from '../checkout';
import { notYet } from '../notYet';

const defaults = { homeDelivaryIconPng: '', clickAndCollectIconPng: '' };
const pictures: Partial<Record<string, keyof typeof defaults>> = {
  [HOME_DELIVERY]: 'homeDelivaryIconPng',
  [CLICK_AND_COLLECT]: 'clickAndCollectIconPng',
};

/** Home or a store. With one way only there is nothing to choose. */
export function DeliveryContainer({ cart, deliveryCode, forgetChoice }: Checkout) {
  const language = useLanguage();
  const addresses = useTexts(SCREEN_NAME_MY_CART, DELIVERY_CONTAINER, defaults);
  const offered = cart.availableDeliveryMethods ?? [];
  const methods = offered.filter(({ code }) => code && pictures[code]);
  const [, deliverHome] = useBusy(async () => {
    forgetChoice();
    const { success, error } = await setDeliveryMathod(HOME_DELIVERY);
    if (success) chooseDelivery(HOME_DELIVERY);
    else errorToast(error.message);
  });
  if (methods.length < 2) return null;
  return (
    <View style={styles.row}>
      {methods.map(({ code, title, instructions }) => {
        const isChosen = code === deliveryCode;
        const isOpen = code === HOME_DELIVERY;
        return (
          <Touchable
            key={code}
            label={title?.[language] ?? ''}
            accessibilityRole="radio"
            accessibilityState={{ checked: isChosen, disabled: !isOpen }}
            disabled={!isOpen}
            onPress={deliverHome}
            style={[styles.tile, isChosen && styles.chosen, !isOpen && styles.closed]}
          >
            <View>
              <Image
                source={addresses[pictures[code ?? ''] ?? 'homeDelivaryIconPng']}
                fit="contain"
                style={styles.picture}
              />
              {isChosen && (
                <Icon name="checkCircle" size={18} color={palette.green_4} style={styles.tick} />
              )}
            </View>
            <VelmoraText variant="T13" mediumText center>
              {title?.[language]}
            </VelmoraText>
            <VelmoraText variant="T11" center color={palette.grey_7}>
              {isOpen ? instructions?.[language] : notYet[language]}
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
    borderWidth: 1,
    borderRadius: 6,
    borderColor: palette.grey_3,
    backgroundColor: palette.white,
  },
  picture: { width: 55, height: 40 },
  tick: { position: 'absolute', bottom: -2, start: -6 },
  chosen: { borderColor: palette.green_2, backgroundColor: palette.green },
  closed: { opacity: 0.5 },
});
