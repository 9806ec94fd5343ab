import { restService } from '../frame/rest';

export const sellerService = restService('seller', '/seller', {});
