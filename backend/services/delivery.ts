import { restService } from '../frame/rest';

export const deliveryService = restService('delivery', '/delivery', {});
