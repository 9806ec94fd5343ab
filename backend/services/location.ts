/*
 * Registers a REST service named `location` under `/location/maps` without routes.
 */
import { restService } from '../frame/rest';

export const locationService = restService('location', '/location/maps', {});
