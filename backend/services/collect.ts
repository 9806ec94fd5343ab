import { restService } from '../frame/rest';
import { MOST_KEPT, collected } from '../shop/collected';

/** Stands in for crash reporting, analytics, marketing, attribution and push. */
export const collectService = restService('collect', '/collect', {
  'POST /:party': ({ shop, params, body }) => {
    const { party = '' } = params;
    const records = Array.isArray(body.records) ? body.records : [body];
    const all = [...(collected(shop).get(party) ?? []), ...records];
    collected(shop).set(party, all.slice(-MOST_KEPT));
  },

  'GET /:party': ({ shop, params }) => collected(shop).get(params.party ?? '') ?? [],
});
