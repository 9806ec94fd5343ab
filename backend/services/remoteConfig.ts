import { restService } from '../frame/rest';

export const remoteConfigService = restService('remoteConfig', '/remote-config', {});
