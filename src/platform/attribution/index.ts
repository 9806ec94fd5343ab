import { buildSettings } from '#/platform/buildSettings';
import { queueRecord } from '#/platform/collector';
import { withConsent } from '#/platform/consent';
import { device } from '#/platform/device';
import { http } from '#/platform/http';

interface AttributionEvent {
  /** The event’s ID in the attribution service. */
  token?: string;
  callbackParameters: Record<string, string>;
  partnerParameters: Record<string, string>;
  revenue?: { amount: number; currency: string };
  transactionId?: string;
}

/** The campaign that led to the installation. */
export interface InstallAttribution {
  trackerName: string;
  campaign: string;
  clickLabel: string;
  adid: string;
  /** The link of the ad, returned only once. */
  deferredLink?: string;
}

const environment = buildSettings.attributionEnv === 'sandbox' ? 'sandbox' : 'production';

const send = (record: object) => withConsent(() => queueRecord('attribution', record));

/** Measures the results of ad campaigns. */
export const attribution = {
  /** Call it through `withConsent`. */
  async start(): Promise<InstallAttribution> {
    const body = { app: buildSettings.ATTRIBUTION_APP, environment, adid: await device.uniqueId() };
    return http(buildSettings.TRACKING_URL, 'attribution/installations', { method: 'POST', body });
  },

  track: (event: AttributionEvent) => send({ environment, ...event }),

  /** Links may contain campaign parameters. */
  openedLink: (link: string) => send({ openedLink: link }),
  setPushToken: (pushToken: string) => send({ pushToken }),
};
