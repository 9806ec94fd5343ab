/*
 * Registers the "/web" service with no routes of its own.
 */
import { restService } from '../frame/rest';

export const webService = restService('web', '/web', {});
