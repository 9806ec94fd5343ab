import { restService } from '../frame/rest';
import { adverts, collect, collected } from '../shop/collected';

/** Stands in for crash reporting, analytics, marketing, attribution and push. */
export const collectService = restService('collect', '/collect', {
  /** An advert that was clicked before the app was there tells once where it was to lead. */
  'POST /attribution/installations': ({ shop, body }) => ({
    trackerName: 'Organic',
    campaign: '',
    clickLabel: '',
    adid: String(body.adid),
    ...adverts(shop).shift(),
  }),

  'POST /:party': ({ shop, params, body }) => {
    const records = Array.isArray(body.records) ? body.records : [body];
    collect(shop, params.party ?? '', records);
  },

  'GET /:party': ({ shop, params }) => collected(shop).get(params.party ?? '') ?? [],
});
