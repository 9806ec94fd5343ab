import { restService } from '../frame/rest';

export const collectService = restService('collect', '/collect', {});
