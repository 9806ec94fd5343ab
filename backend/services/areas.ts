import { restService } from '../frame/rest';

export const areasService = restService('areas', '/areas', {});
