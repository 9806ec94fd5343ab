import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import {
  GeneralSeperator,
  LoadFailure,
  LoaderModal,
  OrdersHeader,
  palette,
  Screen,
} from '#/components';
import { EmptyState } from '#/components/illustration/EmptyState';
import { CUSTOMER_INFO } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_ACCOUNT } from '#/core/constants/screens';
import { useQueryKeys } from '#/core/queryKeys';
import { useTexts } from '#/core/settings';
import { store, useAppSelector } from '#/core/store';
import { usePullToRefresh } from '#/core/usePullToRefresh';
import { List } from '#/platform/list';
import { unwrap } from '#/services/clients/result';
import { getSignedInCustomer } from '#/services/customer';
import { getReturnData } from '#/services/returns';

import { OrdersSignInPrompt } from '../OrdersSignInPrompt';
import { ReturnItem } from './ReturnItem';

const defaults = {
  returnHeader: 'My Returns',
  viewDesc: 'View Your Return List',
  noReturn: 'No Return History',
  noReturnDesc: 'No Return of transactions made on dovuziroroz',
};

const useListTexts = () => useTexts(SCREEN_NAME_MY_ACCOUNT, CUSTOMER_INFO, defaults);

export function MyReturns() {
  const texts = useListTexts();
  const isSignedIn = useAppSelector((state) => !!state.auth.authToken);
  return (
    <Screen
      headerColor={palette.grey_10}
      header={<OrdersHeader mainTitle={texts.returnHeader} description={texts.viewDesc} />}
    >
      {isSignedIn ? <Returns /> : <OrdersSignInPrompt />}
    </Screen>
  );
}

async function fetchReturns() {
  const customer = await getSignedInCustomer();
  const { country } = store.getState().auth;
  if (!customer?._id) throw new Error('The profile could not be loaded');
  return unwrap(getReturnData({ customer_id: customer._id, start: 0, limit: 10, country }));
}

function Returns() {
  const { data, isLoadingError, refetch } = useQuery({
    queryKey: useQueryKeys().returns,
    queryFn: fetchReturns,
  });
  const pullToRefresh = usePullToRefresh(refetch);
  if (isLoadingError) return <LoadFailure onRetry={refetch} style={styles.fill} />;
  if (!data) return <LoaderModal visible showLoader />;
  return (
    <List
      items={data}
      // The items of a return may have the same ID.
      keyExtractor={({ returnDetails }, index) => `${returnDetails?.returnId} ${index}`}
      renderItem={(item) => (
        <View key={item.returnDetails?.returnId}>
          <ReturnItem item={item} />
          <GeneralSeperator />
        </View>
      )}
      empty={<NoReturns />}
      {...pullToRefresh}
      style={styles.fill}
    />
  );
}

function NoReturns() {
  const texts = useListTexts();
  return (
    <EmptyState
      illustration="emptyReturns"
      title={texts.noReturn}
      description={texts.noReturnDesc}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
