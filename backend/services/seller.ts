import { restService } from '../frame/rest';
import { findShipment } from '../shop/orders';
import { confirmArrival } from '../shop/orders/stations';
import { openReference } from './delivery';
import { requireService } from './serviceTokens';

/** What other sellers deliver themselves is confirmed here. */
export const sellerService = restService('seller', '/seller', {
  'POST /api/v4/update-delivery-status': (call) => {
    requireService(call, 'SELLER_SERVICE_TOKEN');
    const parcel = findShipment(call.shop, openReference(call.body.order_reference));
    if (!parcel?.shipment.number.startsWith('BB') || call.body.status !== 'delivered') {
      return { success: false, message: 'We could not find this shipment' };
    }
    confirmArrival(call.shop, parcel);
    return { success: true };
  },
});
