import { restService } from '../frame/rest';

export const outboxService = restService('outbox', '/outbox', {});
