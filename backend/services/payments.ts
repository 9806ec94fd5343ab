import { restService } from '../frame/rest';

export const paymentsService = restService('payments', '/payments', {});
