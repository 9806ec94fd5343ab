import { StyleSheet, View } from 'react-native';

import { GeneralSeperator, outline, palette, VelmoraText } from '#/components';
import { navigate } from '#/core/routes';
import { AddressRow, formatFullName } from '#/screens/address/card/AddressRows';
import { useAddressTexts } from '#/screens/address/texts';

import type { Checkout } from '../useCheckout';
import { useCheckoutTexts } from '../texts';
import { ShipToHeader } from './ShipTo';

/** The pickup store and contact. */
export function PickupDetails({ destination: { isClickAndCollect, pickup } }: Checkout) {
  const texts = useCheckoutTexts();
  const addressTexts = useAddressTexts();
  const openClickAndCollect = () => navigate('ClickAndCollect');
  if (!isClickAndCollect) return null;
  return (
    <>
      <View style={styles.block}>
        <ShipToHeader
          label={texts.collectionStore}
          buttonLabel={texts.change}
          onPress={openClickAndCollect}
        />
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
          <ShipToHeader
            label={texts.receiverInfo}
            buttonLabel={texts.change}
            onPress={openClickAndCollect}
          />
          <View style={styles.card}>
            <AddressRow label={addressTexts.name} value={formatFullName(pickup)} isBold />
            {pickup.email ? <AddressRow label={addressTexts.email} value={pickup.email} /> : null}
            <AddressRow label={addressTexts.phoneNumber} value={pickup.mobile} />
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
