import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  AlertModal,
  Icon,
  Loader,
  LoaderAnimation,
  palette,
  SmallButton,
  Touchable,
  VelmoraText,
} from '#/components';
import { openPage } from '#/core/links';
import { checkIsBackToBack } from '#/core/orders';
import type { OrderedGiftCard, ShipmentRecord } from '#/core/records/orders';
import { errorToast, successToast } from '#/core/report';
import { store, useAppSelector } from '#/core/store';
import { ordersHaveChanged } from '#/core/store/myAccount';
import { useBusy } from '#/core/useBusy';
import {
  backToBackDeliveryConfirm,
  deliveryConfirm,
  deliveryConfirmWithoutEncryption,
  handleOrderInvoice,
} from '#/services/orders';

import { AskedQuestions, HelpButton, useQuestions } from '../help/ShipmentHelp';
import { RescheduleButton } from '../reschedule/RescheduleButton';
import { useOrderSwitches, useOrderTexts } from '../texts';
import { deliveryText } from './deliveryTime';
import { OrderStatusCard } from './OrderStatusCard';
import { ShipmentItem } from './ShipmentItem';
import { type ShipmentStatusKey, statusChecker } from './status';

export interface ShipmentProps {
  shipment: ShipmentRecord;
  orderReference: string;
  orderDate?: string;
  /** Its place among the order's shipments, from 1. */
  current: number;
  length: number;
  currency?: string;
  giftCards?: OrderedGiftCard[];
  isStoreOrder?: boolean;
  rescheduleLink?: string;
}

/** One shipment of an order: where it is, what is in it, and what can be done about it. */
export function Shipment(props: ShipmentProps) {
  const { shipment, orderReference, current, length, currency, giftCards, isStoreOrder } = props;
  const texts = useOrderTexts();
  const questions = useQuestions(shipment);
  const title = texts.shipmentHeaderLabelMobile
    .replace('{current}', String(current))
    .replace('{total}', String(length))
    .replace('{shipmentNo}', shipment.shipmentNo);
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <VelmoraText variant="T14" mediumText flex accessibilityRole="header">
          {`#${title}`}
        </VelmoraText>
        {!isStoreOrder && <HelpButton {...props} questions={questions} />}
      </View>
      {canBeConfirmed(props) && <DeliveryConfirmation {...props} />}
      {!isStoreOrder && (
        <OrderStatusCard status={shipment.status} time={deliveryText(shipment, texts)} />
      )}
      {shipment.items?.map((line, index) => (
        <ShipmentItem
          key={`${line.sku}-${index}`}
          line={line}
          shipment={shipment}
          orderReference={orderReference}
          currency={currency}
          giftCard={giftCards?.find(({ sku }) => sku === line.sku)}
        />
      ))}
      <View style={styles.actions}>
        {!isStoreOrder && <RescheduleButton shipment={shipment} />}
        <StoreReschedule {...props} />
        <Invoice {...props} />
      </View>
      <AskedQuestions shipment={shipment} questions={questions} />
    </View>
  );
}

const settled: ShipmentStatusKey[] = [
  'pending',
  'processing',
  'confirmed',
  'canceled',
  'cancelpending',
  'partiallydelivered',
  'delivered',
];

/** A shipment that may have arrived, which the delivery service knows. */
export const canBeConfirmed = ({
  shipment: { status, lsReference },
  isStoreOrder,
}: Pick<ShipmentProps, 'shipment' | 'isStoreOrder'>) =>
  !isStoreOrder && !!lsReference && !settled.includes(statusChecker(status).status);

function DeliveryConfirmation({ shipment }: ShipmentProps) {
  const texts = useOrderTexts();
  const { hideVerificationButtonNew, enableEncryption } = useOrderSwitches();
  const country = useAppSelector((state) => state.auth.country);
  const [isAsking, setAsking] = useState(false);
  const [isConfirming, confirm] = useBusy(async () => {
    setAsking(false);
    const { shipmentNo } = shipment;
    const { success } = await (checkIsBackToBack(shipmentNo)
      ? backToBackDeliveryConfirm(shipmentNo)
      : enableEncryption
        ? deliveryConfirm(shipmentNo, country)
        : deliveryConfirmWithoutEncryption(shipmentNo));
    if (success) successToast(texts.deliveryConfirmedLabel);
    else errorToast(texts.deliveryConfirmationFailed);
  });
  if (hideVerificationButtonNew) return null;
  return (
    <View style={styles.confirmation}>
      <View style={styles.words}>
        <VelmoraText variant="T14" bold>
          {texts.didYouReceived}
        </VelmoraText>
        <VelmoraText variant="T11" mediumText>
          {texts.didYouReceivedDescription}
        </VelmoraText>
      </View>
      <Touchable
        label={texts.yesReceived}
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

/** What a store delivers is rescheduled on a page of its own. */
function StoreReschedule({ isStoreOrder, rescheduleLink }: ShipmentProps) {
  const { rescheduleDelivery } = useOrderTexts();
  const country = useAppSelector((state) => state.auth.country);
  if (!isStoreOrder || !rescheduleLink || country !== 'ae') return null;
  return (
    <SmallButton
      label={rescheduleDelivery}
      type="with-icon"
      Icon={<Icon name="calendar" size={16} />}
      onPress={async () => {
        await openPage(rescheduleLink);
        store.dispatch(ordersHaveChanged());
      }}
      extraStyle={styles.action}
    />
  );
}

function Invoice({ shipment: { shipmentNo, invoiceEligible } }: ShipmentProps) {
  const { downloadInvoiceLabel } = useOrderTexts();
  const { disableInvoicButtonV3 } = useOrderSwitches();
  const country = useAppSelector((state) => state.auth.country);
  const [isLoading, open] = useBusy(async () => {
    const { data } = await handleOrderInvoice(shipmentNo, country);
    if (!data || !(await openPage(data))) errorToast();
  });
  if (!invoiceEligible || disableInvoicButtonV3) return null;
  return (
    <SmallButton
      label={downloadInvoiceLabel}
      type="with-icon"
      Icon={isLoading ? <LoaderAnimation width={16} /> : <Icon name="download" size={16} />}
      onPress={open}
      extraStyle={styles.action}
    />
  );
}

const styles = StyleSheet.create({
  card: { gap: 14, paddingHorizontal: 16, paddingVertical: 16, backgroundColor: palette.white },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  // Often there is nothing to be done, and then no room for it.
  actions: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, marginTop: -14 },
  action: { marginTop: 14 },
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
