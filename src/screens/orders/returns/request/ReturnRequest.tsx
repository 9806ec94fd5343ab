import { StyleSheet } from 'react-native';

import { Loader, LoadFailure, OrdersHeader, palette, Screen } from '#/components';
import { useParams } from '#/core/routes';

import { findOrderLine } from '../../claims/lines';
import { useOrder } from '../../details/useOrder';
import { ReturnForm } from './ReturnForm';
import { useReturnRequestTexts } from './texts';

export function ReturnRequest() {
  const { product, orderRef, ...orderType } = useParams<'SCREEN_NAME_RETURN_REQUEST'>();
  const route = { item: { referenceNo: orderRef }, ...orderType };
  const texts = useReturnRequestTexts();
  const { order, isNotFound, isFetching, isFetchedAfterMount, refetch } = useOrder(route);

  function renderBody() {
    const currentProduct = findOrderLine(order, product) ?? product;
    // Part of the quantity may have been returned on another device, so a cached order is only used
    // if it can’t be refetched.
    if (isFetchedAfterMount && (order || isNotFound))
      return <ReturnForm product={currentProduct} order={order} route={route} />;
    return isFetching ? <Loader /> : <LoadFailure onRetry={refetch} style={styles.fill} />;
  }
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
      {renderBody()}
    </Screen>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
