/*
 * Answers the app's store list for the country of the request, turning stores into records with
 * the field names of this API. The records keep the order in which storesIn returns the stores.
 */
import { restService } from '../http/rest';
import { storesIn } from '../shop/stores';
import type { Store } from '../shop/stores';

export const storesService = restService('stores', '/stores', {
  'GET /stores/getallstoresdata': ({ country }) => ({
    code: 200,
    data: storesIn(country).map(toRecord),
  }),
});

/**
 * Used directly as the map callback, so the second argument is the position in the country's list:
 * the first store gets sortOrder 1. The record carries both languages wherever the store does;
 * nothing is picked by language here.
 */
const toRecord = (store: Store, index: number) => ({
  storeCode: store.code,
  storeName: store.name,
  address: store.address,
  city: store.city,
  region: store.region,
  latitude: store.latitude,
  longitude: store.longitude,
  storeEmailId: `${store.code.toLowerCase()}@velmorahome.example`,
  telephone1: store.telephone,
  timing1: store.hours,
  fullfillmentDays: store.readyInDays,
  PlaceID: store.placeId,
  sortOrder: index + 1,
  isClickCollect: store.isClickCollect,
  isDisplayInForm: true,
});
