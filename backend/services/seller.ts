import { restService } from '../frame/rest';
import { findShipment, moveShipment } from '../shop/orders';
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
    moveShipment(call.shop, parcel.shipment, 'Delivered');
    return { success: true };
  },
});
