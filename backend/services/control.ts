import { restService } from '../frame/rest';

export const controlService = restService('control', '/control', {});
