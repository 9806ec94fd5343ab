import { decrypt } from '#/core/cipher';

import { restService } from '../http/rest';
import { findOwnShipment } from '../shop/orders';
import { confirmDelivery } from '../shop/orders/shipmentStatus';
import { asString } from './responses';
import { secretOf } from './serviceTokens';

/** Customers confirm here that a parcel has arrived. */
export const deliveryService = restService('delivery', '/delivery', {
  'POST /rest/v1/order/update-delivery-status': (context) => {
    const shipment = findOwnShipment(context, decryptReference(context.body.referenceNo));
    if (!shipment) return { statusCode: 404, message: 'We couldn’t find this shipment' };
    confirmDelivery(context.shop, shipment);
    return { statusCode: 200 };
  },
});

/** Shipment numbers travel sealed; one that cannot be opened names nothing. */
export function decryptReference(encrypted: unknown): string {
  try {
    return decrypt(secretOf('OMS_ENCRYPTION_KEY'), asString(encrypted));
  } catch {
    return '';
  }
}
