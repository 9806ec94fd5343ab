import { linkToTell } from '#/core/links';
import { logError } from '#/core/report';

import { askGateway, countryGateway, gatewaySettings } from './gateway';

/** Notes with the gateway what a payment went through: its pages, without what is secret in them. */
export function logCustomerPaymentJourney(address: string | undefined, details: object) {
  const { orderLogsEnabled, orderLogsApiEndpoint } = gatewaySettings();
  if (!orderLogsEnabled) return;
  const currenWebViewUrl = address && linkToTell(address);
  const record = { time: String(new Date()), currenWebViewUrl, ...details };
  const endpoint = countryGateway().orderLogsApiEndpoint || orderLogsApiEndpoint;
  askGateway(endpoint, record).catch(logError);
}
