import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AlertModal, Icon, palette, Touchable, VelmoraText } from '#/components';
import { labelFor } from '#/core/format';
import { checkIsBackToBack } from '#/core/orders';
import type { ShipmentRecord } from '#/core/records/orders';
import { errorToast, successToast } from '#/core/report';
import { useAppSelector } from '#/core/store';
import {
  backToBackDeliveryConfirm,
  deliveryConfirm,
  deliveryConfirmWithoutEncryption,
} from '#/services/orders';

import { useOrderConfig, useOrderTexts } from '../texts';
import { type ShipmentStatusKey, statusChecker } from './status';

interface DeliveryConfirmationProps {
  shipmentNo: string;
  /** Runs the request. */
  run: (request: () => Promise<void>) => void;
}

/** Lets customers confirm that a shipment has arrived. */
export function DeliveryConfirmation({ shipmentNo, run }: DeliveryConfirmationProps) {
  const texts = useOrderTexts();
  const { hideVerificationButtonNew, enableEncryption } = useOrderConfig();
  const country = useAppSelector((state) => state.auth.country);
  const [isDialogOpen, setDialogOpen] = useState(false);

  async function confirm() {
    setDialogOpen(false);
    const { success } = await sendConfirmation();
    if (success) successToast(texts.deliveryConfirmedLabel);
    else errorToast(texts.deliveryConfirmationFailed);
  }

  function sendConfirmation() {
    if (checkIsBackToBack(shipmentNo)) return backToBackDeliveryConfirm(shipmentNo);
    if (enableEncryption) return deliveryConfirm(shipmentNo, country);
    return deliveryConfirmWithoutEncryption(shipmentNo);
  }

  if (hideVerificationButtonNew) return null;
  return (
    <View style={styles.confirmation}>
      <Icon name="parcel" size={24} color="#1592E6" />
      <View style={styles.text}>
        <VelmoraText variant="T14" bold>
          {texts.didYouReceived}
        </VelmoraText>
        <VelmoraText variant="T11" mediumText>
          {texts.didYouReceivedDescription}
        </VelmoraText>
      </View>
      <Touchable
        label={labelFor(texts.yesReceived, shipmentNo)}
        onPress={() => setDialogOpen(true)}
        style={styles.yes}
      >
        <VelmoraText variant="T12" color={palette.white}>
          {texts.yesReceived}
        </VelmoraText>
      </Touchable>
      <AlertModal
        visible={isDialogOpen}
        header={texts.warningLabel}
        description={texts.areYouSure}
        mainButton={{ enabled: true, label: texts.okLabel }}
        mainButtonPress={() => run(confirm)}
        cancelButton={{ enabled: true, label: texts.cancelLabel }}
        onClose={() => setDialogOpen(false)}
      />
    </View>
  );
}

/** True for online shipments that may have arrived and have a delivery service reference. */
export const canConfirmDelivery = ({
  shipment: { status, lsReference },
  isStoreOrder,
}: {
  shipment: ShipmentRecord;
  isStoreOrder?: boolean;
}) =>
  !isStoreOrder && !!lsReference && !nonConfirmableStatuses.includes(statusChecker(status).status);

const nonConfirmableStatuses: ShipmentStatusKey[] = [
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
  text: { flex: 1, gap: 4 },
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
