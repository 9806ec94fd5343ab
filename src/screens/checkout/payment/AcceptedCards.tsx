import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { PAYMENT_METHOD_COMPONENT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import type { PaymentMethodRecord } from '#/core/records/cart';
import { useTexts } from '#/core/settings';
import { Image } from '#/platform/image';

import { getPaymentMethod } from './methods';

const defaults = {
  weAccept: 'We Accept',
  acceptedCardIcons: [] as { id: string; icon?: string }[],
};

export function AcceptedCards({ methods }: { methods: PaymentMethodRecord[] }) {
  const { weAccept, acceptedCardIcons } = useTexts(
    SCREEN_NAME_CHECKOUT,
    PAYMENT_METHOD_COMPONENT,
    defaults,
  );
  const acceptsCards = methods.some((record) => getPaymentMethod(record)?.acceptsCards);
  if (!acceptsCards || acceptedCardIcons.length === 0) return null;
  return (
    <View style={styles.row}>
      <VelmoraText variant="T12" color={palette.grey_7}>
        {weAccept}
      </VelmoraText>
      {acceptedCardIcons.map(({ id, icon }) => (
        <Image key={id} source={icon} fit="contain" label={id} style={styles.icon} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 6 },
  icon: { width: 35, height: 21 },
});
