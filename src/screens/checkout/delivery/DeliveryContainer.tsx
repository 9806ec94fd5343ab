import { StyleSheet, View } from 'react-native';

import { Icon, type IconName, palette, Touchable, useLanguage, VelmoraText } from '#/components';
import { CLICK_AND_COLLECT, HOME_DELIVERY } from '#/core/constants/delivery';
import { errorToast } from '#/core/report';
import { useBusy } from '#/core/useBusy';
import { chooseDelivery, setDeliveryMathod } from '#/services/cart';

import type { Checkout } from '../checkout';
import { notYet } from '../notYet';

const icons: Partial<Record<string, IconName>> = {
  [HOME_DELIVERY]: 'delivery',
  [CLICK_AND_COLLECT]: 'store',
};

/** Home or a store. With one way only there is nothing to choose. */
export function DeliveryContainer({ cart, deliveryCode, forgetChoice }: Checkout) {
  const language = useLanguage();
  const methods = (cart.availableDeliveryMethods ?? []).filter(({ code }) => code && icons[code]);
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
            <Icon name={icons[code ?? ''] ?? 'delivery'} size={30} />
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
  chosen: { borderColor: palette.green_2, backgroundColor: palette.green },
  closed: { opacity: 0.5 },
});
