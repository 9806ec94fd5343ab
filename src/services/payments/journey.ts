import { redactLink } from '#/core/links';
import { logError } from '#/core/report';

import { postToGateway, getCountryGatewaySettings, getGatewaySettings } from './gateway';

/** Notes with the gateway what a payment went through: its pages, without what is secret in them. */
export function logCustomerPaymentJourney(address: string | undefined, details: object) {
  const { orderLogsEnabled, orderLogsApiEndpoint } = getGatewaySettings();
  if (!orderLogsEnabled) return;
  const currenWebViewUrl = address && redactLink(address);
  const record = { time: String(new Date()), currenWebViewUrl, ...details };
  const endpoint = getCountryGatewaySettings().orderLogsApiEndpoint || orderLogsApiEndpoint;
  postToGateway(endpoint, record).catch(logError);
}
