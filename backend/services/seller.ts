/*
 * Lets a seller's system mark a parcel as delivered. The request must carry the seller token, then
 * its encrypted order reference is decrypted to find the parcel, and the delivery is confirmed in
 * the shared shop state.
 */
import { restService } from '../http/rest';
import { findShipment } from '../shop/orders';
import { confirmDelivery } from '../shop/orders/shipmentStatus';
import { decryptReference } from './delivery';
import { requireServiceToken } from './serviceTokens';

/** Confirms deliveries by marketplace sellers. */
export const sellerService = restService('seller', '/seller', {
  'POST /api/v4/update-delivery-status': (context) => {
    // Runs first, so a wrong token ends in a 403 before the reference is decrypted.
    requireServiceToken(context, 'SELLER_SERVICE_TOKEN');
    const parcel = findShipment(context.shop, decryptReference(context.body.order_reference));
    // An unknown parcel makes the optional chain undefined, which the negation turns into a
    // refusal. A number without the "BB" prefix and a status such as "Delivered" with a capital
    // get the same answer.
    if (!parcel?.shipment.number.startsWith('BB') || context.body.status !== 'delivered') {
      return { success: false, message: 'We couldn’t find this shipment' };
    }
    confirmDelivery(context.shop, parcel);
    return { success: true };
  },
});
