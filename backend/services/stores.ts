import { restService } from '../frame/rest';

export const storesService = restService('stores', '/stores', {});
