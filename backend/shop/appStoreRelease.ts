import { version } from '../../package.json';
import { defineState } from './state';

/** The version that shoppers can get: older apps remind of it. */
export const appStoreRelease = defineState(() => ({ newest: version }));
