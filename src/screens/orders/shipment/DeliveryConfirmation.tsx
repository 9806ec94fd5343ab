import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AlertModal, Icon, Loader, palette, Touchable, VelmoraText } from '#/components';
import { labelFor } from '#/core/format';
import { checkIsBackToBack } from '#/core/orders';
import type { ShipmentRecord } from '#/core/records/orders';
import { errorToast, successToast } from '#/core/report';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import {
  backToBackDeliveryConfirm,
  deliveryConfirm,
  deliveryConfirmWithoutEncryption,
  getTrackingDetails,
} from '#/services/orders';
import { confirmMutation } from '#/services/confirmMutation';

import { useOrderConfig, useOrderTexts } from '../texts';
import { type ShipmentStatusKey, statusChecker } from './status';

/** Lets the shopper tell that a shipment has arrived. */
export function DeliveryConfirmation({ shipmentNo }: Pick<ShipmentRecord, 'shipmentNo'>) {
  const texts = useOrderTexts();
  const { hideVerificationButtonNew, enableEncryption } = useOrderConfig();
  const country = useAppSelector((state) => state.auth.country);
  const [isAsking, setAsking] = useState(false);
  const [isConfirming, confirm] = useAsyncAction(async () => {
    setAsking(false);
    if (await confirmMutation(await send(), hasArrived)) successToast(texts.deliveryConfirmedLabel);
    else errorToast(texts.deliveryConfirmationFailed);
  });

  function send() {
    if (checkIsBackToBack(shipmentNo)) return backToBackDeliveryConfirm(shipmentNo);
    if (enableEncryption) return deliveryConfirm(shipmentNo, country);
    return deliveryConfirmWithoutEncryption(shipmentNo);
  }

  async function hasArrived() {
    const { data } = await getTrackingDetails({ reference_no: shipmentNo });
    return !!data?.trackingInfo?.some(({ statusCode }) => statusCode === 'delivered');
  }

  if (hideVerificationButtonNew) return null;
  return (
    <View style={styles.confirmation}>
      <Icon name="parcel" size={24} color="#1592E6" />
      <View style={styles.words}>
        <VelmoraText variant="T14" bold>
          {texts.didYouReceived}
        </VelmoraText>
        <VelmoraText variant="T11" mediumText>
          {texts.didYouReceivedDescription}
        </VelmoraText>
      </View>
      <Touchable
        label={labelFor(texts.yesReceived, shipmentNo)}
        onPress={() => setAsking(true)}
        disabled={isConfirming}
        style={styles.yes}
      >
        {isConfirming ? (
          <Loader size="sm" color={palette.white} />
        ) : (
          <VelmoraText variant="T12" color={palette.white}>
            {texts.yesReceived}
          </VelmoraText>
        )}
      </Touchable>
      <AlertModal
        visible={isAsking}
        header={texts.warningLabel}
        description={texts.areYouSure}
        mainButton={{ enabled: true, label: texts.okLabel }}
        mainButtonPress={confirm}
        cancelButton={{ enabled: true, label: texts.cancelLabel }}
        onClose={() => setAsking(false)}
      />
    </View>
  );
}

/** A shipment that may have arrived, which the delivery service knows. */
export const canConfirmDelivery = ({
  shipment: { status, lsReference },
  isStoreOrder,
}: {
  shipment: ShipmentRecord;
  isStoreOrder?: boolean;
}) => !isStoreOrder && !!lsReference && !settled.includes(statusChecker(status).status);

const settled: ShipmentStatusKey[] = [
  'pending',
  'processing',
  'confirmed',
  'canceled',
  'cancelpending',
  'partiallydelivered',
  'delivered',
];

const styles = StyleSheet.create({
  confirmation: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: '#1592E6',
  },
  words: { flex: 1, gap: 4 },
  yes: {
    minHeight: 44,
    minWidth: 96,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: '#1592E6',
  },
});
