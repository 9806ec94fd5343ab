import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet } from 'react-native';

import { LoadFailure, LoaderModal, OrdersHeader, palette, Screen } from '#/components';
import { useQueryKeys } from '#/core/queryKeys';
import { useParams } from '#/core/routes';
import { useAppSelector } from '#/core/store';
import { unwrap } from '#/services/clients/result';
import { getItemByOrderNumberForCancel } from '#/services/orders';

import { OrdersSignInPrompt } from '../OrdersSignInPrompt';
import { CancellationProduct } from './CancellationProduct';
import { useCancelTexts } from './texts';

/** Lists the items of a shipment, or a single one, with its cancellation options. */
export function CancelItemScreen() {
  const texts = useCancelTexts();
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  return (
    <Screen
      headerColor={palette.grey_10}
      header={
        <OrdersHeader
          mainTitle={texts.cancelItem}
          description={texts.eligibleItemsThatNotShipped}
        />
      }
    >
      {isSignedIn ? <Items /> : <OrdersSignInPrompt />}
    </Screen>
  );
}

function Items() {
  const route = useParams<'ITEM CANCELLATION'>();
  const { orderNo = '', shipmentNo, showIndividually, sku } = route;
  const country = useAppSelector((state) => state.auth.country);
  const { data, isLoadingError, refetch } = useQuery({
    queryKey: useQueryKeys().cancellableItems(orderNo),
    queryFn: () => unwrap(getItemByOrderNumberForCancel({ orderNo, country })),
  });
  const items = (data ?? []).filter(
    (item) => item.shipmentNo === shipmentNo && (!showIndividually || item.sku === sku),
  );
  if (isLoadingError) return <LoadFailure onRetry={refetch} style={styles.fill} />;
  return (
    <>
      <ScrollView contentContainerStyle={styles.items}>
        {items.map((item, index) => (
          <CancellationProduct key={`${item.sku}-${index}`} item={item} route={route} />
        ))}
      </ScrollView>
      <LoaderModal visible={!data} showLoader />
    </>
  );
}

const styles = StyleSheet.create({
  items: { gap: 12, padding: 16 },
  fill: { flex: 1 },
});
