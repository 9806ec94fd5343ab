import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import {
  AmountRow,
  Brand,
  CheckoutHeader,
  Icon,
  type IconName,
  Loader,
  MainButton,
  palette,
  Screen,
  Seperator,
  useLanguage,
  VelmoraText,
} from '#/components';
import { SuccessAnimation } from '#/components/illustration/SuccessAnimation';
import { formatDate, money } from '#/core/format';
import { piecePrice, slotText } from '#/core/orders';
import type { OrderDetails, PlacedShipment } from '#/core/records/orders';
import { useAppSelector } from '#/core/store';
import { backButton } from '#/platform/backButton';
import { Image } from '#/platform/image';

import { paymentText, shipmentKind, summaryValue } from './rules';
import { useConfirmationTexts } from './texts';
import { usePurchaseReport, useReviewRequest } from './useConfirmation';

/** The order that was just placed, or that it is still being worked on. */
export function OrderConfirmationScreen() {
  const texts = useConfirmationTexts();
  const { orderDetails, isOrderSucess, orderConfirmationLoading } = useAppSelector(
    (state) => state.orderConfirmation,
  );
  usePurchaseReport();
  const goOn = useReviewRequest();
  // Behind this screen stands a checkout whose cart is gone.
  useEffect(
    () =>
      backButton.watch(() => {
        backButton.leaveApp();
        return true;
      }),
    [],
  );

  function body() {
    if (isOrderSucess) return <PlacedOrder order={orderDetails} />;
    if (orderConfirmationLoading) return <Loader />;
    return (
      <VelmoraText variant="small" center style={styles.pending}>
        {texts.orderFailedMessage}
      </VelmoraText>
    );
  }
  return (
    <Screen
      header={<CheckoutHeader mainIcon={<Brand />} />}
      footer={
        <View style={styles.footer}>
          <MainButton label={texts.continueShopping} onPress={() => void goOn()} />
        </View>
      }
    >
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.page}>
        {body()}
      </ScrollView>
    </Screen>
  );
}

function PlacedOrder({ order }: { order: OrderDetails }) {
  const texts = useConfirmationTexts();
  const shipments = order.shipments ?? [];
  return (
    <>
      <View style={styles.success}>
        <SuccessAnimation />
        <VelmoraText variant="base" mediumText center accessibilityRole="header">
          {texts.yourOrderHasBeenPlace}
        </VelmoraText>
        <VelmoraText variant="T14" mediumText center>
          {`${texts.orderno} ${order.orderNo ?? ''}`}
        </VelmoraText>
        <VelmoraText variant="T13" center>
          {[texts.youWillReceiveAnEmailAt, order.email, texts.onceYourOrderIsConfirmed].join(' ')}
        </VelmoraText>
      </View>
      <Destination order={order} />
      {order.gateway ? (
        <Card icon="card" title={texts.paymentMethod}>
          <VelmoraText variant="T13">{paymentText(order, texts.walletLabel)}</VelmoraText>
        </Card>
      ) : null}
      <Company order={order} />
      <View style={styles.card}>
        {shipments.length > 1 && <MultipleDeliveries />}
        {shipments.map((shipment, index) => (
          <Shipment
            key={shipment.shipmentNo ?? index}
            shipment={shipment}
            place={index + 1}
            count={shipments.length}
            currency={order.currency}
          />
        ))}
        <Totals order={order} />
      </View>
    </>
  );
}

interface CardProps {
  icon: IconName;
  title: string;
  children: ReactNode;
}

const Card = ({ icon, title, children }: CardProps) => (
  <View style={styles.card}>
    <View style={styles.heading}>
      <Icon name={icon} size={18} />
      <VelmoraText variant="T15" mediumText accessibilityRole="header">
        {title}
      </VelmoraText>
    </View>
    {children}
  </View>
);

function Destination({ order }: { order: OrderDetails }) {
  const texts = useConfirmationTexts();
  const address = order.shippingDetails?.[0];
  if (!address) return null;
  const isPickup = order.shippingMethod === 'clickandcollect';
  const rows = [
    [texts.addressMobile, address.address1],
    [texts.telephoneMobile, address.telephone],
    [texts.alternateTelephoneMobile, address.alternatePhone],
  ];
  return (
    <Card
      icon={isPickup ? 'store' : 'location'}
      title={isPickup ? texts.pickupAddress : texts.shippingAddress}
    >
      <VelmoraText variant="T14" mediumText>
        {[address.fname, address.lname].filter(Boolean).join(' ')}
      </VelmoraText>
      {rows.map(([label, value]) =>
        value ? <VelmoraText key={label} variant="T13">{`${label}: ${value}`}</VelmoraText> : null,
      )}
    </Card>
  );
}

function Company({ order }: { order: OrderDetails }) {
  const texts = useConfirmationTexts();
  const company = order.shippingDetails?.[0]?.companyInfo;
  if (!company?.isUsedBillingAddress) return null;
  return (
    <Card icon="work" title={texts.companyInfo}>
      <VelmoraText variant="T13">{`${texts.companyName}: ${company.companyName ?? ''}`}</VelmoraText>
      <VelmoraText variant="T13">{`${texts.trnNo}: ${company.TRN ?? ''}`}</VelmoraText>
    </Card>
  );
}

function MultipleDeliveries() {
  const { shipOrderSoon } = useConfirmationTexts();
  const country = useAppSelector((state) => state.auth.country);
  if (country !== 'ae') return null;
  return (
    <View style={styles.notice}>
      <VelmoraText variant="T13">{shipOrderSoon}</VelmoraText>
    </View>
  );
}

interface ShipmentProps {
  shipment: PlacedShipment;
  place: number;
  count: number;
  currency?: string;
}

function Shipment({ shipment, place, count, currency }: ShipmentProps) {
  const texts = useConfirmationTexts();
  const language = useLanguage();
  const { shipmentNo, deliveryDate, timeSlot, items } = shipment;
  const day = formatDate(deliveryDate, 'monthDate', language);
  const arrival = [day, timeSlot && slotText(timeSlot)].filter(Boolean).join(', ');
  return (
    <View style={styles.shipment}>
      <View style={styles.apart}>
        <VelmoraText variant="T13" mediumText>{`# ${shipmentNo}`}</VelmoraText>
        {count > 1 && (
          <VelmoraText variant="T12">
            {texts.shipmentNumberlabel
              .replace('{current}', String(place))
              .replace('{total}', String(count))}
          </VelmoraText>
        )}
      </View>
      <View style={styles.steps}>
        {[0, 1, 2, 3].map((step) => (
          <View key={step} style={[styles.step, step === 0 && styles.reached]} />
        ))}
      </View>
      <View style={styles.apart}>
        <VelmoraText variant="T13" bold flex>
          {shipmentKind(shipment, texts)}
        </VelmoraText>
        {arrival ? (
          <VelmoraText variant="T12" italic color="#20CB81">
            {`${texts.arrivedBy} ${arrival}`}
          </VelmoraText>
        ) : null}
      </View>
      {items?.map((item, index) => (
        <View key={item.id ?? index} style={styles.item}>
          <Image source={item.image} fit="contain" style={styles.picture} />
          <View style={styles.words}>
            <VelmoraText variant="T13" numberOfLines={2}>
              {item.name}
            </VelmoraText>
            <VelmoraText variant="T12">{`${texts.qty} - ${item.qty}`}</VelmoraText>
            <VelmoraText variant="T12">{`${texts.sku} - ${item.sku}`}</VelmoraText>
            <VelmoraText variant="T13" mediumText>
              {money(currency, piecePrice(item.nowPrice, item.customizationInfo))}
            </VelmoraText>
          </View>
        </View>
      ))}
      <Seperator />
    </View>
  );
}

function Totals({ order }: { order: OrderDetails }) {
  const texts = useConfirmationTexts();
  const { currency, subTotal, orderTotal } = order;
  return (
    <View style={styles.totals}>
      <VelmoraText variant="small" mediumText accessibilityRole="header">
        {texts.orderSummery}
      </VelmoraText>
      <AmountRow label={texts.subtotal} value={money(currency, subTotal ?? 0)} />
      {texts.orderSummaryItems.map((row) => {
        const value = summaryValue(order, row);
        const color = row.type === 'redeem' ? palette.green_4 : undefined;
        return value && <AmountRow key={row.id} label={row.label} value={value} color={color} />;
      })}
      <AmountRow
        label={texts.youPayed}
        value={money(currency, orderTotal ?? 0)}
        variant="base"
        mediumText
      />
      <VelmoraText variant="T10" color={palette.grey_4}>
        {`(${texts.inclusiveOfAllTaxes})`}
      </VelmoraText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.white_2 },
  pending: { margin: 32 },
  success: { alignItems: 'center', gap: 8, padding: 20, backgroundColor: palette.white },
  card: { gap: 10, marginTop: 10, padding: 16, backgroundColor: palette.white },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  notice: { padding: 10, backgroundColor: '#FFF4D5' },
  shipment: { gap: 10 },
  apart: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  steps: { flexDirection: 'row', gap: 6 },
  step: { flex: 1, height: 4, borderRadius: 2, backgroundColor: palette.grey_3 },
  reached: { backgroundColor: '#20CB81' },
  item: { flexDirection: 'row', gap: 12 },
  picture: { width: 82, height: 82 },
  words: { flex: 1, gap: 4 },
  totals: { gap: 8 },
  footer: { padding: 12, backgroundColor: palette.white },
});
