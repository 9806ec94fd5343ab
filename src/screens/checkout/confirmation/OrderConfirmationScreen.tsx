import { ScrollView, StyleSheet, View } from 'react-native';

import {
  Logo,
  CheckoutHeader,
  Loader,
  MainButton,
  palette,
  Screen,
  ScreenTitle,
  PriceBreakdown,
  useBackHandler,
  VelmoraText,
} from '#/components';
import { SuccessAnimation } from '#/components/illustration/SuccessAnimation';
import { CLICK_AND_COLLECT, GIFT_CARD } from '#/core/constants/delivery';
import { formatMoney } from '#/core/format';
import type { OrderDetails } from '#/core/records/orders';
import { useAppSelector } from '#/core/store';
import { backButton } from '#/platform/backButton';

import { Destination } from './Destination';
import { GiftCards } from './GiftCards';
import { ScheduleInstallationButton } from './ScheduleInstallationButton';
import { Company, Payment } from './Payment';
import { canScheduleInstallation, formatSummaryValue } from './rules';
import { Shipment } from './Shipment';
import { useConfirmationTexts } from './texts';
import { useRestoreOrder } from './useRestoreOrder';
import { usePurchaseAnalytics } from './usePurchaseAnalytics';
import { useAppReviewRequest } from './useAppReviewRequest';

/** Shows the placed order, or that it’s still being processed. */
export function OrderConfirmationScreen() {
  const texts = useConfirmationTexts();
  const { orderDetails, isOrderSucess, orderConfirmationLoading } = useAppSelector(
    (state) => state.orderConfirmation,
  );
  useRestoreOrder();
  usePurchaseAnalytics();
  const continueShopping = useAppReviewRequest();
  useBackHandler(leaveApp);

  function renderBody() {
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
      header={<CheckoutHeader mainIcon={<Logo />} />}
      footer={
        <View style={styles.footer}>
          <MainButton
            icon="forward"
            label={texts.continueShopping}
            onPress={() => void continueShopping()}
          />
        </View>
      }
    >
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        {renderBody()}
      </ScrollView>
    </Screen>
  );
}

/** Going back would open the checkout with an empty cart. */
function leaveApp() {
  backButton.leaveApp();
  return true;
}

const PlacedOrder = ({ order }: { order: OrderDetails }) => (
  <>
    <Success order={order} />
    <Destination order={order} />
    <Payment order={order} />
    <Company order={order} />
    <View style={styles.items}>
      {order.shippingMethod === GIFT_CARD ? (
        <GiftCards order={order} />
      ) : (
        <>
          <Shipments order={order} />
          {canScheduleInstallation(order) && <ScheduleInstallationButton />}
        </>
      )}
      <Totals order={order} />
    </View>
  </>
);

function Success({ order }: { order: OrderDetails }) {
  const texts = useConfirmationTexts();
  return (
    <View style={styles.success}>
      <SuccessAnimation />
      <ScreenTitle variant="base" mediumText center>
        {texts.yourOrderHasBeenPlace}
      </ScreenTitle>
      {order.shippingMethod !== GIFT_CARD && (
        <VelmoraText variant="T14" mediumText center>
          {`${texts.orderno} ${order.orderNo ?? ''}`}
        </VelmoraText>
      )}
      <VelmoraText variant="T13" center>
        {[texts.youWillReceiveAnEmailAt, order.email, texts.onceYourOrderIsConfirmed].join(' ')}
      </VelmoraText>
    </View>
  );
}

function Shipments({ order }: { order: OrderDetails }) {
  const shipments = order.shipments ?? [];
  const { shipOrderSoon } = useConfirmationTexts();
  const country = useAppSelector((state) => state.auth.country);
  const count = shipments.length;
  return (
    <>
      {count > 1 && country === 'ae' && (
        <View style={styles.notice}>
          <VelmoraText variant="T13">{shipOrderSoon}</VelmoraText>
        </View>
      )}
      {shipments.map((shipment, index) => (
        <Shipment
          key={shipment.shipmentNo ?? index}
          shipment={shipment}
          position={index + 1}
          count={count}
          currency={order.currency}
          isPickup={order.shippingMethod === CLICK_AND_COLLECT}
        />
      ))}
    </>
  );
}

function Totals({ order }: { order: OrderDetails }) {
  const texts = useConfirmationTexts();
  const { currency, subTotal, orderTotal } = order;
  const summaryRows = texts.orderSummaryItems.map((row) => ({
    label: row.label,
    value: formatSummaryValue(order, row) ?? '',
    isRedeemed: row.type === 'redeem',
  }));
  return (
    <PriceBreakdown
      title={texts.orderSummery}
      rows={[
        { label: texts.subtotal, value: formatMoney(currency, subTotal ?? 0) },
        ...summaryRows,
      ]}
      total={{ label: texts.youPayed, value: formatMoney(currency, orderTotal ?? 0) }}
      note={texts.inclusiveOfAllTaxes}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.white_2 },
  /** Centres the loader. */
  content: { flexGrow: 1 },
  pending: { margin: 32 },
  success: { alignItems: 'center', gap: 8, padding: 20, backgroundColor: palette.white },
  items: { gap: 10, marginTop: 10, padding: 16, backgroundColor: palette.white },
  notice: { padding: 10, backgroundColor: '#FFF4D5' },
  footer: { padding: 12, backgroundColor: palette.white },
});
