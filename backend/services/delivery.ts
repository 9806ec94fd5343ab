import { decrypt } from '#/core/cipher';

import { restService } from '../frame/rest';
import { findOwnShipment } from '../shop/orders';
import { confirmArrival } from '../shop/orders/stations';
import { textOf } from './answers';
import { secretOf } from './serviceTokens';

/** Customers confirm here that a parcel has arrived. */
export const deliveryService = restService('delivery', '/delivery', {
  'POST /rest/v1/order/update-delivery-status': (call) => {
    const parcel = findOwnShipment(call, openReference(call.body.referenceNo));
    if (!parcel) return { statusCode: 404, message: 'We could not find this shipment' };
    confirmArrival(call.shop, parcel);
    return { statusCode: 200 };
  },
});

/** Shipment numbers travel sealed; one that cannot be opened names nothing. */
export function openReference(sealed: unknown): string {
  try {
    return decrypt(secretOf('OMS_ENCRYPTION_KEY'), textOf(sealed));
  } catch {
    return '';
  }
}
