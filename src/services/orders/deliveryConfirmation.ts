import { getRemoteSetting } from '#/core/config/env';

import { ensureSuccess, type CodedResponse } from '../clients/ensureSuccess';
import { OmsDeliveryRestClient, OmsMobileRestClient } from '../clients/orders';
import { RejectedError } from '../clients/result';
import { generateEncryptedCode } from '../clients/encryptedCode';
import { SellerRestClient } from '../clients/seller';
import { changeOrders } from './change';

/** Confirms that a shipment has arrived. */
export const deliveryConfirm = (shipmentNo: string, country = 'ae') =>
  changeOrders(async () => {
    const { statusCode } = await OmsDeliveryRestClient.post<{ statusCode?: unknown }>(
      '/rest/v1/order/update-delivery-status',
      { referenceNo: await encryptNumber(shipmentNo), country },
    );
    if (statusCode !== 200) throw new RejectedError();
  });

/** Used if encryption is turned off in the screen settings. */
export const deliveryConfirmWithoutEncryption = (shipmentNo: string) =>
  changeOrders(async () => {
    const body = { order_token: btoa(shipmentNo) };
    ensureSuccess(
      await OmsMobileRestClient.post<CodedResponse>('/mobapi/v2/orders/update-delivered', body),
    );
  });

/** For shipments delivered by their seller. Their numbers begin with "BB". */
export const backToBackDeliveryConfirm = (shipmentNo: string) =>
  changeOrders(async () => {
    const { success } = await SellerRestClient.post<{ success?: unknown }>(
      '/api/v4/update-delivery-status',
      { order_reference: await encryptNumber(shipmentNo), status: 'delivered' },
    );
    if (success !== true) throw new RejectedError();
  });

const encryptNumber = (shipmentNo: string) =>
  generateEncryptedCode(getRemoteSetting('omsEncryptionKey', 'OMS_ENCRYPTION_KEY'), shipmentNo);
