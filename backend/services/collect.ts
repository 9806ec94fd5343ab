import { restService } from '../frame/rest';
import { collect, collected } from '../shop/collected';

/** Stands in for crash reporting, analytics, marketing, attribution and push. */
export const collectService = restService('collect', '/collect', {
  'POST /:party': ({ shop, params, body }) => {
    const records = Array.isArray(body.records) ? body.records : [body];
    collect(shop, params.party ?? '', records);
  },

  'GET /:party': ({ shop, params }) => collected(shop).get(params.party ?? '') ?? [],
});
