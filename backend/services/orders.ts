import { restService } from '../frame/rest';

export const ordersService = restService('orders', '/orders', {});
