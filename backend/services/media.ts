import { restService } from '../frame/rest';

export const mediaService = restService('media', '/media', {});
