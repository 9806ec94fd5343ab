/*
 * Builds one line of `label:value` entries, joined by `||`, from the arguments, the Redux store,
 * the device and the stored install attribution. The device id and attribution are read through
 * `readOptional`, which logs a failure and gives undefined. Their labels then remain in place with
 * an empty value.
 */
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
  /** Tokens of orders placed earlier in the same checkout, such as after a declined payment. */
  previousOrdersNumbers?: string[];
  selectedPaymentItem?: Pick<PaymentMethodRecord, 'code'> | null;
  /**
   * Takes precedence over `isGiftCard` when both are set.
   */
  isClickAndCollect?: boolean;
  isGiftCard?: boolean;
}

/** Device, attribution and checkout details, in the order service’s own format. */
export async function getOrderComments({
  previousOrdersNumbers = [],
  selectedPaymentItem,
  isClickAndCollect = false,
  isGiftCard = false,
}: OrderOrigin): Promise<string> {
  // Read before the first `await`, so these are the values at the time of the call.
  const { country, language } = store.getState().auth;
  // One read serves the last four entries. They are all empty if the setting is off, nothing is
  // stored or the read fails.
  const attribution = await readOptional(readInstallAttribution);
  // `join()` separates order tokens with commas, so two tokens give `previousOrders:t1,t2`.
  // Tablets count as such on iOS alone; elsewhere the device is reported as a phone.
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
    `dUID:${(await readOptional(device.uniqueId)) ?? ''}`,
    `adid:${attribution?.adid ?? ''}`,
    `trackerName:${attribution?.trackerName ?? ''}`,
    `campaign:${attribution?.campaign ?? ''}`,
    `clickLabel:${attribution?.clickLabel ?? ''}`,
  ].join('||');
}

const defaults = { enableAdjustAttributionFunction: false };

async function readInstallAttribution(): Promise<Partial<InstallAttribution> | null> {
  // The setting is checked first, so storage isn't touched while it is off.
  const config = readConfig(SCREEN_NAME_CHECKOUT, PLACE_ORDER, defaults);
  if (!config.enableAdjustAttributionFunction) return null;
  return (await ATTRIBUTION_VALUE_KEY.get()) ?? null;
}

/** A detail that can’t be read must not prevent the order. */
async function readOptional<Value>(read: () => Promise<Value>): Promise<Value | undefined> {
  try {
    // The `await` is needed: if the promise itself were returned, its rejection would bypass the
    // `catch`.
    return await read();
  } catch (error) {
    logError(error);
  }
}
