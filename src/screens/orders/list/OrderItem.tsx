import { StyleSheet, View } from 'react-native';

import {
  LineItem,
  LoadingOverlay,
  palette,
  Seperator,
  SmallButton,
  useLanguage,
  VelmoraText,
} from '#/components';
import { isolateLtr, formatShortDateTime } from '#/core/format';
import type { OrderListItem, OrderListLine } from '#/core/records/orders';
import { navigate, push } from '#/core/routes';
import { useAsyncAction } from '#/core/useAsyncAction';
import { HorizontalScrollView } from '#/platform/list';

import { InvoiceButton, type InvoiceButtonProps } from '../InvoiceButton';
import { ReviewButtons } from '../review/ReviewButtons';
import { getStatusText } from '../shipment/status';
import { useOrderTexts } from '../texts';

interface OrderItemProps {
  order: OrderListItem;
  isStoreOrder: boolean;
}

/** An order with its items and actions. */
export function OrderItem({ order, isStoreOrder }: OrderItemProps) {
  const texts = useOrderTexts();
  const [isBusy, run] = useAsyncAction((action: () => Promise<void>) => action());
  const { referenceNo, createdAt, items = [], awsNo, rescheduleLink } = order;
  const isCnc = /cnc/i.test(referenceNo);
  const placedOn = formatShortDateTime(createdAt);
  const openDetails = () =>
    navigate('MyOrderDetails', { item: order, isStoreOrder, isCnc, rescheduleLink, awsNo });
  return (
    <View style={styles.card}>
      <VelmoraText variant="T14" mediumText>
        {isolateLtr(`#${referenceNo}`)}
      </VelmoraText>
      <VelmoraText variant="T12" color={palette.grey_7}>
        {placedOn && texts.placedOnMobile.replace('{created_at}', placedOn)}
      </VelmoraText>
      <Seperator />
      <Lines items={items} isCnc={isCnc} />
      <Seperator />
      <View style={styles.buttons}>
        <SmallButton
          label={texts.orderDetails}
          accessibilityLabel={`${texts.orderDetails}: ${referenceNo}`}
          onPress={openDetails}
        />
        {isStoreOrder ? <StoreInvoice order={order} run={run} /> : <ReviewButtons order={order} />}
      </View>
      {isBusy && <LoadingOverlay />}
    </View>
  );
}

/** A single item takes the full width. Several are scrolled horizontally. */
function Lines({ items, isCnc }: { items: OrderListLine[]; isCnc: boolean }) {
  const [firstLine, ...otherLines] = items;
  if (firstLine && otherLines.length === 0) return <Line line={firstLine} isCnc={isCnc} />;
  return (
    <HorizontalScrollView contentContainerStyle={styles.lines}>
      {items.map((line, index) => (
        <View key={`${line.sku}-${index}`} style={styles.scrolledLine}>
          <Line line={line} isCnc={isCnc} />
        </View>
      ))}
    </HorizontalScrollView>
  );
}

function Line({ line, isCnc }: { line: OrderListLine; isCnc: boolean }) {
  const texts = useOrderTexts();
  const language = useLanguage();
  const { name, qty, image, sku, status = '' } = line;
  return (
    <LineItem
      image={image}
      name={name}
      details={[!isCnc && `${texts.qty}: ${qty ?? ''}`]}
      onPress={() => push('PDP', { productId: sku })}
    >
      <VelmoraText variant="T12">
        {`${texts.status} - `}
        <VelmoraText variant="T12" semiBold color={statusColor(status)}>
          {getStatusText(status, language)}
        </VelmoraText>
      </VelmoraText>
    </LineItem>
  );
}

const statusColors: Partial<Record<string, string>> = {
  delivered: palette.green_6,
  processing: palette.green_6,
  canceled: palette.red,
};
const statusColor = (status: string) => statusColors[status.toLowerCase()] ?? palette.black;

const invoiceLabels = { en: 'Invoice', ar: 'الفاتورة' };

interface StoreInvoiceProps extends Pick<InvoiceButtonProps, 'run'> {
  order: OrderListItem;
}

function StoreInvoice({ order: { awsNo, receiptLink }, run }: StoreInvoiceProps) {
  const language = useLanguage();
  if (!awsNo || !receiptLink) return null;
  return (
    <InvoiceButton
      label={invoiceLabels[language]}
      number={awsNo}
      getInvoiceUrl={async () => receiptLink}
      run={run}
    />
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 16, backgroundColor: palette.white },
  lines: { gap: 10 },
  scrolledLine: { width: 270 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
