import { restService } from '../frame/rest';

export const walletService = restService('wallet', '/wallet', {});
