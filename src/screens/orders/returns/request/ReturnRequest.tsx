import { StyleSheet } from 'react-native';

import { Loader, LoadFailure, OrdersHeader, palette, Screen } from '#/components';
import { useParams } from '#/core/routes';

import { useOrder } from '../../details/useOrder';
import { ReturnForm } from './ReturnForm';
import { useReturnRequestTexts } from './texts';

export function ReturnRequest() {
  const { product, orderRef, ...orderType } = useParams<'SCREEN_NAME_RETURN_REQUEST'>();
  const route = { item: { referenceNo: orderRef }, ...orderType };
  const texts = useReturnRequestTexts();
  const { order, isLoading, refetch } = useOrder(route);
  return (
    <Screen
      headerColor={palette.grey_10}
      header={
        <OrdersHeader
          mainTitle={texts.t_returnRequestLabel}
          description={texts.t_createReturnRequest}
        />
      }
    >
      {order && <ReturnForm product={product} order={order} route={route} />}
      {isLoading && <Loader />}
      {!order && !isLoading && <LoadFailure onRetry={refetch} style={styles.fill} />}
    </Screen>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
