import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';

import { LineItem, Loader, OrdersHeader, palette, Screen, VelmoraText } from '#/components';
import { getCountryData } from '#/core/constants/countries';
import { formatEnglishDate, formatMoney } from '#/core/format';
import { useQueryKeys } from '#/core/queryKeys';
import { useParams } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { retryUnlessRejected, unwrap } from '#/services/clients/result';
import { getReturnItemDetails } from '#/services/returns';

import { AlertBoxMain } from '../../claims/AlertBoxMain';
import { getCurrentStep } from '../../claims/steps';
import { TrackingSheetButtonCard } from '../../claims/TrackingSheetButtonCard';
import { useOrderTexts } from '../../texts';
import { useReturnTexts } from '../texts';
import { getMessageByStatus } from './refundMessages';
import { UserReturnInfo } from './UserReturnInfo';

export function ReturnItemDetails() {
  const route = useParams<'RETURN_ITEM_DETAILS'>();
  const texts = useReturnTexts();
  const date = formatEnglishDate(route.returnDate, 'ddd, Do MMMM YYYY');
  return (
    <Screen
      headerColor={palette.grey_10}
      header={
        <OrdersHeader
          mainTitle={texts.t_header.replace('{returnId}', route.returnId ?? '')}
          description={date && texts.t_subHeader.replace('{date}', date)}
        />
      }
    >
      <Details />
    </Screen>
  );
}

function Details() {
  const route = useParams<'RETURN_ITEM_DETAILS'>();
  const texts = useReturnTexts();
  const { qty } = useOrderTexts();
  const country = useAppSelector((state) => state.auth.country);
  const { returnId = '', orderId = '', sku = '' } = route;
  const item = { return_no: returnId, shipmentNo: orderId, sku };
  const {
    data: history,
    isLoading,
    failureCount,
  } = useQuery({
    queryKey: useQueryKeys().return(item),
    queryFn: () => unwrap(getReturnItemDetails(item)),
    retry: retryUnlessRejected,
  });
  // The request is also displayed without its status.
  if (isLoading && failureCount === 0) return <Loader />;

  const { currency = getCountryData({ country })?.currency, statuses } = history ?? {};
  const steps = statuses ?? [];
  const current = getCurrentStep(steps);
  const refundMessage = getMessageByStatus(current ?? {}, currency, {
    refund: texts.originalPaymentModeMessages,
    wallet: texts.walletModeMessages,
  });
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {current?.statusKey === 'scheduledpickup' && (
        <ReturnInfoCard
          pickupAddressDate={current.scheduledOn}
          address={route.address || history?.address}
        />
      )}
      {refundMessage ? <AlertBoxMain type="info_1_finished" description={refundMessage} /> : null}
      <TrackingSheetButtonCard
        steps={steps}
        labelIfDate={texts.t_formattedDate}
        buttonLabel={texts.trackReturn}
        title={texts.returnStatus}
        noStepsMessage={texts.t_no_tracking_info}
      />
      <View style={styles.product}>
        <LineItem
          image={route.imageUrl}
          size={99}
          name={route.name}
          price={route.nowPrice ? formatMoney(currency, route.nowPrice) : undefined}
          details={[!!route.qty && `${qty} - ${route.qty}`]}
        />
        <UserReturnInfo {...route} />
      </View>
    </ScrollView>
  );
}

interface ReturnInfoCardProps {
  pickupAddressDate?: string;
  address?: string;
}

/** Date and address of the return pickup. */
function ReturnInfoCard({ pickupAddressDate, address }: ReturnInfoCardProps) {
  const texts = useReturnTexts();
  const day = formatEnglishDate(pickupAddressDate, 'dddd, Do MMMM YYYY');
  return (
    <View style={styles.pickup}>
      {day ? (
        <VelmoraText variant="T14" mediumText color={palette.red_2}>
          {`${texts.t_returnPickup}: `}
          <VelmoraText variant="T14" mediumText color={palette.black_3}>
            {day}
          </VelmoraText>
        </VelmoraText>
      ) : null}
      {address ? (
        <>
          <VelmoraText variant="T13" mediumText>
            {`${texts.pickAddressLabel}: `}
          </VelmoraText>
          <VelmoraText variant="T13">{address}</VelmoraText>
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  product: { gap: 12, padding: 12, borderWidth: 1, borderRadius: 6, borderColor: palette.grey_12 },
  pickup: { gap: 6, padding: 12, borderWidth: 1, borderRadius: 6, borderColor: '#D4AF37' },
});
