import type { IosPKToken } from '@rnw-community/react-native-payments';
import { Platform } from 'react-native';

import { buildSettings } from '#/platform/buildSettings';
import { withOverlaysHidden } from '#/platform/overlay';

import { purchase } from './purchase';
import type { ApplePay, PaymentSheetRequest } from './types';

/** An authorised payment. The sheet stays open until the payment succeeds or fails. */
interface Sheet {
  token: IosPKToken;
  /** Shows the result of the payment first. */
  close(isPaid: boolean): Promise<void>;
}

let sheet: Sheet | undefined;

export const applePay: ApplePay = {
  isAvailable: () => Platform.OS === 'ios' && buildSettings.APPLE_PAY_MERCHANTS !== '',

  async authorise(request) {
    try {
      sheet = await showSheet(request);
      const { displayName, network } = sheet.token.paymentMethod;
      return { digital_wallet: 'APPLE_PAY', displayName, network };
    } catch (error) {
      if ((error as { code?: string }).code === CANCELLED) return undefined;
      throw error;
    }
  },

  async pay(request) {
    if (!sheet) throw new Error('The Apple Pay payment has not been authorised');
    const { token, close } = sheet;
    sheet = undefined;
    try {
      const result = await purchase(request, token);
      await close(!!result.fort_id);
      return result;
    } catch (error) {
      await close(false);
      throw error;
    }
  },

  async cancel() {
    const openSheet = sheet;
    sheet = undefined;
    await openSheet?.close(false);
  },
};

/** The error code when the customer closes the sheet. */
const CANCELLED = 'payment_error';

async function showSheet(request: PaymentSheetRequest): Promise<Sheet> {
  const payments = await import('@rnw-community/react-native-payments');
  const { Visa, Mastercard, Amex } = payments.SupportedNetworkEnum;
  const currency = request.currencyType ?? '';
  const merchant = {
    merchantIdentifier: request.merchant_identifier_apple,
    countryCode: request.countryCode,
    currencyCode: currency,
    supportedNetworks: [Visa, Mastercard, Amex],
  };
  const items = request.arrItem.map(({ price, productName }) => ({
    label: productName,
    amount: { currency, value: String(Number(price) / 100) },
  }));
  const payment = new payments.PaymentRequest(
    [{ supportedMethods: payments.PaymentMethodNameEnum.ApplePay, data: merchant }],
    { total: items.at(-1)!, displayItems: items.slice(0, -1) },
  );

  return new Promise((resolve, reject) => {
    const show = async () => {
      const response = await payment.show();
      await new Promise<void>((onClose) => {
        resolve({
          token: response.details.applePayToken,
          close: (isPaid) =>
            response
              .complete(payments.PaymentComplete[isPaid ? 'SUCCESS' : 'FAIL'])
              .catch(() => {})
              .finally(onClose),
        });
      });
    };
    withOverlaysHidden(show).catch(reject);
  });
}
