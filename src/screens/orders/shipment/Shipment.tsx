import { StyleSheet, View } from 'react-native';

import { Icon, LoadingOverlay, palette, SmallButton, VelmoraText } from '#/components';
import { labelFor } from '#/core/format';
import { openUrl } from '#/core/links';
import type { OrderedGiftCard, ShipmentRecord } from '#/core/records/orders';
import { useAppSelector } from '#/core/store';
import { invalidateOrderData } from '#/core/queryKeys';
import { useAsyncAction } from '#/core/useAsyncAction';
import { handleOrderInvoice } from '#/services/orders';

import { ShipmentQuestions, HelpButton, useShipmentQuestions } from '../help/ShipmentHelp';
import { InvoiceButton, type InvoiceButtonProps } from '../InvoiceButton';
import { RescheduleButton } from '../reschedule/RescheduleButton';
import { useOrderConfig, useOrderTexts } from '../texts';
import { canConfirmDelivery, DeliveryConfirmation } from './DeliveryConfirmation';
import { formatDeliveryTime } from './deliveryTime';
import { OrderStatusCard } from './OrderStatusCard';
import { ShipmentItem } from './ShipmentItem';

interface ShipmentProps {
  shipment: ShipmentRecord;
  orderReference: string;
  orderDate?: string;
  /** Position among the order’s shipments, starting at 1. */
  current: number;
  length: number;
  currency?: string;
  giftCards?: OrderedGiftCard[];
  isStoreOrder?: boolean;
  rescheduleLink?: string;
}

/** A shipment with its status, items and actions. */
export function Shipment(props: ShipmentProps) {
  const { shipment, orderReference, current, length, currency, giftCards, isStoreOrder } = props;
  const texts = useOrderTexts();
  const questions = useShipmentQuestions(shipment);
  const [isBusy, run] = useAsyncAction((action: () => Promise<void>) => action());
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
      {canConfirmDelivery(props) && (
        <DeliveryConfirmation shipmentNo={shipment.shipmentNo} run={run} />
      )}
      {!isStoreOrder && (
        <OrderStatusCard status={shipment.status} time={formatDeliveryTime(shipment, texts)} />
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
        {!isStoreOrder && <RescheduleButton shipment={shipment} run={run} />}
        <StoreReschedule {...props} />
        <Invoice {...props} run={run} />
      </View>
      <ShipmentQuestions shipment={shipment} questions={questions} />
      {isBusy && <LoadingOverlay />}
    </View>
  );
}

/** Store deliveries are rescheduled on the website. */
function StoreReschedule({ shipment, isStoreOrder, rescheduleLink }: ShipmentProps) {
  const { rescheduleDelivery } = useOrderTexts();
  const country = useAppSelector((state) => state.auth.country);
  if (!isStoreOrder || !rescheduleLink || country !== 'ae') return null;
  return (
    <SmallButton
      label={rescheduleDelivery}
      accessibilityLabel={labelFor(rescheduleDelivery, shipment.shipmentNo)}
      type="with-icon"
      Icon={<Icon name="calendar" size={16} />}
      onPress={async () => {
        await openUrl(rescheduleLink);
        invalidateOrderData();
      }}
      extraStyle={styles.action}
    />
  );
}

function Invoice({
  shipment: { shipmentNo, invoiceEligible },
  run,
}: ShipmentProps & Pick<InvoiceButtonProps, 'run'>) {
  const { downloadInvoiceLabel } = useOrderTexts();
  const { disableInvoicButtonV3 } = useOrderConfig();
  const country = useAppSelector((state) => state.auth.country);
  if (!invoiceEligible || disableInvoicButtonV3) return null;
  return (
    <InvoiceButton
      label={downloadInvoiceLabel}
      number={shipmentNo}
      getInvoiceUrl={async () => (await handleOrderInvoice(shipmentNo, country)).data}
      run={run}
      style={styles.action}
    />
  );
}

const styles = StyleSheet.create({
  card: { gap: 14, paddingHorizontal: 16, paddingVertical: 16, backgroundColor: palette.white },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  // Offsets the card’s gap if there are no actions.
  actions: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, marginTop: -14 },
  action: { marginTop: 14 },
});
