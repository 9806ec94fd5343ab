import { buildSettings } from '#/platform/buildSettings';
import { queueRecord } from '#/platform/collector';
import { withConsent } from '#/platform/consent';
import { device } from '#/platform/device';
import { http } from '#/platform/http';

interface AttributionEvent {
  /** The service's own name for the event. */
  token?: string;
  callbackParameters: Record<string, string>;
  partnerParameters: Record<string, string>;
  revenue?: { amount: number; currency: string };
  transactionId?: string;
}

/** What brought the app onto this device. */
export interface InstallAttribution {
  trackerName: string;
  campaign: string;
  clickLabel: string;
  adid: string;
  /** Where the advert was to lead, told once. */
  deferredLink?: string;
}

const environment = buildSettings.attributionEnv === 'sandbox' ? 'sandbox' : 'production';

const tell = (record: object) => withConsent(() => queueRecord('attribution', record));

/** Tells which campaign brought a shopper, and what came of it. */
export const attribution = {
  /** Only `withConsent`. */
  async start(): Promise<InstallAttribution> {
    const body = { app: buildSettings.ATTRIBUTION_APP, environment, adid: await device.uniqueId() };
    return http(buildSettings.TRACKING_URL, 'attribution/installations', { method: 'POST', body });
  },

  track: (event: AttributionEvent) => tell({ environment, ...event }),

  /** Links may name the campaign that they belong to. */
  openedLink: (link: string) => tell({ openedLink: link }),
  setPushToken: (pushToken: string) => tell({ pushToken }),
};
