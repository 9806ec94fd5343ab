import type { IosPKToken } from '@rnw-community/react-native-payments';
import { Platform } from 'react-native';

import { buildSettings } from '#/platform/buildSettings';
import { withOverlaysHidden } from '#/platform/overlay';

import { purchase } from './purchase';
import type { ApplePay, PaymentSheetRequest } from './types';

/** The sheet that waits for the end of a payment that the shopper has allowed. */
interface Sheet {
  token: IosPKToken;
  /** The shopper sees on it whether the payment went well. */
  close(isPaid: boolean): Promise<void>;
}

let sheet: Sheet | undefined;

export const applePay: ApplePay = {
  isAvailable: () => Platform.OS === 'ios' && buildSettings.APPLE_PAY_MERCHANTS !== '',

  async authorise(request) {
    try {
      sheet = await open(request);
      const { displayName, network } = sheet.token.paymentMethod;
      return { digital_wallet: 'APPLE_PAY', displayName, network };
    } catch (error) {
      if ((error as { code?: string }).code === CLOSED) return undefined;
      throw error;
    }
  },

  async pay(request) {
    if (!sheet) throw new Error('The shopper has not allowed a payment');
    const { token, close } = sheet;
    sheet = undefined;
    try {
      const answer = await purchase(request, token);
      await close(true);
      return answer;
    } catch (error) {
      await close(false);
      throw error;
    }
  },

  async cancel() {
    const left = sheet;
    sheet = undefined;
    await left?.close(false);
  },
};

/** How the wallet says that the shopper closed its sheet. */
const CLOSED = 'payment_error';

async function open(request: PaymentSheetRequest): Promise<Sheet> {
  const wallet = await import('@rnw-community/react-native-payments');
  const { Visa, Mastercard, Amex } = wallet.SupportedNetworkEnum;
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
  const payment = new wallet.PaymentRequest(
    [{ supportedMethods: wallet.PaymentMethodNameEnum.ApplePay, data: merchant }],
    { total: items.at(-1)!, displayItems: items.slice(0, -1) },
  );

  return new Promise((resolve, reject) => {
    const show = async () => {
      const response = await payment.show();
      await new Promise<void>((goOn) => {
        resolve({
          token: response.details.applePayToken,
          close: (isPaid) =>
            response
              .complete(wallet.PaymentComplete[isPaid ? 'SUCCESS' : 'FAIL'])
              .catch(() => {})
              .finally(goOn),
        });
      });
    };
    withOverlaysHidden(show).catch(reject);
  });
}
