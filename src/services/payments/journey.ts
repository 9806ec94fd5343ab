import { linkToTell } from '#/core/links';
import { logError } from '#/core/report';

import { askGateway, gatewaySettings } from './gateway';

/** Notes with the gateway which pages a payment went through, without what is secret in them. */
export function logCustomerPaymentJourney(address: string, details: object) {
  const { orderLogsEnabled, orderLogsApiEndpoint } = gatewaySettings();
  if (!orderLogsEnabled) return;
  const record = { time: String(new Date()), currenWebViewUrl: linkToTell(address), ...details };
  askGateway(orderLogsApiEndpoint, record).catch(logError);
}
