import { redactLink } from '#/core/links';
import { logError } from '#/core/report';
import { requestStatus } from '#/platform/http';

import { getCountryGatewaySettings, getGatewaySettings } from './gateway';

/** Logs the steps of a payment with the gateway, without the secrets in their URLs. */
export function logCustomerPaymentJourney(url: string | undefined, details: object) {
  const { orderLogsEnabled, orderLogsApiEndpoint } = getGatewaySettings();
  if (!orderLogsEnabled) return;
  const currenWebViewUrl = url && redactLink(url);
  const record = { time: String(new Date()), currenWebViewUrl, ...details };
  const endpoint = getCountryGatewaySettings().orderLogsApiEndpoint || orderLogsApiEndpoint;
  requestStatus(endpoint, '', { method: 'POST', body: record }).catch(logError);
}
