import { StyleSheet } from 'react-native';

import { Loader, LoadFailure, OrdersHeader, palette, Screen } from '#/components';
import { useParams } from '#/core/routes';

import { findOrderLine } from '../../claims/lines';
import { useOrder } from '../../details/useOrder';
import { ReturnForm } from './ReturnForm';
import { useReturnRequestTexts } from './texts';

/** Asks for a line of an order to be taken back. */
export function ReturnRequest() {
  const { product, orderRef, ...kind } = useParams<'SCREEN_NAME_RETURN_REQUEST'>();
  const route = { item: { referenceNo: orderRef }, ...kind };
  const texts = useReturnRequestTexts();
  const { order, isNotFound, isLoading, refresh } = useOrder(route);

  function body() {
    // Pieces of it may have gone back since its page was opened.
    const now = findOrderLine(order, product) ?? product;
    if (order || isNotFound) return <ReturnForm product={now} order={order} route={route} />;
    return isLoading ? <Loader /> : <LoadFailure onRetry={refresh} style={styles.fill} />;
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
      {body()}
    </Screen>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
