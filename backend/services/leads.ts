import { restService } from '../frame/rest';

export const leadsService = restService('leads', '/leads', {});
