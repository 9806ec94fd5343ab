import { PLACE_ORDER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { ATTRIBUTION_VALUE_KEY } from '#/core/constants/storageKeys';
import type { PaymentMethodRecord } from '#/core/records/cart';
import { logError } from '#/core/report';
import { readConfig } from '#/core/settings';
import { store } from '#/core/store';
import type { InstallAttribution } from '#/platform/attribution';
import { device } from '#/platform/device';

interface OrderOrigin {
  /** Tokens of the orders that were placed from the same checkout before. */
  previousOrdersNumbers?: string[];
  selectedPaymentItem?: Pick<PaymentMethodRecord, 'code'> | null;
  isClickAndCollect?: boolean;
  isGiftCard?: boolean;
}

/** What the order service notes of the device and of the way to the order, in its own format. */
export async function getOrderComments({
  previousOrdersNumbers = [],
  selectedPaymentItem,
  isClickAndCollect = false,
  isGiftCard = false,
}: OrderOrigin): Promise<string> {
  const { country, language } = store.getState().auth;
  const installation = await orNothing(readInstallation);
  return [
    `paymentCode:${selectedPaymentItem?.code ?? ''}`,
    `country:${country}`,
    `language:${language}`,
    `previousOrders:${previousOrdersNumbers.join()}`,
    `shippingMethod:${isClickAndCollect ? 'click_and_collect' : isGiftCard ? 'giftcard' : 'homedelivery'}`,
    `OS:${device.os}`,
    `PlatformVersion:${device.osVersion}`,
    `Device:${device.isTablet && device.os === 'ios' ? 'tablet' : 'phone'}`,
    `BuildNumber: ${device.buildNumber}`,
    `AppVersion: ${device.appVersion}`,
    `DeviceId: ${device.model}`,
    `dUID:${(await orNothing(device.uniqueId)) ?? ''}`,
    `adid:${installation?.adid ?? ''}`,
    `trackerName:${installation?.trackerName ?? ''}`,
    `campaign:${installation?.campaign ?? ''}`,
    `clickLabel:${installation?.clickLabel ?? ''}`,
  ].join('||');
}

const defaults = { enableAdjustAttributionFunction: false };

async function readInstallation(): Promise<Partial<InstallAttribution> | null> {
  const switches = readConfig(SCREEN_NAME_CHECKOUT, PLACE_ORDER, defaults);
  if (!switches.enableAdjustAttributionFunction) return null;
  return (await ATTRIBUTION_VALUE_KEY.get()) ?? null;
}

/** What cannot be read stays empty: the order is placed all the same. */
async function orNothing<Known>(ask: () => Promise<Known>): Promise<Known | undefined> {
  try {
    return await ask();
  } catch (error) {
    logError(error);
  }
}
