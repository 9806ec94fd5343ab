import { version } from '../../package.json';
import { part } from './state';

/** The version that shoppers can get: older apps remind of it. */
export const appInStores = part(() => ({ newest: version }));
