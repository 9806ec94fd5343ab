import { decrypt } from '#/core/cipher';

import { restService } from '../http/rest';
import { findOwnShipment } from '../shop/orders';
import { confirmDelivery } from '../shop/orders/shipmentStatus';
import { asString } from './responses';
import { secretOf } from './serviceTokens';

/** Lets customers confirm that a shipment has arrived. */
export const deliveryService = restService('delivery', '/delivery', {
  'POST /rest/v1/order/update-delivery-status': (context) => {
    const shipment = findOwnShipment(context, decryptReference(context.body.referenceNo));
    if (!shipment) return { statusCode: 404, message: 'We couldn’t find this shipment' };
    confirmDelivery(context.shop, shipment);
    return { statusCode: 200 };
  },
});

/** Returns an empty string if the shipment number can’t be decrypted. */
export function decryptReference(encrypted: unknown): string {
  try {
    return decrypt(secretOf('OMS_ENCRYPTION_KEY'), asString(encrypted));
  } catch {
    return '';
  }
}
