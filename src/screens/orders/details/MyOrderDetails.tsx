import { ScrollView, StyleSheet, View } from 'react-native';

import {
  GeneralSeperator,
  LoaderModal,
  OrdersHeader,
  palette,
  Screen,
  SmallButton,
  useAccessibilityAnnouncement,
  useCommonStrings,
  VelmoraText,
} from '#/components';
import { Illustration } from '#/components/illustration/Illustration';
import { formatShortDateTime } from '#/core/format';
import { type RootStackRoutes, useParams } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { usePullToRefresh } from '#/core/usePullToRefresh';
import { RefreshControl } from '#/platform/refresh';

import { Shipment } from '../shipment/Shipment';
import { OrdersSignInPrompt } from '../OrdersSignInPrompt';
import { useOrderConfig, useOrderTexts } from '../texts';
import { OrderAddress } from './OrderAddress';
import { OrderPayment, OrderTotals } from './OrderTotals';
import { useOrder } from './useOrder';

export function MyOrderDetails() {
  const route = useParams<'MyOrderDetails'>();
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  // Remount for another order, or after signing in.
  return <OrderPage key={`${route.item.referenceNo} ${isSignedIn}`} route={route} />;
}

function OrderPage({ route }: { route: RootStackRoutes['MyOrderDetails'] }) {
  const { item, isCnc = false, isStoreOrder, rescheduleLink } = route;
  const texts = useOrderTexts();
  const { order, isLoading, refetch } = useOrder(route);
  const { refreshing, onRefresh } = usePullToRefresh(refetch);
  // Links only contain the order number.
  const placedOn = formatShortDateTime(item.createdAt ?? order?.orderDate);
  const shipments = order?.shippingItemsInfo?.shipments ?? [];
  return (
    <Screen
      headerColor={palette.white_2}
      header={
        <OrdersHeader
          mainTitle={texts.orderDetails || 'Order details'}
          description={`${texts.orderId} - ${item.referenceNo}`}
          footer={placedOn && texts.placedOnMobile.replace('{created_at}', placedOn)}
        />
      }
    >
      {!order && !isLoading && <NotFound reference={item.referenceNo} onRetry={refetch} />}
      {order && (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}
          showsVerticalScrollIndicator={false}
        >
          <OrderAddress order={order} />
          <GeneralSeperator />
          {shipments.map((shipment, index) => (
            <Shipment
              key={shipment.shipmentNo}
              shipment={shipment}
              orderReference={item.referenceNo}
              orderDate={order.orderDate}
              current={index + 1}
              length={shipments.length}
              currency={order.currency}
              giftCards={order.giftCardInfo?.giftCards}
              isStoreOrder={isStoreOrder}
              rescheduleLink={rescheduleLink}
            />
          ))}
          <ReturnTerms />
          <GeneralSeperator />
          <OrderPayment order={order} />
          <GeneralSeperator />
          <OrderTotals order={order} isCnc={isCnc} />
        </ScrollView>
      )}
      <LoaderModal visible={isLoading || refreshing} showLoader />
    </Screen>
  );
}

function ReturnTerms() {
  const texts = useOrderTexts();
  const { enableReturnInstructions } = useOrderConfig();
  if (!enableReturnInstructions) return null;
  return (
    <>
      <GeneralSeperator />
      <View style={styles.terms}>
        <VelmoraText variant="T16" mediumText>
          {texts.returnInstructionHeader}
        </VelmoraText>
        <VelmoraText variant="T13">{texts.returnDec}</VelmoraText>
      </View>
    </>
  );
}

interface NotFoundProps {
  reference: string;
  onRetry: () => void;
}

function NotFound({ reference, onRetry }: NotFoundProps) {
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  const { somethingWrong } = useOrderTexts();
  const { tryAgain } = useCommonStrings();
  useAccessibilityAnnouncement(isSignedIn ? somethingWrong : undefined, { announceOnMount: true });
  if (!isSignedIn) return <OrdersSignInPrompt reference={reference} />;
  return (
    <View style={styles.error}>
      <Illustration name="error" size={150} />
      <VelmoraText variant="T22" center>
        {somethingWrong}
      </VelmoraText>
      <SmallButton label={tryAgain} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  terms: { gap: 8, padding: 16, backgroundColor: palette.white },
  error: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
});
