import { restService } from '../http/rest';
import { deferredLinks, collectEvents, collectedEvents } from '../shop/collectedEvents';

/** Replaces the crash reporting, analytics, marketing, attribution and push services. */
export const collectService = restService('collect', '/collect', {
  /** Returns the ad that led to a new installation, only once. */
  'POST /attribution/installations': ({ shop, body }) => ({
    trackerName: 'Organic',
    campaign: '',
    clickLabel: '',
    adid: String(body.adid),
    ...deferredLinks(shop).shift(),
  }),

  'POST /:party': ({ shop, params, body }) => {
    const records = Array.isArray(body.records) ? body.records : [body];
    const { installation } = body;
    collectEvents(
      shop,
      params.party ?? '',
      records.map((record) => ({ installation, ...record })),
    );
  },

  'GET /:party': ({ shop, params }) => collectedEvents(shop).get(params.party ?? '') ?? [],
});
