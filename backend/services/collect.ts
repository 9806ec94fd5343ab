import { restService } from '../frame/rest';
import { adverts, collect, collected } from '../shop/collected';

/** Stands in for crash reporting, analytics, marketing, attribution and push. */
export const collectService = restService('collect', '/collect', {
  /** A new installation is told, once, of the advert that led to it. */
  'POST /attribution/installations': ({ shop, body }) => ({
    trackerName: 'Organic',
    campaign: '',
    clickLabel: '',
    adid: String(body.adid),
    ...adverts(shop).shift(),
  }),

  'POST /:party': ({ shop, params, body }) => {
    const records = Array.isArray(body.records) ? body.records : [body];
    const { installation } = body;
    collect(
      shop,
      params.party ?? '',
      records.map((record) => ({ installation, ...record })),
    );
  },

  'GET /:party': ({ shop, params }) => collected(shop).get(params.party ?? '') ?? [],
});
