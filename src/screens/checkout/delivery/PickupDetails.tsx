import { StyleSheet, View } from 'react-native';

import { GeneralSeperator, outline, palette, VelmoraText } from '#/components';
import { navigate } from '#/core/routes';
import { AddressRow, formatFullName } from '#/screens/address/card/AddressRows';
import { useAddressTexts } from '#/screens/address/texts';

import type { Checkout } from '../checkout';
import { useCheckoutTexts } from '../texts';
import { ShipToHeader } from './ShipTo';

/** The store where the order is collected, and who comes for it. */
export function PickupDetails({ isClickAndCollect, pickup }: Checkout) {
  const texts = useCheckoutTexts();
  const labels = useAddressTexts();
  const change = () => navigate('ClickAndCollect');
  if (!isClickAndCollect) return null;
  return (
    <>
      <View style={styles.block}>
        <ShipToHeader label={texts.collectionStore} buttonLabel={texts.change} onPress={change} />
        {pickup && (
          <View style={styles.store}>
            <VelmoraText variant="T14" mediumText>
              {pickup.store.store_name}
            </VelmoraText>
            <VelmoraText variant="T13">{pickup.store.address}</VelmoraText>
            <VelmoraText variant="T12" color={palette.grey_7}>
              {texts.clickAndCollectDays.trim()}
            </VelmoraText>
          </View>
        )}
      </View>
      {pickup && (
        <View style={styles.block}>
          <ShipToHeader label={texts.receiverInfo} buttonLabel={texts.change} onPress={change} />
          <View style={styles.card}>
            <AddressRow label={labels.name} value={formatFullName(pickup)} isBold />
            {pickup.email ? <AddressRow label={labels.email} value={pickup.email} /> : null}
            <AddressRow label={labels.phoneNumber} value={pickup.mobile} />
          </View>
        </View>
      )}
      <GeneralSeperator />
    </>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12, padding: 16, backgroundColor: palette.white },
  store: { gap: 4 },
  card: { gap: 8, padding: 12, ...outline() },
});
